namespace Framework.Core;

// Takes things through the door together with the child. A thing comes along if a finger
// - holds it anywhere while the door is touched (IE_PrepareRoomChange),
// - holds it on the door for a second (Zone_onDraggableStay), if GoesThrough allows it, or
// - lets it go on the door (TakeAlong), if IsMeantFor allows it.
public partial class RoomNavigator
{
    protected const float HOLD_DURATION = 1; // seconds after which a thing that is held on the door goes through
    private const float ARROW_RADIUS = 0.5f; // units; this includes a fingertip beside the arrow's circle

    private Draggable? _heldThing; // the last thing that a finger held on the door

    /// <summary>
    /// Whether a thing that is let go now may go through at once. The door has to take things, and no other finger may hold anything, which
    /// would be taken along as well.
    /// </summary>
    protected bool CanTakeAlong => zone is { IsActiveAndEnabled: true } && inputManager?.GetInputs() is [];

    /// <summary>
    /// Moves the things that go along into the next room's file. They will appear there at the spawn point for this room. The door notices
    /// nothing more that is held on it, until <see cref="GetReadyAgain"/> is called because the child stays after all.
    /// </summary>
    public virtual void TransferItems()
    {
        DontTransferAtRest();
        StopWatchingZone();
        IInput[] carried = savedInputs;
        ClearItemsTransferList();
        foreach (Draggable item in carried.OfType<Draggable>().Where(item => item != null))
            Departure.SendToSpawnPoint(item.GameObject, currentRoom!, gotToRoomName);
    }

    public virtual void AddToTransferList(IInput input) => savedInputs = savedInputs.Add(input);

    public virtual void RemoveFromTransferList(IInput input) => savedInputs = Array.FindAll(savedInputs, saved => saved != input);

    public virtual void ClearItemsTransferList() => savedInputs = [];

    /// <summary>Whether a thing is about to leave the room with the child, through any door.</summary>
    public static bool IsLeaving(IInput? traveller) =>
        traveller is not null && Scenes.FindComponents<RoomNavigator>().Exists(door => door.savedInputs.Contains(traveller));

    /// <summary>Goes through at once, with a thing that was let go on the door.</summary>
    public virtual void TakeAlong(Draggable thing)
    {
        CancelLoadRoom(); // a tap just before may have begun to open the door
        AddToTransferList(thing);
        thing.BeginFall(); // otherwise, the thing would hang in the air if the child cannot leave after all
        Navigate();
    }

    /// <inheritdoc/>
    /// <remarks>
    /// Here, whatever is let go anywhere on the door goes through. That suits a bubble, on which nothing can lie. Other doors override
    /// this.
    /// </remarks>
    public virtual bool IsMeantFor(Draggable thing, Vector2 finger, Component seen) => CanTakeAlong && seen == clickable;

    /// <summary>Whether a thing that a finger holds on the door for a second goes through.</summary>
    /// <remarks>
    /// The finger itself has to be on the door. It isn't enough that the thing touches it: the heads of tall people do so from far below.
    /// </remarks>
    protected virtual bool IsHeldToGoThrough(Draggable thing, Vector2 finger) =>
        clickable == null || clickable.clickableCollider.Contains(finger);

    protected bool IsAtArrow(Vector2 finger) => Vector2.Distance(finger, ArrowPosition) < ARROW_RADIUS;

    // Zone_onDraggableStay follows in the same frame. It looks more closely, and may stop the second that begins here.
    protected virtual void Zone_onDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable thing = draggableEventData.draggable;
        bool hasRoomMoved = thing.WasMovedByCamera; // the finger has rested, and the door has come to it
        Vector2 finger = draggableEventData.worldPointerPosition;
        if (thing.WasDragged && !hasRoomMoved && IsHeldToGoThrough(thing, finger)) GoThroughSoonWith(thing);
    }

    // Called in each frame while a finger holds a thing over the door. Starts and stops the second after which the thing goes through.
    private void Zone_onDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (WasTouched) return; // the child is about to go through, with all that the fingers hold

        Draggable thing = draggableEventData.draggable;
        bool goesThrough = GoesThrough(thing, zoneEventData, draggableEventData.worldPointerPosition);
        if (!goesThrough && _heldThing == thing) CancelLoadRoom();
        if (goesThrough && thing.WasDragged && !IsAboutToNavigate) GoThroughSoonWith(thing);
    }

    /// <summary>Whether a thing over the door goes through if the finger goes on holding it there.</summary>
    private bool GoesThrough(Draggable thing, ZoneEventData overDoor, Vector2 finger)
    {
        // A thing that stood in the door already, and is only lifted a little, goes through at the arrow alone.
        if (!thing.WasBroughtTo(overDoor, finger) && !IsAtArrow(finger)) return false;

        // There may be a seat in front of the door, such as that of a taxi. It takes whoever is let go over it.
        if (thing.GetComponent<DraggableSocketHandler>() is { IsAboutToSnap: true }) return false;

        if (thing.WasMovedByCamera) return false; // the finger has rested, and the door has come to it
        return IsHeldToGoThrough(thing, finger);
    }

    private void GoThroughSoonWith(Draggable thing)
    {
        CallLater(nameof(Navigate), HOLD_DURATION);
        thing.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic; // so that it can fall when Navigate lets go of it
        _heldThing = thing;
    }

    protected virtual void Zone_onDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        TakeTouches(true); // a touch may have begun to open the door
        CancelLoadRoom();
    }

    /// <summary>Adds everything that fingers hold to the things that go along, and makes the fingers let go.</summary>
    private protected void TakeFromFingers()
    {
        foreach (IInput held in inputManager?.GetInputs() ?? []) AddToTransferList(held);
        inputManager?.DropAllInputs();
    }

    /// <summary>Lets <see cref="TransferItems"/> be called when the room is at rest, just before it is saved.</summary>
    private protected void TransferItemsOnceAtRest()
    {
        DontTransferAtRest(); // otherwise, it could be called twice
        RoomManager!.OnRoomAtRest += RoomManager_OnBeforeSave;
    }

    private void DontTransferAtRest() => RoomManager?.OnRoomAtRest -= RoomManager_OnBeforeSave;

    // In spite of its name, this handles RoomManager.OnRoomAtRest, and not OnRoomBeforeSave, which comes earlier.
    protected virtual void RoomManager_OnBeforeSave(Room room) => TransferItems();

    // If the room cannot be left, the things that were to go along stay where they fell. No later save may send them through the door.
    private void CancelTransferUnlessLeaving()
    {
        if (RoomManager!.IsAboutToLeave) return;
        DontTransferAtRest();
        ClearItemsTransferList();
    }

    private void WatchZone()
    {
        StopWatchingZone(); // a zone that is watched already must not be watched twice
        if (zone is null) return;
        zone.onDraggableEnter += Zone_onDraggableEnter;
        zone.onDraggableStay += Zone_onDraggableStay;
        zone.onDraggableExit += Zone_onDraggableExit;
    }

    private void StopWatchingZone()
    {
        if (zone is null) return;
        zone.onDraggableEnter -= Zone_onDraggableEnter;
        zone.onDraggableStay -= Zone_onDraggableStay;
        zone.onDraggableExit -= Zone_onDraggableExit;
    }
}
