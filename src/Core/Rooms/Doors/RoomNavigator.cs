namespace Framework.Core;

/// <summary>A door. A child who touches it, or holds a thing on it for a second, goes through with all that the fingers hold.</summary>
/// <remarks>
/// The child goes through in three steps:
/// <list type="number">
/// <item>
/// A finger touches the door, which then takes no more touches, or it holds a thing on the door. After a moment, <see cref="Navigate"/> is
/// called. Until then, <see cref="CancelLoadRoom"/> lets the child stay.
/// </item>
/// <item>Navigate lets go of what the fingers hold, and adds these things to <see cref="savedInputs"/>.</item>
/// <item>Once the room is at rest, <see cref="TransferItems"/> moves the things into the next room's file.</item>
/// </list>
/// </remarks>
[Saved]
public partial class RoomNavigator : NavigatorBase, ILeadsOn
{
    protected const float clickDelayDuration = 0.25f; // seconds between a touch and Navigate

    public Room? goToRoom;
    public bool overrideRoomStartLocation = true; // false: the camera starts at the default place of the next room
    public float startLocation; // where the camera starts, as a fraction of the next room's width

    protected SaveManager saveManager = null!;
    protected InputManager? inputManager;
    protected Zone? zone;
    protected Room? currentRoom;
    protected Clickable? clickable;
    protected IInput[] savedInputs = []; // the things that go through with the child; nothing here is about saves
    protected string gotToRoomName = ""; // the name of the room to which the things are sent; some subclasses set another than goToRoom's

    private int? _pressingFinger; // the id of the finger that has touched the door; null if Navigate isn't called because of a touch

    public RoomManager? RoomManager { get; private set; }

    /// <summary>Whether <see cref="Navigate"/> will be called in a moment, unless something cancels that.</summary>
    private bool IsAboutToNavigate => IsCallPending(nameof(Navigate));

    /// <summary>Whether the door was touched, and so takes no more touches.</summary>
    private bool WasTouched => clickable is { IsEnabled: false };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (managerRunner == null) return;
        RoomManager = managerRunner.GetManager<RoomManager>();
        if (RoomManager == null)
        {
            Debug.LogError($"{GetType().FullName} could not find room manager on {Name}. Find a framework dev!", this);
            return;
        }

