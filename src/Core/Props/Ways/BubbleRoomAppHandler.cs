using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The bubbles in the hub, one for each game of the family. A tap on the bubble of this game leads to this game's hub, and a tap on
/// another game's opens that game. If the other game is not installed, a window about it opens.
/// </summary>
[Saved]
public class BubbleRoomAppHandler : Prop
{
    private const float WINDOW_HEIGHT_ABOVE_FINGER = 1; // units

    public Canvas? canvas; // the parent of the windows about games, in the world
    public GameObject popUpWindow = null!; // the template of such a window
    public StreetPopUpHandler.PopupAnimationProperties PopupAnimation = new();
    public CrossSceneReference roomNavigatorReference = new(); // the door to this game's hub
    public ButtonInfo[] infos = []; // the bubbles

    private ManagerRunner _managerRunner = null!;
    private SaveManager _saveManager = null!;
    private AppPopup? _popup;

    /// <inheritdoc cref="AppPopup.CameraXExtent"/>
    public float CameraXExtent => _popup!.CameraXExtent;

    private RoomManager RoomManager => _managerRunner.GetManager<RoomManager>()!;

    protected override void Start()
    {
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _saveManager = _managerRunner.GetManager<SaveManager>()!;
        if (canvas != null)
        {
            canvas.Camera = Camera.Main;
            _popup = new AppPopup(popUpWindow, canvas, PopupAnimation);
            BeforeSave(_popup.Clear);
        }
        foreach (ButtonInfo info in infos)
        {
            info.clickable.onPointerTap += Clickable_OnPointerTap;
            WhenGone(() => info.clickable?.onPointerTap -= Clickable_OnPointerTap);
        }
    }

    protected override void WhenDisabled() => _popup?.Clear();

    /// <summary>Finds this game's hub: the first one with a book of games. Returns null if the game has none.</summary>
    public static CorvelleBubbleSpecialRoom? SearchForBubbleRoom(RoomManager roomManager) =>
        roomManager.Rooms.OfType<CorvelleBubbleSpecialRoom>().FirstOrDefault(room => room != null && room.hasSpecialBook);

    /// <summary>Returns where in the hub the view begins when the child comes from a game, as a fraction of the hub's width.</summary>
    public static float GetCameraPosition(string? bundleIdentifier) => bundleIdentifier switch
    {
        "lumaret.corvelle" or "lumaret.vessaly" or "soontobeadded2" => 0,
        "lumaret.tobrin" => 0.7f,
        _ => 0.5f,
    };

    public void SetupAndGoToRoom(Room room)
    {
        if (roomNavigatorReference.GameObject?.GetComponent<RoomNavigator>() is not { } navigator)
        {
            Debug.LogWarning(
                "## Room Navigator reference is null, please disable the Clickable object or add a reference to Room Navigator.");
            return;
        }
        navigator.goToRoom = room;
        navigator.startLocation = GetCameraPosition(Platform.Current.AppIdentifier);
        navigator.GoToRoom();
    }

    /// <summary>Notes which room the other game is to open.</summary>
    public void SetGoToRoomInJSON(ButtonInfo info) => _saveManager.SetGoToRoomInfo(info.goToRoomName, info.startLocation);

    /// <summary>Opens a window about a game, above the finger that has tapped its bubble.</summary>
    /// <param name="tapped">Not used.</param>
    public void GeneratePopup(ButtonInfo info, Vector2 position, Transform tapped)
    {
        if (_popup is not { IsVisible: false }) return;
        Vector2 abovePosition = position + new Vector2(0, WINDOW_HEIGHT_ABOVE_FINGER);
        _popup.Open(abovePosition, info.controller, GameObject, staysOnScreen: true);
    }

    /// <summary>Removes the window about a game at once.</summary>
    public void CloseWindow() => _popup?.Clear();

    /// <inheritdoc cref="AppPopup.MoveOntoScreen"/>
    public void ClampPopupInCamera(Transform popup) => _popup?.MoveOntoScreen(popup);

    private void Clickable_OnPointerTap(UpInputData tap)
    {
        if (Array.Find(infos, info => ReferenceEquals(info.clickable, tap.target)) is not { } tapped) return;
        string bundle = tapped.controller.BundleId;
        Debug.LogInfo($"Is active game? Identifier ({Platform.Current.AppIdentifier}) == {bundle}");
        if (tapped.controller.AppManager.IsActiveGame(tapped.controller.GameId))
        {
            if (SearchForBubbleRoom(RoomManager) is { } room) SetupAndGoToRoom(room);
            else Debug.LogInfo("## Bubble type room was not found.");
            return;
        }

        bool isInstalled = tapped.controller.IsAppInstalled;
        Debug.LogInfo($"{bundle} -> info.controller.IsAppInstalled {isInstalled}");
        if (isInstalled)
        {
            Debug.LogInfo($"{bundle} -> Opening app");
            OpenApp(tapped);
        }
        else if (canvas != null && canvas.Transform.ChildCount == 0)
        {
            Debug.LogInfo($"{bundle} -> show popup");
            GeneratePopup(tapped, tap.worldPosition, tapped.clickable.Transform);
        }
    }

    private void OpenApp(ButtonInfo info) =>
        _saveManager.OpenAppAtRoom(() => SetGoToRoomInJSON(info), info.controller.OpenApp);

    /// <summary>A bubble, and the room that it leads to.</summary>
    [Saved]
    public class ButtonInfo
    {
        public Clickable clickable = null!;
        public AppStatusController controller = null!; // names the game
        public string goToRoomName = "";
        public float startLocation; // where the view begins in that room, as a fraction of its width
    }
}
