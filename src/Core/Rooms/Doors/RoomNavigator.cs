namespace Framework.Core;

/// <summary>A door: touch it, or hold a toy on it for a second, and go through with all that the fingers hold.</summary>
[Saved]
public class RoomNavigator : NavigatorBase, ILeadsOn
{
    protected const float clickDelayDuration = 0.25f; // seconds
    protected const float HOLD_DURATION = 1; // seconds
    private const float AT_THE_ARROW = 0.5f; // units: on its circle, or a fingertip beside that

    public Room? goToRoom;
    public bool overrideRoomStartLocation = true; // else the camera starts where that room wants it
    public float startLocation; // a fraction of that room's width

    protected SaveManager saveManager = null!;
    protected InputManager? inputManager;
    protected Zone? zone;
    protected Room? currentRoom;
    protected Clickable? clickable;
    protected IInput[] savedInputs = [];
    protected string gotToRoomName = "";

    private int? _pressedBy; // the finger that is to lead through
    private Draggable? _waiting; // what is to go through once it was held there for a second

    public RoomManager? RoomManager { get; private set; }

    /// <summary>Whether it takes what is held there, and no other finger holds anything that the child would leave with as well.</summary>
    protected bool IsFree => zone is { IsActiveAndEnabled: true } && inputManager?.GetInputs() is [];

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
        WatchZone(true);
        RoomManager.OnSimpleUnfocusFocus += RoomManager_OnSimpleUnfocusFocus;
        RoomManager.OnRoomBeforeSave += KeepTouchable;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        clickable?.onPointerDown -= Clickable_onPointerDown;
        inputManager?.pointerBackground -= InputManager_pointerMoved;
        inputManager?.pointerUp -= InputManager_pointerMoved;
        WatchZone(false);
        RoomManager?.OnSimpleUnfocusFocus -= RoomManager_OnSimpleUnfocusFocus;
        RoomManager?.OnRoomAtRest -= RoomManager_OnBeforeSave;
        RoomManager?.OnRoomBeforeSave -= KeepTouchable;
    }

    /// <summary>Goes through in a moment, as if the door had been touched.</summary>
    public void LoadRoom()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        TakeTouches(false);
        LoadRoom(clickDelayDuration);
    }

    public void LoadRoom(float customDelay)
    {
        if (!GameObject.IsActiveInHierarchy) return;
        CancelLoadRoom();
        CheckForErrors();
        CallLater(nameof(Navigate), customDelay);
    }

    public void CancelLoadRoom()
    {
        _pressedBy = null;
        CancelCalls(nameof(Navigate));
    }

    public void TapAnimation()
    {
        KillTweens();
        DOPunchScale();
    }

    public override void Navigate()
    {
        _pressedBy = null;
        if (managerRunner != null) managerRunner.StartRoutine(IE_PrepareRoomChange());
        else Debug.LogError("Could not start coroutine IE_PrepareRoomChange because there is no ManagerRunner!", this);
        TakeTouches(true);
    }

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
            RoomManager.OnRoomAtRest -= RoomManager_OnBeforeSave;
            RoomManager.OnRoomAtRest += RoomManager_OnBeforeSave;
        }

        gotToRoomName = goToRoom.Name;
        Debug.LogFramework($"Room navigator go to {goToRoom}", this, Debug.NAVIGATORS_TEXT_COLOR);
        RoomManager.SaveUnloadAndGoToRoom(goToRoom, overrideRoomStartLocation ? startLocation : RoomManager.DEFAULT_LOCATION);
        KeepCarriedUnlessLeaving();
    }

    /// <summary>Moves what was carried into the next room's file, to appear at its spawn point for this room.</summary>
    public virtual void TransferItems()
    {
        RoomManager?.OnRoomAtRest -= RoomManager_OnBeforeSave;
        WatchZone(false);
        IInput[] carried = savedInputs;
        ClearItemsTransferList();
        foreach (Draggable item in carried.OfType<Draggable>().Where(item => item != null))
            Departure.SendToSpawnPoint(item.GameObject, currentRoom!, gotToRoomName);
    }

    public virtual void AddToTransferList(IInput input) => savedInputs = savedInputs.Add(input);

    public virtual void RemoveFromTransferList(IInput input) => savedInputs = Array.FindAll(savedInputs, saved => saved != input);

    public virtual void ClearItemsTransferList() => savedInputs = [];

    /// <summary>Whether some way takes it along with the child, who is about to leave.</summary>
    public static bool IsLeaving(IInput? traveller) =>
        traveller is not null && Scenes.FindComponents<RoomNavigator>().Exists(way => way.savedInputs.Contains(traveller));

    bool ILeadsOn.IsMeantFor(Draggable thing, Vector2 finger, Component seen) => IsMeantFor(thing, finger, seen);

    /// <summary>The child goes through with it at once.</summary>
    public virtual void TakeAlong(Draggable thing)
    {
        CancelLoadRoom(); // a tap may have come just before
        AddToTransferList(thing);
        thing.BeginFall(); // the room may not be left after all
        Navigate();
    }

    public void CheckForErrors()
    {
        if (goToRoom == null && gotToRoomName == "") Debug.LogWarning($"{GetType().FullName} {Name} room to load is null.", this);
    }

    /// <summary>Whether what is let go there goes through at once: anywhere on it, for it is a bubble, and nothing lies on that.</summary>
    /// <param name="seen">What the finger points at that has the thing.</param>
    protected virtual bool IsMeantFor(Draggable thing, Vector2 finger, Component seen) => IsFree && seen == clickable;

    /// <summary>Whether what is held there may go through in a second.</summary>
    protected virtual bool Takes(Draggable thing, Vector2 finger) => true;

    protected bool IsAtArrow(Vector2 finger) => Vector2.Distance(finger, ArrowAt) < AT_THE_ARROW;

    protected virtual void Clickable_onPointerDown(DownInputData inputData)
    {
        TapAnimation();
        LoadRoom();
        int index = inputData.pointerIndex;
        _pressedBy = index >= 0 && index < Input.Touches.Length ? Input.Touches[index].FingerId : null;
    }

    protected virtual void Zone_onDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable thing = draggableEventData.draggable;
        if (!thing.WasDragged || !Takes(thing, draggableEventData.worldPointerPosition)) return;
        CallLater(nameof(Navigate), HOLD_DURATION);
        thing.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        _waiting = thing;
    }

    // The finger only began there to slide the room: the child stays. Its last step is seen when it leaves.
    private void InputManager_pointerMoved(Vector2 position, int pointerID, int pointerIndex)
    {
        if (pointerID != _pressedBy || !IsCallPending(nameof(Navigate)) || clickable?.HasStirred(position) != true) return;
        if (!clickable.HasSlidRoom(position))
        {
            // Slowly it may yet do so: the door waits until it rests or leaves.
            CancelCalls(nameof(Navigate));
            CallLater(nameof(Navigate), clickDelayDuration);
            return;
        }
        CancelLoadRoom();
        TakeTouches(true);
        BeginIdleLoop();
    }

    private void Zone_onDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        bool wasTouched = clickable is { IsEnabled: false };
        if (wasTouched) return;

        // What stood in the door already, and is only lifted, goes through at the arrow. Over a seat in front of it, such as that of a
        // taxi, one is to sit down.
        Draggable thing = draggableEventData.draggable;
        Vector2 finger = draggableEventData.worldPointerPosition;
        bool hasCome = thing.WasBroughtTo(zoneEventData, finger) || IsAtArrow(finger);
        if (!hasCome || !Takes(thing, finger) || thing.GetComponent<DraggableSocketHandler>() is { IsAboutToSnap: true })
        {
            if (_waiting == thing) CancelLoadRoom(); // the second begins anew once it is lifted there, or has left the seat
        }
        else if (!IsCallPending(nameof(Navigate))) Zone_onDraggableEnter(zoneEventData, draggableEventData);
    }

    protected virtual void Zone_onDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        TakeTouches(true);
        CancelLoadRoom();
    }

    protected virtual void RoomManager_OnBeforeSave(Room room) => TransferItems();

    protected virtual void RoomManager_OnSimpleUnfocusFocus()
    {
        KeepCarriedUnlessLeaving();
        WatchZone(true);
        if (clickable == null || clickable.IsEnabled) return;
        TakeTouches(true);
        BeginIdleLoop();
    }

    // After a refusal the things stay where they fell, and no later save of the room sends them away.
    private void KeepCarriedUnlessLeaving()
    {
        if (RoomManager!.IsAboutToLeave) return;
        RoomManager.OnRoomAtRest -= RoomManager_OnBeforeSave;
        ClearItemsTransferList();
    }

    // Saved between a touch and the change, the door would come back switched off for good.
    private void KeepTouchable(Room room)
    {
        if (IsCallPending(nameof(Navigate))) TakeTouches(true);
    }

    protected void TakeTouches(bool isOn) => clickable.OrNone()?.IsEnabled = isOn;

    private void WatchZone(bool isOn)
    {
        if (zone is null) return;
        zone.onDraggableEnter -= Zone_onDraggableEnter;
        zone.onDraggableStay -= Zone_onDraggableStay;
        zone.onDraggableExit -= Zone_onDraggableExit;
        if (!isOn) return;
        zone.onDraggableEnter += Zone_onDraggableEnter;
        zone.onDraggableStay += Zone_onDraggableStay;
        zone.onDraggableExit += Zone_onDraggableExit;
    }
}
