/*
 * Loads, unloads and fills scenes, then checks which objects are left and where. Each scene holds
 * a Probe, whose In table runs code at a given moment of its life, and Probe.Heard returns what
 * the probes have gone through. Loads and unloads take effect only as frames pass, so the tests
 * call Tick between a request and its result.
 */
namespace Engine.Tests;

/// <summary>Tests how scenes are loaded and unloaded, and how objects move between them. The game begins with the scene "Start".</summary>
public class SceneTests() : GameTest(new GameSetup
{
    Scenes = [new("Scenes/Start", () => Probe.On("start")), new("Scenes/Main", () => Probe.On("main"))],
})
{
    [Fact]
    public void A_single_load_waits_for_the_end_of_the_frame_and_spares_only_survivors()
    {
        Probe survivor = Probe.On("survivor", new GameObject("its root"));
        Scenes.LoadScene(1);
        // Called after the load was requested, and still in time, because the old scene stays
        // until the frame ends.
        Object.SurviveSceneLoads(survivor);
        Assert.Equal("Start", Scenes.Active.Name);

        Tick();

        Assert.Equal(1, Scenes.Active.BuildIndex);
        Assert.Equal(["survivor", "main"], Scenes.FindComponents<Probe>().Select(probe => probe.Name));
    }

    [Fact]
    public void No_operation_is_done_in_the_frame_that_began_it()
    {
        Operation? load = null;
        // The load begins in the probe's start, so inside the first tick. That tick mustn't finish
        // it, but the second must.
        Probe.On("loader").In["start"] = () => load = Scenes.LoadSceneAsync("Main", additive: true);

        Tick();
        Assert.False(load!.IsDone);
        Tick();
        Assert.True(load.IsDone);

        Scene main = Scenes.Find("Scenes/Main");
        Assert.NotEqual(main, Scenes.Active);
        Operation unload = Scenes.UnloadSceneAsync(main);
        Assert.NotNull(main.GetComponent<Probe>()); // the scene is still there in this frame
        WaitUntil(() => unload.IsDone);
        Assert.False(main.IsLoaded);
        Assert.Empty(main.GetRoots());
    }

    [Fact]
    public void Parenting_moves_between_scenes_and_letting_go_does_not()
    {
        Scene room = Scenes.CreateScene("room");
        GameObject shelf = new("shelf");
        GameObject toy = new("toy");
        GameObject wheel = new("wheel", toy.Transform);
        Scenes.Move(shelf, room);
        Scenes.Move(wheel, room); // only roots can be moved
        Assert.NotEqual(room, wheel.Scene);

        // Takes the toy and its wheel into the shelf's scene. When the toy is let go, it becomes a
        // root there and doesn't return to where it came from.
        toy.Transform.SetParent(shelf.Transform);
        toy.Transform.SetParent(null);

        Assert.Equal([shelf, toy], room.GetRoots());
        Assert.Equal(room, wheel.Scene);
    }

    [Fact]
    public void Nothing_escapes_from_a_scene_under_unload_and_nothing_starts_in_it()
    {
        Scene room = Scenes.CreateScene("room");
        // New objects go into the active scene, so this has to come before the probes are made.
        Scenes.Active = room;
        Probe leaver = Probe.On("leaver");
        Probe child = Probe.On("child", leaver);

        // While the scene is unloaded, this probe tries to save its child.
        leaver.In["destroyed"] = () =>
        {
            // Parenting would normally move the child to the other scene. Here it must be
            // destroyed all the same, and its clone must neither be heard nor remain.
            child.Transform.SetParent(Scenes.FindObject("start")!.Transform);
            Object.Clone(child);
        };
        Tick();
        Probe.Heard(); // forgets what came before

        Scenes.UnloadSceneAsync(room);
        Tick(2);

        // Both probes are disabled before either is destroyed, the parent first each time.
        Assert.Equal("leaver:disabled child:disabled leaver:destroyed child:destroyed", Probe.Heard());
        Assert.Equal("start", Assert.Single(Scenes.FindComponents<Probe>(includeInactive: true)).Name);
    }

    [Fact]
    public void A_cross_scene_reference_finds_the_original_and_never_its_clone()
    {
        CrossSceneIdentifier original = new GameObject("door").AddComponent<CrossSceneIdentifier>();
        var reference = new CrossSceneReference(original.Guid);
        Object.Clone(original);
        Assert.Same(original.GameObject, reference.GameObject);

        // The clone still exists now, so null shows that the reference doesn't fall back on it.
        Object.DestroyNow(original.GameObject);
        Assert.Null(reference.GameObject);
    }
}
