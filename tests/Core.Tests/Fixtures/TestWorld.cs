using System.Reflection;

namespace Core.Tests;

/// <summary>
/// The game of a <see cref="FrameworkTest"/>: three empty rooms, into which a test can put things. It starts in <see cref="Home"/>.
/// </summary>
public sealed class TestWorld
{
    private static readonly Asset<ResourcesContainer> Container = new("Container", ResourcesContainer.CreateForAllAssets);

    private readonly Func<ManagerBase[]>? _managers;

    /// <param name="managers">Creates managers that are added to the usual ones, or replace those of their type.</param>
    /// <param name="assets">The assets to which saved things refer.</param>
    public TestWorld(Func<ManagerBase[]>? managers, IEnumerable<Asset>? assets)
    {
        _managers = managers;
        Setup = new GameSetup
        {
            Assemblies = [typeof(ManagerRunner).Assembly],
            Scenes = [new SceneDefinition("Main", BuildMainScene), .. Places.SelectMany(place => place.Scenes)],
            Assets = [Container, .. SocketTagValues.DefineAssets(), .. Places.Select(place => place.Asset), .. assets ?? []],
        };
    }

    public Place Home { get; } = new("Home", Room.RoomTypes.Default);

    public Place Outside { get; } = new("Outside", Room.RoomTypes.Entrance);

    public Place Menu { get; } = new("Menu", Room.RoomTypes.MainMenu);

    public GameSetup Setup { get; }

    /// <summary>The version of the game from its next start on. A new version resets the world.</summary>
    public string BuildVersion { get; set; } = "1";

    private Place[] Places => [Home, Outside, Menu];

    private static void BuildLoadingScreen()
    {
        Canvas canvas = new GameObject("Loading").AddComponent<Canvas>();
        var screen = new GameObject("Screen", canvas.Transform) { IsActiveSelf = false };
        Image tooltip = new GameObject("Tooltip", screen.Transform).AddComponent<Image>();
        screen.AddComponent<LoadingScreenHandler>().tooltipsGameObject = tooltip.GameObject;
        Object.SurviveSceneLoads(canvas);
    }

    private ManagerBase[] UsualManagers() =>
    [
        new InputManager(),
        new SlideManager(),
        new SaveManager { saveEnabled = true, SharingInfo = new() { GamesData = [new() { BuildVersion = BuildVersion }] } },
        new RoomManager { StartRoom = Home.Room, Rooms = [.. Places.Select(place => place.Room)] },
        new SoundManager { soundManagerData = new SoundManagerData() },
    ];

    private void BuildMainScene()
    {
        // A TestDisk never waits until files are really on the disk, so it is much faster. A test that has set a file system of its own
        // keeps that one.
        if (Platform.Current is TestPlatform device && device.Files.GetType() == typeof(LocalFileSystem))
            device.Files = new TestDisk();
        AppFileInterface.FileInterface = new SimpleFileInterface(Platform.Current.Folders.AppFiles);
        MainCamera.Add();

        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        foreach (ManagerBase manager in (_managers?.Invoke() ?? []).Concat(UsualManagers()).DistinctBy(each => each.GetType()))
        {
            bool isUnique = manager.GetType().GetCustomAttribute<ManagerAttribute>()?.IsUnique ?? false;
            (isUnique ? runner.uniqueManagers : runner.instanceManagers).Add(manager);
        }

        var arrivals = new GameObject("Arrivals");
        arrivals.AddComponent<RoomNavigationHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomTransferHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomRespawnHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomClonesHandler>().managerRunner = runner;
        BuildLoadingScreen();
    }

    /// <summary>A room, and the code that builds its two scenes: the things, which are saved, and the scenery, which is not.</summary>
    public sealed class Place
    {
        /// <param name="name">The room's name, and that of its scenes.</param>
        public Place(string name, Room.RoomTypes type)
        {
            Scenes = [new($"Scenes/{name}", BuildThings), new($"Scenes/{name}Scenery", () => Scenery?.Invoke())];
            Asset = new Asset<Room>($"Rooms/{name}", () => new Room
            {
                RightLimit = 30, // units
                UpperLimit = 7.68f, // units
                CameraPositionInRoom = 0,
                RoomType = type,
                Fitter = props => Fit?.Invoke(props),
                SaveHierarchy = Scenes[0],
                StaticHierarchy = Scenes[1],
                ContainerNoRef = ObjectPath.To(Container),
            });
        }

        /// <summary>Builds the things. It is called at the first visit only.</summary>
        public Action? Things { get; set; }

        /// <summary>Builds the scenery. It is called at each visit.</summary>
        public Action? Scenery { get; set; }

        /// <summary>Adds components that are never saved to the things. It is called at each visit.</summary>
        public Action<FindableObjects>? Fit { get; set; }

        public Room Room => Asset.Value;

        public Asset<Room> Asset { get; }

        public SceneDefinition[] Scenes { get; }

        private void BuildThings()
        {
            Things?.Invoke();
            Room.Fit(Engine.Scenes.Active);
        }
    }
}
