using Content.Puzzles;
using Framework.UI;

namespace Content;

/// <summary>What is there in every room: the camera, the managers, the walls at a room's ends, and the canvases.</summary>
public static class MainScene
{
    private const float WALL_WIDTH = 0.6f;
    private const float WALL_HEIGHT = 200;
    private const float WALL_PUSH = 3;
    private const float HALF_A_PERSON = 1.4f; // units, with arms

    private static readonly Asset<AppManager> _apps = new("Managers/AppManager", () => new AppManager());
    private static readonly Asset<InputManager> _input = new("Managers/InputManager", () => new InputManager { fingersMayLinger = true });
    private static readonly Asset<SlideManager> _slide = new("Managers/SlideManager", () => new SlideManager());
    private static readonly Asset<StreetRoomManager> _street = new("Managers/StreetRoomManager", () => new StreetRoomManager());
    private static readonly Asset<FreemiumManager> _adverts = new("Managers/FreemiumManager", () => new FreemiumManager());
    private static readonly Asset<PhoneSystemManager> _phone = new("Managers/PhoneSystemManager", () => new PhoneSystemManager
    {
        data = ToyPhone.Tasks,
        showMainMenuPhoneNotification = true,
    });

    private static readonly Asset<QualitySettingsManager> _quality =
        new("Managers/QualitySettingsManager", () => new QualitySettingsManager());

    private static readonly Asset<SaveManager> _saves = new("Managers/SaveManager", () => new SaveManager
    {
        saveEnabled = true,
        SharingInfo = App.Sharing,
        CurrentListIndex = App.SharingIndex,
    });

    private static readonly Asset<RoomManager> _rooms = new("Managers/RoomManager", () => new RoomManager
    {
        StartRoom = MainMenu.Definition,
        Rooms = [.. GameContent.RoomsIn(Game.Current!.Setup.Assets).Select(room => room.Value).OrderBy(room => !room.IsMainMenu)],
        GeneralTooltips = [Pictures.Ui.TipDrag, Pictures.Ui.TipScroll],
    });

    /// <summary>The scene; with a room, the game goes on from the main menu to there by itself.</summary>
    public static SceneDefinition Define(RoomDefinition? room) => new("Scenes/Main", () => Build(room));

    /// <summary>Between two rooms it shows the sky.</summary>
    internal static void AddCamera()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.OrthographicSize = Board.Units(Board.HEIGHT / 2);
        camera.Transform.Position = new Vector3(0, camera.OrthographicSize, -10);
        camera.BackgroundColor = Palette.Sky;
        camera.GameObject.AddComponent<AudioListener>();
    }

    private static void Build(RoomDefinition? shortcut)
    {
        ManagerRunner runner = AddManagers();
        AddCamera();
        AddArrivalHandlers(runner);
        AddWalls();
        AddGameCanvas();
        HiddenKeys.AddKeyHunt();
        PhoneGameStage.Build();
        _ = new GameObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME);
        new GameObject("Promotion").AddComponent<CrossPromoManager>();
        new GameObject("Analytics").AddComponent<AnalyticsManager>();
        Adverts.Build();
        DeveloperPage.Build();
        if (shortcut is not null) new GameObject("Shortcut").AddComponent<RoomShortcut>().room = shortcut;
        if (!Platform.Current.IsCalled) // or it has the loading screen already, and passes the main menu by
        {
            LoadingScreen.Build();
            MainMenu.PreparePictures(); // while the splash plays
        }
    }

    private static ManagerRunner AddManagers()
    {
        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        runner.uniqueManagers =
        [
            _apps.Value,
            _input.Value,
            _slide.Value,
            _quality.Value,
        ];
        runner.instanceManagers =
        [
            GameMenus.Manager.Value,
            _saves.Value,
            _adverts.Value,
            _rooms.Value,
            SoundTables.Manager.Value,
            Climate.Manager.Value,
            _phone.Value,
            DailyGifts.Manager.Value,
            Deliveries.Manager.Value,
            Looks.Manager.Value,
            _street.Value,
            FishTails.Manager.Value,
        ];
        return runner;
    }

    private static void AddArrivalHandlers(ManagerRunner runner)
    {
        var arrivals = new GameObject("Arrivals");
        arrivals.AddComponent<RoomNavigationHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomTransferHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomRespawnHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomClonesHandler>().managerRunner = runner;
    }

    private static void AddWalls()
    {
        RoomEffectorHandler walls = new GameObject("Walls").AddComponent<RoomEffectorHandler>();
        walls.leftEffector = AddWall("Left", walls.Transform, side: -1);
        walls.rightEffector = AddWall("Right", walls.Transform, side: +1);
    }

    // It pushes back like a wind. A thing would take a solid wall for ground, and leave its room to stand on top of it.
    // Somebody who is let go at the very end only sticks out a little: they must fall straight down.
    private static Transform AddWall(string name, Transform walls, int side)
    {
        var wall = new GameObject(name, walls);
        wall.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        BoxCollider2D box = wall.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(WALL_WIDTH, WALL_HEIGHT);
        box.Offset = new Vector2(side * (HALF_A_PERSON + WALL_WIDTH / 2), 0);
        box.IsTrigger = true;
        box.UsedByEffector = true;
        AreaEffector2D push = wall.AddComponent<AreaEffector2D>();
        push.ForceAngle = side > 0 ? 180 : 0;
        push.ForceMagnitude = WALL_PUSH;
        wall.Transform.X = side * WALL_HEIGHT; // out of the way until a room is there
        return wall.Transform;
    }

    // Game code puts its interface under the fourth child.
    private static void AddGameCanvas()
    {
        var canvas = Widget.Overlay(ManagerRunner.UI_CANVAS_NAME_ON_MAIN_SCENE, CanvasOrder.GAME);
        canvas.GameObject.GetRequiredComponent<Canvas>().Mode = CanvasMode.Camera;
        canvas.GameObject.GetRequiredComponent<Canvas>().SortingLayerId = SortingLayers.OVERLAY;
        canvas.Part("Back").Stretched();
        GameMenus.AddTo(canvas.Part("Menus").Stretched());
        canvas.Part("Front").Stretched();
        canvas.Part("Game").Stretched();
        _phone.Value.phoneUI = canvas.Part("Phone").Stretched().AddToyPhone();
        canvas.Part(MenuManagerData.GIFT_BOOK_HOLDER_NAME).Stretched();
    }
}
