using Content.Puzzles;
using Framework.UI;

namespace Content;

/// <summary>
/// The main scene, which stays loaded while the child goes from room to room. It has all that every room needs: the camera, the managers,
/// the walls at the two ends of a room, and the menus.
/// </summary>
public static class MainScene
{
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

    /// <param name="shortcut">A room that the game opens by itself once the main menu is there. Null stays in the main menu.</param>
    public static SceneDefinition Define(RoomDefinition? shortcut) => new("Scenes/Main", () => Build(shortcut));

    /// <summary>Adds the camera. Between two rooms, it shows a plain sky.</summary>
    internal static void AddCamera()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.OrthographicSize = Board.Units(Board.HEIGHT / 2);
        camera.Transform.Position = new Vector3(0, camera.OrthographicSize, GameObjectCapture.mainCameraZ);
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
        _ = new GameObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME); // the people strip finds this object by its name
        new GameObject("Promotion").AddComponent<CrossPromoManager>();
        new GameObject("Analytics").AddComponent<AnalyticsManager>();
        Adverts.Build();
        DeveloperPage.Build();
        if (shortcut is not null) new GameObject("Shortcut").AddComponent<RoomShortcut>().room = shortcut;

        // If another game has opened this one, the startup scene has already shown the loading screen, and the child goes straight to a
        // room. Otherwise the main menu comes next, and its pictures are drawn while the splash plays.
        if (!Platform.Current.WasOpenedByOtherApp)
        {
            LoadingScreen.Build();
            MainMenu.PreparePictures();
        }
    }

    private static ManagerRunner AddManagers()
    {
        ManagerRunner runner = new GameObject("Managers").AddComponent<ManagerRunner>();
        runner.uniqueManagers = // used as they are
        [
            _apps.Value,
            _input.Value,
            _slide.Value,
            _quality.Value,
        ];
        runner.instanceManagers = // copied whenever the game starts over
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

    /// <summary>Adds what brings people and things into a room when it opens, such as those who come through a door.</summary>
    private static void AddArrivalHandlers(ManagerRunner runner)
    {
        var arrivals = new GameObject("Arrivals");
        arrivals.AddComponent<RoomNavigationHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomTransferHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomRespawnHandler>().managerRunner = runner;
        arrivals.AddComponent<RoomClonesHandler>().managerRunner = runner;
    }

    /// <summary>Adds the two walls that keep things in the room. Their handler moves them to the ends of each room that opens.</summary>
    private static void AddWalls()
    {
        RoomEffectorHandler walls = new GameObject("Walls").AddComponent<RoomEffectorHandler>();
        walls.leftEffector = AddWall("Left", walls.Transform, side: -1);
        walls.rightEffector = AddWall("Right", walls.Transform, side: 1);
    }

    /// <summary>
    /// Adds an invisible wall that pushes things back into the room like a wind. A solid wall won't do: things would land on top of it.
    /// </summary>
    /// <param name="side">-1 for the wall at the left end, 1 for the right one.</param>
    private static Transform AddWall(string name, Transform walls, int side)
    {
        const float WIDTH = 0.6f; // units
        const float HEIGHT = 200; // units: higher than anything can fly
        const float FAR_AWAY = 200; // units
        const float PUSH = 3; // force
        const float HALF_PERSON_WIDTH = 1.4f; // units, with stretched arms

        var wall = new GameObject(name, walls);
        wall.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;

        // The wall is a little outside. Somebody who is let go right at the end of the room must fall straight down, and not be pushed.
        BoxCollider2D box = wall.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(WIDTH, HEIGHT);
        box.Offset = new Vector2(side * (HALF_PERSON_WIDTH + WIDTH / 2), 0);
        box.IsTrigger = true;
        box.UsedByEffector = true;

        AreaEffector2D push = wall.AddComponent<AreaEffector2D>();
        push.ForceAngle = side > 0 ? 180 : 0; // degrees: to the left or to the right
        push.ForceMagnitude = PUSH;
        wall.Transform.X = side * FAR_AWAY; // until a room opens
        return wall.Transform;
    }

    /// <summary>
    /// Adds the canvas of the menus and the toy phone. Its layers are drawn back to front in this order. "Game" must stay the fourth: <see
    /// cref="ManagerRunner.GetUIParent"/> finds it by its index, for what appears during play, such as a gift.
    /// </summary>
    private static void AddGameCanvas()
    {
        var screen = Widget.Overlay(ManagerRunner.UI_CANVAS_NAME_ON_MAIN_SCENE, CanvasOrder.GAME);
        Canvas canvas = screen.GameObject.GetRequiredComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;

        screen.AddPart("Back").Stretched();
        GameMenus.AddTo(screen.AddPart("Menus").Stretched());
        screen.AddPart("Front").Stretched();
        screen.AddPart("Game").Stretched();
        _phone.Value.phoneUI = screen.AddPart("Phone").Stretched().AddToyPhone();
        screen.AddPart(MenuManagerData.GIFT_BOOK_HOLDER_NAME).Stretched();
    }
}
