using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Bubbles that stand for the games of the family. A tap on the bubble of the game that is being played leads to its hub, the room with the
/// book of games. A tap on another bubble opens that game or, if it is not installed, a window about it.
/// </summary>
[Saved]
public class BubbleRoomAppHandler : Prop
{
    private const float WINDOW_HEIGHT_ABOVE_FINGER = 1; // units

    public Canvas? canvas; // the parent of the windows about games, in the world
    public GameObject popUpWindow = null!; // the template of such a window
    public StreetPopUpHandler.PopupAnimationProperties PopupAnimation = new();
    public CrossSceneReference roomNavigatorReference = new(); // the door to the hub
    public ButtonInfo[] infos = []; // the bubbles

    private ManagerRunner _managerRunner = null!;
    private SaveManager _saveManager = null!;
    private AppPopup? _popup; // opens the windows about games; null without a canvas

    /// <inheritdoc cref="AppPopup.ViewWidth"/>
    /// <remarks>Needs a canvas.</remarks>
    public float CameraXExtent => _popup!.ViewWidth;

    private RoomManager RoomManager => _managerRunner.GetManager<RoomManager>()!;

    protected override void Start()
    {
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _saveManager = _managerRunner.GetManager<SaveManager>()!;
        if (canvas != null)
        {
            canvas.Camera = Camera.Main;
            _popup = new AppPopup(popUpWindow, canvas, PopupAnimation);
            BeforeSave(_popup.RemoveAll);
        }
        foreach (ButtonInfo info in infos)
        {
            Clickable.UpInputDelegate answer = tap => AnswerTap(info, tap.worldPosition);
            info.clickable.onPointerTap += answer;
            WhenGone(() => info.clickable?.onPointerTap -= answer);
        }
    }

    protected override void WhenDisabled() => _popup?.RemoveAll();

    /// <summary>Finds the hub, which is the first special room with a book of games. Returns null if there is none.</summary>
    public static CorvelleBubbleSpecialRoom? SearchForBubbleRoom(RoomManager roomManager) =>
        roomManager.Rooms.OfType<CorvelleBubbleSpecialRoom>().FirstOrDefault(room => room != null && room.hasSpecialBook);

    /// <summary>Returns where in the hub the view begins when the child comes from a game, as a fraction of the hub's width.</summary>
    public static float GetCameraPosition(string? bundleIdentifier) => bundleIdentifier switch
    {
        // "soontobeadded2" is a placeholder for a game without an identifier of its own.
        "lumaret.corvelle" or "lumaret.vessaly" or "soontobeadded2" => 0,
        "lumaret.tobrin" => 0.7f,
        _ => 0.5f,
    };

    /// <summary>Goes to a hub, through the door of <see cref="roomNavigatorReference"/>.</summary>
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

    /// <summary>Writes down which room the other game is to open.</summary>
    public void SetGoToRoomInJSON(ButtonInfo info) => _saveManager.SetGoToRoomInfo(info.goToRoomName, info.startLocation);

    /// <summary>Opens a window about a game, unless one is open already.</summary>
    /// <param name="position">Where a finger has tapped the game's bubble. The window opens above that point.</param>
    /// <param name="tapped">Not used.</param>
    public void GeneratePopup(ButtonInfo info, Vector2 position, Transform tapped)
    {
        if (_popup is not { IsVisible: false }) return;
        Vector2 abovePosition = position + new Vector2(0, WINDOW_HEIGHT_ABOVE_FINGER);
        _popup.Open(abovePosition, info.controller, GameObject, staysOnScreen: true);
    }

    /// <summary>Removes the window about a game at once.</summary>
    public void CloseWindow() => _popup?.RemoveAll();

    /// <inheritdoc cref="AppPopup.MoveOntoScreen"/>
    public void ClampPopupInCamera(Transform popup) => _popup?.MoveOntoScreen(popup);

    private void AnswerTap(ButtonInfo bubble, Vector2 finger)
    {
        AppStatusController game = bubble.controller;
        Debug.LogInfo($"Is active game? Identifier ({Platform.Current.AppIdentifier}) == {game.BundleId}");
        if (game.AppManager.IsActiveGame(game.GameId))
        {
            GoToHub();
            return;
        }

        bool isInstalled = game.IsAppInstalled;
        Debug.LogInfo($"{game.BundleId} -> info.controller.IsAppInstalled {isInstalled}");
        if (isInstalled)
        {
            Debug.LogInfo($"{game.BundleId} -> Opening app");
            _saveManager.OpenAppAtRoom(() => SetGoToRoomInJSON(bubble), game.OpenApp);
        }
        else if (_popup is { IsVisible: false })
        {
            Debug.LogInfo($"{game.BundleId} -> show popup");
            GeneratePopup(bubble, finger, bubble.clickable.Transform);
        }
    }

    private void GoToHub()
    {
        if (SearchForBubbleRoom(RoomManager) is { } hub) SetupAndGoToRoom(hub);
        else Debug.LogInfo("## Bubble type room was not found.");
    }

    /// <summary>A bubble, its game, and the room of that game to which the bubble leads.</summary>
    [Saved]
    public class ButtonInfo
    {
        public Clickable clickable = null!;
        public AppStatusController controller = null!; // the game
        public string goToRoomName = "";
        public float startLocation; // where the view begins in that room, as a fraction of its width
    }
}
