namespace Core.Tests;

/// <summary>
/// A test that plays in an empty room, 30 units wide and 7.68 high, with a camera and the managers that every room needs. The camera
/// starts at the left end of the room. What the test builds becomes part of the room, and is saved with it.
/// </summary>
public abstract partial class FrameworkTest : GameTest
{
    /// <param name="managers">Creates the managers that the test needs besides the usual ones of <see cref="TestWorld"/>.</param>
    /// <param name="assets">The assets to which saved things refer. They refer to the same ones after a load, and not to copies.</param>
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

    /// <summary>What saves the current room.</summary>
    protected static RoomSaver Saver => Rooms.CurrentRoom!.RoomSaver;

    /// <summary>The part of the room that the camera shows, in units.</summary>
    protected static Rect View => ComponentExtensions.CalculateMainCameraBounds();

    protected TestWorld World { get; }

    /// <summary>The folders into which former worlds were put aside when the world was reset.</summary>
    protected string[] FormerWorlds => Directory.GetDirectories(Device.Folders.AppFiles, "* until *");

    protected TestDisk Disk => (TestDisk)Device.Files;

    public override void Dispose()
    {
        ManagerRunner.Find<SaveManager>()?.saveEnabled = false; // nobody would load this save
        base.Dispose();
    }

    /// <summary>Finds all components of a type, also inactive ones.</summary>
    /// <param name="name">The name of their objects; by default, any.</param>
    protected static List<T> FindAll<T>(string? name = null) where T : Component =>
        Scenes.FindComponents<T>(includeInactive: true).FindAll(found => name is null || found.Name == name);

    /// <summary>Finds the only component of a type. Call this again after a load, which replaces all objects of the room.</summary>
    protected static T Find<T>(string? name = null) where T : Component => Assert.Single(FindAll<T>(name));

    /// <summary>Sends the child to another room, and doesn't wait until they are there.</summary>
    protected static void StartGoingTo(TestWorld.Place place) =>
        Rooms.SaveUnloadAndGoToRoom(place.Room, RoomManager.DEFAULT_LOCATION);

    /// <summary>
    /// Builds something in the room as content does, and lets it start. It is saved with the room, but it has no home to which it could go
    /// back. Things have a home if they lie in a room from its beginning: see <see cref="StartNewWorld"/>.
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

    /// <summary>Starts a new world in which these things lie in the two rooms from the beginning. So each of them has a home.</summary>
    protected void StartNewWorld(Action? home, Action? outside = null)
    {
        World.Home.Things = home;
        World.Outside.Things = outside;
        Rooms.ResetAllRooms();
        DeleteFormerWorlds();
        GoTo(World.Home);
    }

    /// <summary>Deletes the worlds that were put aside by a reset.</summary>
    protected void DeleteFormerWorlds() => Array.ForEach(FormerWorlds, world => Directory.Delete(world, recursive: true));

    protected void GoTo(TestWorld.Place place)
    {
        StartGoingTo(place);
        AwaitRoom(place);
    }

    protected void AwaitRoom(TestWorld.Place place) => WaitUntil(() => Rooms.CurrentRoom == place.Room && !Rooms.IsLoadingRoom);

    /// <summary>Goes to the menu and back, so that everything in the room is loaded from its file.</summary>
    protected void LeaveAndComeBack()
    {
        TestWorld.Place here = Rooms.CurrentRoom == World.Home.Room ? World.Home : World.Outside;
        GoTo(World.Menu);
        GoTo(here);
    }

    /// <summary>Pauses the game, which saves the room, and goes on with the same objects.</summary>
    protected void PauseAndResume()
    {
        Game.Pause();
        Game.Resume();
        Tick();
        WaitUntil(() => Rooms.AssetDatabase.IsLocked() && !Rooms.IsLoadingRoom);
    }

    /// <summary>Closes the game, which saves, and starts it again at home.</summary>
    protected void Restart()
    {
        RestartGame();
        AwaitRoom(World.Home);
    }

    /// <summary>Ends the game without a save, and starts it again with what is on disk now.</summary>
    protected void KillAndRestart()
    {
        Saves.saveEnabled = false;
        Restart();
    }

    /// <summary>Saves the room and loads it again.</summary>
    /// <param name="byRestart">True to restart the game, false to leave the room and come back.</param>
    protected void SaveAndReload(bool byRestart)
    {
        if (byRestart) Restart();
        else LeaveAndComeBack();
    }

    /// <summary>Asserts that exactly one warning with this text was logged.</summary>
    protected void AssertWarned(string text) =>
        Assert.Single(Logged, line => line.Kind == LogKind.Warning && line.Message.Contains(text));
}
