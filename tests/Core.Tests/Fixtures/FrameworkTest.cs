namespace Core.Tests;

/// <summary>
/// A test in an empty room, 30 wide and 7.68 high, under the main scene's camera and managers. The camera starts at the
/// room's left end, and what the test builds is a part of the room.
/// </summary>
public abstract partial class FrameworkTest : GameTest
{
    /// <param name="managers">Makes the managers that the test needs beside those that every room does.</param>
    /// <param name="assets">Those that saved things refer to, and that must be the very same after loading.</param>
    protected FrameworkTest(Func<ManagerBase[]>? managers = null, IEnumerable<Asset>? assets = null)
        : this(new TestWorld(managers, assets)) { }

    private FrameworkTest(TestWorld world) : base(world.Setup)
    {
        World = world;
        AwaitRoom(world.Home);
    }

    protected static ManagerRunner Runner => ManagerRunner.FindManagerRunner()!;

    protected static RoomManager Rooms => Runner.GetManager<RoomManager>()!;

    protected static SaveManager Saves => Runner.GetManager<SaveManager>()!;

    protected static InputManager Inputs => Runner.GetManager<InputManager>()!;

    /// <summary>That of the room which is shown.</summary>
    protected static RoomSaver Saver => Rooms.CurrentRoom!.RoomSaver;

    /// <summary>The part of the room that the camera sees.</summary>
    protected static Rect View => ComponentExtensions.CalculateMainCameraBounds();

    protected TestWorld World { get; }

    /// <summary>The folders of those that were reset.</summary>
    protected string[] FormerWorlds => Directory.GetDirectories(Device.Folders.AppFiles, "* until *");

    protected TestDisk Disk => (TestDisk)Device.Files;

    public override void Dispose()
    {
        ManagerRunner.Find<SaveManager>()?.saveEnabled = false; // nobody would read it
        base.Dispose();
    }

    /// <summary>Those of that type in the world, on objects of that name if one is given; inactive ones too.</summary>
    protected static List<T> FindAll<T>(string? name = null) where T : Component =>
        Scenes.FindComponents<T>(includeInactive: true).FindAll(found => name is null || found.Name == name);

    /// <summary>The only one: after a room was loaded anew, the references of before are dead.</summary>
    protected static T Find<T>(string? name = null) where T : Component => Assert.Single(FindAll<T>(name));

    protected static void StartGoingTo(TestWorld.Place place) =>
        Rooms.SaveUnloadAndGoToRoom(place.Room, RoomManager.DEFAULT_LOCATION);

    /// <summary>
    /// Builds something in the room as content does, and lets it start. It is saved, but has no home to go back to.
    /// </summary>
    protected void Build(Action build)
    {
        Authoring.Build(Rooms.CurrentRoom is { IsLoaded: true } room ? room.SaveScene : Scenes.Active, build);
        Tick();
    }

    /// <inheritdoc cref="Build(Action)"/>
    protected T Build<T>(Func<T> build)
    {
        T built = default!;
        Build(() => { built = build(); });
        return built;
    }

    /// <summary>Starts the world anew with these as what the rooms were made with, so that each thing knows its home.</summary>
    protected void StartNewWorld(Action? home, Action? outside = null)
    {
        World.Home.Things = home;
        World.Outside.Things = outside;
        Rooms.ResetAllRooms();
        DeleteFormerWorlds();
        GoTo(World.Home);
    }

    protected void DeleteFormerWorlds() => Array.ForEach(FormerWorlds, world => Directory.Delete(world, recursive: true));

    protected void GoTo(TestWorld.Place place)
    {
        StartGoingTo(place);
        AwaitRoom(place);
    }

    protected void AwaitRoom(TestWorld.Place place) => PassUntil(() => Rooms.CurrentRoom == place.Room && !Rooms.IsLoadingRoom);

    /// <summary>Afterwards all in the room has come from its file.</summary>
    protected void LeaveAndComeBack()
    {
        TestWorld.Place here = Rooms.CurrentRoom == World.Home.Room ? World.Home : World.Outside;
        GoTo(World.Menu);
        GoTo(here);
    }

    /// <summary>The room is saved, and the same objects live on.</summary>
    protected void PauseAndResume()
    {
        Game.Pause();
        Game.Resume();
        Tick();
        PassUntil(() => Rooms.AssetDatabase.IsLocked() && !Rooms.IsLoadingRoom);
    }

    /// <summary>Closes the game, which saves, and starts it again at home.</summary>
    protected void Restart()
    {
        RestartGame();
        AwaitRoom(World.Home);
    }

    /// <summary>The same without the save: what is on disk now is all that there is.</summary>
    protected void KillAndRestart()
    {
        Saves.saveEnabled = false;
        Restart();
    }

    /// <summary>For what must outlast both: a visit elsewhere, and a new start of the game.</summary>
    protected void SaveAndReload(bool afterRestart)
    {
        if (afterRestart) Restart();
        else LeaveAndComeBack();
    }

    protected void AssertWarned(string text) =>
        Assert.Single(Logged, line => line.Kind == LogKind.Warning && line.Message.Contains(text));
}
