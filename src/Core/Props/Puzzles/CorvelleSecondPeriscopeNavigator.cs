namespace Framework.Custom;

/// <summary>
/// A periscope that leads into a dream, which lies far to the right in the same room. A tap on the periscope takes the view there, and an
/// exit button brings the view back. A <see cref="CorvelleSecondCanvasManagerMG"/> hides the screen meanwhile, and has the button.
/// </summary>
[Saved]
public class CorvelleSecondPeriscopeNavigator : Prop
{
    public FrameworkEvent onRoomSet = new(); // the view is back in the room
    public FrameworkEvent onGameSet = new(); // the view is in the dream
    public Vector2 initialLimits; // units: the left and the right end of the room
    public Vector2 secondaryLimits; // units: the left and the right end of the dream

    private RoomManager? _rooms;
    private InputManager? _inputs;
    private MenuManager? _menus;
    private CorvelleSecondCanvasManagerMG _transition = null!; // leads there or back, whichever is next
    private bool _isViewInDream; // changes in the middle of a transition, when the sheet covers the screen
    private Outing _outing = null!; // lasts from a tap on the periscope until the transition back is over

    private Room? Room => _rooms.OrNone()?.CurrentRoom.OrNone();

    protected override void Start()
    {
        _transition = Scenes.FindComponent<CorvelleSecondCanvasManagerMG>()!;
        _outing = new(this, _transition.ExecuteTransition);
        _rooms = ManagerRunner.Find<RoomManager>();
        _inputs = ManagerRunner.Find<InputManager>();
        _menus = ManagerRunner.Find<MenuManager>();

        _transition.onTransitionStart += Transition_onStart;
        _transition.onReachMidTransition += Transition_onReachMidTransition;
        _transition.onTransitionStop += Transition_onStop;
        WhenGone(() =>
        {
            _transition.onTransitionStart -= Transition_onStart;
            _transition.onReachMidTransition -= Transition_onReachMidTransition;
            _transition.onTransitionStop -= Transition_onStop;
            _outing.End();
        });
        WhenTapped(GetComponent<Clickable>(), _transition.ExecuteTransition);
        BeforeSave(ReturnAtOnce);
        WhenLoaded(() => SetLimits(initialLimits));
    }

    /// <summary>Hides the menus, and makes all fingers let go of what they hold.</summary>
    public void DeactivateMenu()
    {
        _inputs?.DropAllInputs();
        _menus?.ChangeToDisabled();
    }

    /// <summary>Shows the menus again. Nothing in the game calls this, as the end of the outing does the same.</summary>
    public void ActivateMenu() => _menus?.ChangeToGamePlay();

    /// <summary>Takes the view into the dream.</summary>
    public void GOTO_PeriscopeGame()
    {
        onGameSet?.Invoke();
        MoveView(CorvelleSecondPeriscope.StartsAt.X, secondaryLimits, isDream: true);
    }

    /// <summary>Brings the view back to the room.</summary>
    public void GOTO_GameScene()
    {
        onRoomSet?.Invoke();
        MoveViewToPeriscope();
    }

    private void Transition_onStart()
    {
        _outing.Begin();
        _menus?.menuCharacter?.HideInstant(force: true); // an open strip of people has moved the camera
        DeactivateMenu();
    }

    private void Transition_onReachMidTransition()
    {
        if (_isViewInDream) GOTO_GameScene();
        else GOTO_PeriscopeGame();
    }

    private void Transition_onStop()
    {
        if (_isViewInDream) DeactivateMenu(); // once more, in case anything has shown the menus meanwhile
        else _outing.End();
    }

    /// <summary>
    /// Brings the view back before the room is saved, if it is in the dream. A transition that hasn't reached the dream yet, or has left it
    /// already, just goes on. This raises no event: whoever needs to know listens to the save.
    /// </summary>
    private void ReturnAtOnce()
    {
        if (!_isViewInDream) return;
        _transition.BreakOff();
        MoveViewToPeriscope();
        _outing.End();
    }

    /// <summary>Moves the view to the left end of the room, where the periscope is.</summary>
    private void MoveViewToPeriscope() => MoveView(initialLimits.X, initialLimits, isDream: false);

    private void MoveView(float x, Vector2 limits, bool isDream)
    {
        _isViewInDream = isDream;
        SetLimits(limits);
        _rooms?.GameCameraController.TweenCamera(x, sendEvents: true, duration: 0);
        Room?.disableSlide = isDream; // in the dream, the camera follows the round view of the periscope
    }

    private void SetLimits(Vector2 limits)
    {
        if (Room is not { } room) return;
        room.LeftLimit = limits.X;
        room.RightLimit = limits.Y;
    }
}
