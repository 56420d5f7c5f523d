using System.Reflection;

namespace Core.Tests;

/// <summary>A game of three empty rooms, each 30 wide and 7.68 high, that a test may furnish. It starts at home.</summary>
public sealed class TestWorld
{
    private static readonly Asset<ResourcesContainer> Container = new("Container", ResourcesContainer.CreateForAllAssets);

    private readonly Func<ManagerBase[]>? _managers;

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

    /// <summary>That of the next start.</summary>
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
        // No test pulls the plug, so none waits for the disk.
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

    /// <summary>A room and what its two scenes build.</summary>
    public sealed class Place
    {
        public Place(string name, Room.RoomTypes type)
        {
            Scenes = [new($"Scenes/{name}", BuildThings), new($"Scenes/{name}Scenery", () => Scenery?.Invoke())];
            Asset = new Asset<Room>($"Rooms/{name}", () => new Room
            {
                RightLimit = 30,
                UpperLimit = 7.68f,
                CameraPositionInRoom = 0,
                RoomType = type,
                Fitter = props => Fit?.Invoke(props),
                SaveHierarchy = Scenes[0],
                StaticHierarchy = Scenes[1],
                ContainerNoRef = ObjectPath.To(Container),
            });
        }

        /// <summary>Builds what is saved, at the first visit.</summary>
        public Action? Things { get; set; }

        /// <summary>Builds what is never saved, at each visit.</summary>
        public Action? Scenery { get; set; }

        /// <summary>Adds what is never saved to the things, at each visit.</summary>
        public Action<Fittings>? Fit { get; set; }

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