        currentRoom = RoomManager.CurrentRoom;
        saveManager = managerRunner.GetManager<SaveManager>()!;
        inputManager = managerRunner.GetManager<InputManager>();
    }

    protected override void Start()
    {
        if (RoomManager == null) return;
        clickable = GetComponent<Clickable>();
        zone = GetComponent<Zone>();
        if (goToRoom != null) gotToRoomName = goToRoom.Name;

        clickable?.onPointerDown += Clickable_onPointerDown;
        inputManager?.pointerBackground += FollowPressingFinger;
        inputManager?.pointerUp += FollowPressingFinger;
        WatchZone();
        RoomManager.OnSimpleUnfocusFocus += RoomManager_OnSimpleUnfocusFocus;
        RoomManager.OnRoomBeforeSave += TakeTouchesAgain;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        clickable?.onPointerDown -= Clickable_onPointerDown;
        inputManager?.pointerBackground -= FollowPressingFinger;
        inputManager?.pointerUp -= FollowPressingFinger;
        StopWatchingZone();
        RoomManager?.OnSimpleUnfocusFocus -= RoomManager_OnSimpleUnfocusFocus;
        DontTransferAtRest();
        RoomManager?.OnRoomBeforeSave -= TakeTouchesAgain;
    }

    /// <summary>Goes through after a moment, as if the door had been touched.</summary>
    public void LoadRoom()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        TakeTouches(false);
        NavigateAfter(clickDelayDuration);
    }

    /// <summary>Goes through after a delay in seconds. Unlike after a touch, the door still takes touches meanwhile.</summary>
    public void LoadRoom(float customDelay)
    {
        if (GameObject.IsActiveInHierarchy) NavigateAfter(customDelay);
    }

    /// <summary>Lets the child stay, if they were about to go through.</summary>
    public void CancelLoadRoom()
    {
        _pressingFinger = null;
        CancelCalls(nameof(Navigate));
    }

    public void TapAnimation()
    {
        KillTweens();
        DOPunchScale();
    }

    /// <summary>Goes through the door at once.</summary>
    public override void Navigate()
    {
        _pressingFinger = null;

        // The manager runner goes on with the routine even if the door is hidden or destroyed meanwhile.
        if (managerRunner != null) managerRunner.StartRoutine(IE_PrepareRoomChange());
        else Debug.LogError("Could not start coroutine IE_PrepareRoomChange because there is no ManagerRunner!", this);
        TakeTouches(true);
    }

    /// <summary>Lets go of all things that fingers hold, and takes them through the door.</summary>
    public virtual IEnumerator IE_PrepareRoomChange()
    {
        TakeFromFingers();
        yield return Wait.EndOfFrame;
        bool isDoorStillThere = this != null;
        if (isDoorStillThere) GoToRoom();
    }

    /// <summary>Leaves this room, and takes along the things in <see cref="savedInputs"/>.</summary>
    public void GoToRoom()
    {
        CheckForErrors();
        if (goToRoom == null || RoomManager == null) return;
        bool canThingsComeAlong = goToRoom.menuPreset == MenuPreset.GamePlay; // otherwise, they are saved in this room
        if (savedInputs.Length > 0 && canThingsComeAlong) TransferItemsOnceAtRest();

        gotToRoomName = goToRoom.Name;
        Debug.LogFramework($"Room navigator go to {goToRoom}", this, Debug.NAVIGATORS_TEXT_COLOR);
        RoomManager.SaveUnloadAndGoToRoom(goToRoom, overrideRoomStartLocation ? startLocation : RoomManager.DEFAULT_LOCATION);
        CancelTransferUnlessLeaving();
    }

    /// <summary>Logs a warning if the door leads nowhere.</summary>
    public void CheckForErrors()
    {
        if (goToRoom == null && gotToRoomName == "") Debug.LogWarning($"{GetType().FullName} {Name} room to load is null.", this);
    }

    protected virtual void Clickable_onPointerDown(DownInputData inputData)
    {
        TapAnimation();
        LoadRoom(); // also forgets which finger pressed before
        int index = inputData.pointerIndex;
        _pressingFinger = index >= 0 && index < Input.Touches.Length ? Input.Touches[index].FingerId : null;
    }

    // Called when a finger moves on the background or leaves the screen. A finger may touch the door only to slide the room from there. So
    // - if it hasn't moved since it touched the door, the child goes through,
    // - if it has slid the room, the child stays, and
    // - if it has moved only a little, it may still be about to slide the room. The child goes through once it has rested for a moment.
    private void FollowPressingFinger(Vector2 position, int pointerID, int pointerIndex)
    {
        if (pointerID != _pressingFinger || !IsAboutToNavigate) return;
        if (clickable?.HasMovedAtAll(position) != true) return;
        if (clickable.HasSlidRoom(position)) StayAfterTouch();
        else NavigateOnceFingerRests();
    }

    private void StayAfterTouch()
    {
        CancelLoadRoom();
        TakeTouches(true);
        BeginIdleLoop();
    }

    // Each call begins the wait anew.
    private void NavigateOnceFingerRests()
    {
        CancelCalls(nameof(Navigate));
        CallLater(nameof(Navigate), clickDelayDuration);
    }

    // Called after a pause.
    protected virtual void RoomManager_OnSimpleUnfocusFocus() => GetReadyAgain();

    /// <summary>
    /// Makes the door work again when the child plays on in this room, after a pause or because the room could not be left. What was to go
    /// along stays here.
    /// </summary>
    private protected void GetReadyAgain()
    {
        CancelTransferUnlessLeaving();
        WatchZone();
        if (!WasTouched) return;
        TakeTouches(true);
        BeginIdleLoop();
    }

    // Called before the room is saved. Between a touch and Navigate, the door takes no touches. If it were saved like that, it would never
    // take any again.
    private void TakeTouchesAgain(Room room)
    {
        if (IsAboutToNavigate) TakeTouches(true);
    }

    private void NavigateAfter(float seconds)
    {
        CancelLoadRoom();
        CheckForErrors();
        CallLater(nameof(Navigate), seconds);
    }

    /// <summary>Switches on or off that the door answers when it is touched.</summary>
    protected void TakeTouches(bool isOn) => clickable.OrNone()?.IsEnabled = isOn;
}
