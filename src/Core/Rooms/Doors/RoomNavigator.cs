namespace Framework.Core;

/// <summary>A door. A child who touches it, or holds a toy on it for a second, goes through with all that the fingers hold.</summary>
/// <remarks>
/// A touched door takes no more touches, and calls <see cref="Navigate"/> after a moment. Navigate lets go of what the fingers hold, and
/// remembers these things in <see cref="savedInputs"/>. Once the room is at rest, <see cref="TransferItems"/> moves them to the next room.
/// </remarks>
[Saved]
public partial class RoomNavigator : NavigatorBase, ILeadsOn
{
    protected const float clickDelayDuration = 0.25f; // seconds

    public Room? goToRoom;
    public bool overrideRoomStartLocation = true; // false: the camera starts at the default place of the next room
    public float startLocation; // where the camera starts, as a fraction of the next room's width

    protected SaveManager saveManager = null!;
    protected InputManager? inputManager;
    protected Zone? zone;
    protected Room? currentRoom;
    protected Clickable? clickable;
    protected IInput[] savedInputs = []; // the things that go through with the child
    protected string gotToRoomName = ""; // the name of goToRoom

    private int? _pressingFinger; // the id of the finger that has touched the door, until the child goes through or stays

    public RoomManager? RoomManager { get; private set; }

    /// <summary>Whether the child goes through in a moment, unless something cancels that.</summary>
    private bool IsAboutToNavigate => IsCallPending(nameof(Navigate));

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
        inputManager?.pointerBackground += InputManager_pointerMoved;
        inputManager?.pointerUp += InputManager_pointerMoved;
        WatchZone();
        RoomManager.OnSimpleUnfocusFocus += RoomManager_OnSimpleUnfocusFocus;
        RoomManager.OnRoomBeforeSave += TakeTouchesAgain;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        clickable?.onPointerDown -= Clickable_onPointerDown;
        inputManager?.pointerBackground -= InputManager_pointerMoved;
        inputManager?.pointerUp -= InputManager_pointerMoved;
        StopWatchingZone();
        RoomManager?.OnSimpleUnfocusFocus -= RoomManager_OnSimpleUnfocusFocus;
        RoomManager?.OnRoomAtRest -= RoomManager_OnBeforeSave;
        RoomManager?.OnRoomBeforeSave -= TakeTouchesAgain;
    }

    /// <summary>Goes through after a moment, as if the door had been touched.</summary>
    public void LoadRoom()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        TakeTouches(false);
        LoadRoom(clickDelayDuration);
    }

    /// <summary>Goes through after a delay in seconds, and takes touches meanwhile.</summary>
    public void LoadRoom(float customDelay)
    {
        if (!GameObject.IsActiveInHierarchy) return;
        CancelLoadRoom();
        CheckForErrors();
        CallLater(nameof(Navigate), customDelay);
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
        if (managerRunner != null) managerRunner.StartRoutine(IE_PrepareRoomChange());
        else Debug.LogError("Could not start coroutine IE_PrepareRoomChange because there is no ManagerRunner!", this);
        TakeTouches(true);
    }

    /// <summary>Lets go of all things that fingers hold, and takes them through the door.</summary>
    public virtual IEnumerator IE_PrepareRoomChange()
    {
        foreach (IInput held in inputManager?.GetInputs() ?? []) AddToTransferList(held);
        inputManager?.DropAllInputs();
        yield return Wait.EndOfFrame;
        if (this != null) GoToRoom();
    }

    public void GoToRoom()
    {
        CheckForErrors();
        if (goToRoom == null || RoomManager == null) return;
        if (savedInputs.Length > 0 && goToRoom.menuPreset == MenuPreset.GamePlay)
        {
            RoomManager.OnRoomAtRest -= RoomManager_OnBeforeSave; // or it could be added twice
            RoomManager.OnRoomAtRest += RoomManager_OnBeforeSave;
        }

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
        LoadRoom();
        int index = inputData.pointerIndex;
        _pressingFinger = index >= 0 && index < Input.Touches.Length ? Input.Touches[index].FingerId : null;
    }

    // A finger may touch the door only to slide the room from there. Then the child stays.
    private void InputManager_pointerMoved(Vector2 position, int pointerID, int pointerIndex)
    {
        if (pointerID != _pressingFinger || !IsAboutToNavigate) return;
        if (clickable?.HasMovedAtAll(position) != true) return;
        if (clickable.HasSlidRoom(position))
        {
            CancelLoadRoom();
            TakeTouches(true);
            BeginIdleLoop();
            return;
        }

        // A slow finger may still be about to slide the room. So the child goes through only once the finger has rested for a moment.
        CancelCalls(nameof(Navigate));
        CallLater(nameof(Navigate), clickDelayDuration);
    }

    // The child plays on in this room: after a pause, or because the room could not be left.
    protected virtual void RoomManager_OnSimpleUnfocusFocus()
    {
        CancelTransferUnlessLeaving();
        WatchZone();
        if (clickable == null || clickable.IsEnabled) return;
        TakeTouches(true);
        BeginIdleLoop();
    }

    // A touched door takes no more touches. If it were saved in that state, it would never take any again.
    private void TakeTouchesAgain(Room room)
    {
        if (IsAboutToNavigate) TakeTouches(true);
    }

    /// <summary>Switches on or off that the door answers when it is touched.</summary>
    protected void TakeTouches(bool isOn) => clickable.OrNone()?.IsEnabled = isOn;
}
