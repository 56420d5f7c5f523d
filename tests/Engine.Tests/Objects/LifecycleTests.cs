namespace Engine.Tests;

/// <summary>Tests when the hooks of components are called. Probes write down each call, as in "a:start" for the probe a.</summary>
public class LifecycleTests : GameTest
{
    [Fact]
    public void A_batch_is_created_by_class_order_then_by_tree_and_starts_in_the_next_frame()
    {
        Authoring.Build(() =>
        {
            Probe parent = Probe.On("a");
            Probe.On("c").IsEnabled = false;
            Probe.On("b", parent);
            new GameObject("first").AddComponent<Early>();
            Assert.Equal("", Probe.Heard()); // the hooks wait until everything is built
        });
        Assert.Equal("first:created first:enabled a:created a:enabled b:created b:enabled c:created", Probe.Heard());

        Tick(2);
        Assert.Equal("first:start a:start b:start", Probe.Heard());
    }

    [Fact]
    public void Hooks_wait_on_an_inactive_object_and_run_inside_the_call_that_switches()
    {
        var parent = new GameObject("parent") { IsActiveSelf = false };
        Probe probe = Probe.On("a", parent);
        Assert.Equal("", Probe.Heard());

        parent.IsActiveSelf = true;
        probe.IsEnabled = true; // no change
        probe.IsEnabled = false;
        probe.IsEnabled = true;
        probe.Transform.SetParent(new GameObject { IsActiveSelf = false }.Transform);
        Assert.Equal("a:created a:enabled a:disabled a:enabled a:disabled", Probe.Heard());
    }

    [Theory]
    [InlineData("created", "a:created a:destroyed")]
    [InlineData("enabled", "a:created a:enabled a:disabled a:destroyed")]
    [InlineData("start", "a:created a:enabled a:start a:disabled a:destroyed")]
    public void An_object_may_destroy_itself_in_any_hook(string hook, string expected)
    {
        Probe probe = Authoring.Build(() =>
        {
            Probe made = Probe.On("a");
            made.In[hook] = () => Object.DestroyNow(made.GameObject);
            made.In["destroyed"] = made.In[hook];
            return made;
        });
        Tick();

        Assert.Equal(expected, Probe.Heard());
        Assert.True(probe == null);
    }

    [Fact]
    public void What_is_destroyed_lives_until_late_in_the_frame_and_then_is_none_through_every_reference()
    {
        Probe parent = Probe.On("parent");
        Probe rescued = Probe.On("rescued", parent);
        Probe lost = Probe.On("lost", parent);
        ISwitchable throughInterface = lost;

        Object.Destroy(parent.GameObject);
        rescued.Transform.SetParent(null); // in time
        Assert.True(Object.IsAlive(throughInterface));

        Tick();

        Assert.False(Object.IsAlive(throughInterface));
        Assert.All([lost.InstanceId, 0, int.MinValue, int.MaxValue], id => Assert.Null(Object.Find(id))); // a file may name any number
        Assert.Null(lost.GetComponent<Probe>());
        Assert.Same(rescued, Assert.Single(Scenes.FindComponents<Probe>()));
    }

    [Fact]
    public void A_failing_hook_ends_only_itself()
    {
        Probe.On("a").In["start"] = () => throw new InvalidOperationException("broken toy");
        Probe.On("b");
        Tick();

        Assert.EndsWith("a:start b:start", Probe.Heard());
        ExpectError("broken toy");
    }

    [Fact]
    public void A_parent_hears_once_of_each_child_that_comes_or_goes()
    {
        Shelf shelf = new GameObject("shelf").AddComponent<Shelf>();
        var toy = new GameObject("toy", shelf.Transform);
        _ = new GameObject("grandchild", toy.Transform); // doesn't count
        GameObject copy = Object.Clone(toy, shelf.Transform);
        toy.Transform.SetParent(null);
        Object.DestroyNow(copy);

        Assert.Equal([1, 2, 1, 0], shelf.Counts);
    }

    [Fact]
    public void Look_ups_go_depth_first_and_pass_over_inactive_objects_unless_asked()
    {
        Probe root = Probe.On("root");
        Probe a = Probe.On("a", root);
        Probe hidden = Probe.On("hidden", a);
        Probe b = Probe.On("b", root);
        hidden.GameObject.IsActiveSelf = false;

        Assert.Equal([root, a, b], root.GetComponentsBelow<ISwitchable>());
        Assert.Equal([root, a, hidden, b], root.GetComponentsBelow([b], includeInactive: true)); // the list that is passed is emptied first
        Assert.Same(a, hidden.GetComponentAbove(typeof(Behaviour)));
        Assert.Same(hidden.Transform, root.Transform.FindChild("a/hidden"));

        var box = new GameObject("box");
        a.Transform.SetParent(new GameObject("drawer", box.Transform).Transform);
        Assert.Equal([a], box.GetComponentsBelow<Probe>());
        Assert.Equal([root, b], root.GetComponentsBelow<Probe>());
    }

    [Fact]
    public void Focus_is_told_before_the_pause_and_quitting_pauses_before_it_destroys()
    {
        Probe probe = Probe.On("a");
        string? atTheEnd = null;
        probe.In["destroyed"] = () => atTheEnd = Probe.Heard();
        Probe.Heard(); // forgets what came before

        Game.Pause();
        Tick();
        Game.Resume();
        Assert.Equal("a:unfocused a:paused a:focused a:resumed", Probe.Heard());

        Game.Dispose();
        Assert.Equal("a:unfocused a:paused a:disabled a:destroyed", atTheEnd);
    }

    /// <summary>A probe whose hooks are called before those of others.</summary>
    [Order(-1)]
    private sealed class Early : Probe;

    /// <summary>Notes how many children it has whenever that changes.</summary>
    private sealed class Shelf : Behaviour
    {
        public List<int> Counts { get; } = [];

        protected override void WhenChildrenChanged() => Counts.Add(Transform.ChildCount);
    }
}
