namespace Framework.Custom;

/// <summary>A periscope. A tap on it takes the view to another world far to the right in the same room, and back.</summary>
[Saved]
public class CorvelleSecondPeriscopeNavigator : Prop
{
    // The view is back, or over there.
    public FrameworkEvent onRoomSet = new();
    public FrameworkEvent onGameSet = new();
    // The left and right end of the room, and of that world.
    public Vector2 initialLimits;
    public Vector2 secondaryLimits;

    private Clickable clickable = null!;
    private RoomManager? roomManager;
    private InputManager? inputManager;
    private MenuManager? menuManager;
    private CorvelleSecondCanvasManagerMG canvasManager = null!;
    private bool isInsidePeriscopeGame;
    private bool isRoomChanged;
    private Outing _outing = null!; // from the moment the sheet comes until it has left again

    private Room? Room => roomManager.OrNone()?.CurrentRoom.OrNone();

    protected override void Start()
    {
        clickable = GetComponent<Clickable>()!;
        canvasManager = Scenes.FindComponent<CorvelleSecondCanvasManagerMG>()!;
        _outing = new(this, canvasManager.ExecuteTransition);
        roomManager = ManagerRunner.Find<RoomManager>();
        inputManager = ManagerRunner.Find<InputManager>();
        menuManager = ManagerRunner.Find<MenuManager>();

        canvasManager.onTransitionStart += CanvasManager_onTransitionStart;
        canvasManager.onReachMidTransition += CanvasManager_onReachMidTransition;
        canvasManager.onTransitionStop += CanvasManager_onTransitionStop;
        WhenGone(() =>
        {
            canvasManager.onTransitionStart -= CanvasManager_onTransitionStart;
            canvasManager.onReachMidTransition -= CanvasManager_onReachMidTransition;
            canvasManager.onTransitionStop -= CanvasManager_onTransitionStop;
            _outing.End();
        });
        WhenTapped(clickable, canvasManager.ExecuteTransition);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        WhenLoaded(() => SetLimits(initialLimits));
    }

    public void DeactivateMenu()
    {
        inputManager?.DropAllInputs();
        menuManager?.ChangeToDisabled();
    }

    public void ActivateMenu() => menuManager?.ChangeToGamePlay();

    public void GOTO_PeriscopeGame()
    {
        isInsidePeriscopeGame = true;
        onGameSet?.Invoke();
        LookAt(CorvelleSecondPeriscope.StartsAt.X, secondaryLimits, isGame: true);
    }

    public void GOTO_GameScene()
    {
        isInsidePeriscopeGame = false;
        onRoomSet?.Invoke();
        LookAt(initialLimits.X, initialLimits, isGame: false);
    }

    private void CanvasManager_onTransitionStart()
    {
        _outing.Begin();
        menuManager?.menuCharacter?.HideInstant(force: true); // open, it has moved the camera
        DeactivateMenu();
    }

    private void CanvasManager_onReachMidTransition()
    {
        isRoomChanged = !isRoomChanged;
        if (isRoomChanged) GOTO_PeriscopeGame();
        else GOTO_GameScene();
    }

    private void CanvasManager_onTransitionStop()
    {
        if (isRoomChanged) DeactivateMenu();
        else _outing.End();
    }

    // However often that happens, and wherever the sheet is: the child finds itself beside the periscope.
    private void RoomManager_OnRoomBeforeSave()
    {
        if (!isInsidePeriscopeGame) return;
        isInsidePeriscopeGame = isRoomChanged = false;
        canvasManager.BreakOff();
        LookAt(initialLimits.X, initialLimits, isGame: false);
        _outing.End();
    }

    private void LookAt(float x, Vector2 limits, bool isGame)
    {
        SetLimits(limits);
        roomManager?.GameCameraController.TweenCamera(x, sendEvents: true, duration: 0);
        Room?.disableSlide = isGame;
    }

    private void SetLimits(Vector2 limits)
    {
        if (Room is { } room)
        {
            room.LeftLimit = limits.X;
            room.RightLimit = limits.Y;
        }
    }
}
