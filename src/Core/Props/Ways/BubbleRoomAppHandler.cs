using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The bubbles of a hub room: this game's own leads to its hub, another game's into that game, and one that is missing shows a window
/// about it.
/// </summary>
[Saved]
public class BubbleRoomAppHandler : Prop
{
    private const float ABOVE_THE_FINGER = 1; // units

    public Canvas? canvas; // in the world, for the windows
    public GameObject popUpWindow = null!; // a template
    public StreetPopUpHandler.PopupAnimationProperties PopupAnimation = new();
    public CrossSceneReference roomNavigatorReference = new();
    public ButtonInfo[] infos = [];

    private ManagerRunner managerRunner = null!;
    private SaveManager saveManager = null!;
    private AppPopup? _popup;

    /// <inheritdoc cref="AppPopup.CameraXExtent"/>
    public float CameraXExtent => _popup!.CameraXExtent;

    private RoomManager RoomManager => managerRunner.GetManager<RoomManager>()!;

    protected override void Start()
    {
        managerRunner = ManagerRunner.FindManagerRunner()!;
        saveManager = managerRunner.GetManager<SaveManager>()!;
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

    /// <summary>The first hub room with a book; none in a game without.</summary>
    public static CorvelleBubbleSpecialRoom? SearchForBubbleRoom(RoomManager roomManager) =>
        roomManager.Rooms.OfType<CorvelleBubbleSpecialRoom>().FirstOrDefault(room => room != null && room.hasSpecialBook);

    /// <summary>Where in the hub a child arrives who comes from that game, as a fraction of the room's width.</summary>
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

    public void SetGoToRoomInJSON(ButtonInfo info) => saveManager.SetGoToRoomInfo(info.goToRoomName, info.startLocation);

    public void GeneratePopup(ButtonInfo info, Vector2 position, Transform tapped)
    {
        if (_popup is { IsVisible: false })
            _popup.Open(position + new Vector2(0, ABOVE_THE_FINGER), info.controller, GameObject, isClamped: true);
    }

    /// <summary>Puts the window about a game away at once.</summary>
    public void CloseWindow() => _popup?.Clear();

    public void ClampPopupInCamera(Transform popup) => _popup?.Clamp(popup);

    private void Clickable_OnPointerTap(UpInputData tap)
    {
        if (Array.Find(infos, info => ReferenceEquals(info.clickable, tap.target)) is not { } info) return;
        string bundle = info.controller.BundleId;
        Debug.LogInfo($"Is active game? Identifier ({Platform.Current.AppIdentifier}) == {bundle}");
        if (info.controller.AppManager.IsActiveGame(info.controller.GameId))
        {
            if (SearchForBubbleRoom(RoomManager) is { } room) SetupAndGoToRoom(room);
            else Debug.LogInfo("## Bubble type room was not found.");
            return;
        }

        bool isInstalled = info.controller.IsAppInstalled;
        Debug.LogInfo($"{bundle} -> info.controller.IsAppInstalled {isInstalled}");
        if (isInstalled)
        {
            Debug.LogInfo($"{bundle} -> Opening app");
            OpenApp(info);
        }
        else if (canvas != null && canvas.Transform.ChildCount == 0)
        {
            Debug.LogInfo($"{bundle} -> show popup");
            GeneratePopup(info, tap.worldPosition, info.clickable.Transform);
        }
    }

    // The room is saved when the other game takes this one's place. Until then it stays, for that game may not start.
    private void OpenApp(ButtonInfo info) =>
        saveManager.OpenAppAtRoom(() => SetGoToRoomInJSON(info), info.controller.OpenApp);

    /// <summary>A bubble, and where in its game it leads.</summary>
    [Saved]
    public class ButtonInfo
    {
        public Clickable clickable = null!;
        public AppStatusController controller = null!;
        public string goToRoomName = "";
        public float startLocation; // a fraction of that room's width
    }
}
