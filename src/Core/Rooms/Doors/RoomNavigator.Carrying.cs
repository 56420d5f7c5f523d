namespace Framework.Core;

// Takes things through the door together with the child. There are three ways: fingers hold them while the door is touched, a finger holds
// one on the door for a second, or lets one go on the door. Each of these things is added to savedInputs, and TransferItems sends them off.
public partial class RoomNavigator
{
    protected const float HOLD_DURATION = 1; // seconds after which a thing that is held on the door goes through
    private const float ARROW_RADIUS = 0.5f; // units: the circle around the arrow, and a fingertip beside it

    private Draggable? _heldThing; // the last thing that a finger held on the door

    /// <summary>
    /// Whether a thing that is let go now may go through at once. The door has to take things, and no other finger may hold one: that one
    /// would have to come along.
    /// </summary>
    protected bool CanTakeAlong => zone is { IsActiveAndEnabled: true } && inputManager?.GetInputs() is [];

    /// <summary>
    /// Moves the things that go along into the next room's file. They will appear there at the spawn point for this room.
    /// </summary>
    public virtual void TransferItems()
    {
        RoomManager?.OnRoomAtRest -= RoomManager_OnBeforeSave;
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

    bool ILeadsOn.IsMeantFor(Draggable thing, Vector2 finger, Component seen) => IsMeantFor(thing, finger, seen);

    /// <summary>Goes through at once, with a thing that was let go on the door.</summary>
    public virtual void TakeAlong(Draggable thing)
    {
        CancelLoadRoom(); // a tap just before may have begun to open the door
        AddToTransferList(thing);
        thing.BeginFall(); // or it would hang in the air if the child cannot leave after all
        Navigate();
    }

    /// <inheritdoc cref="ILeadsOn.IsMeantFor"/>
    /// <remarks>This door is a bubble. Nothing can lie on that, so whatever is let go anywhere on it goes through.</remarks>
    protected virtual bool IsMeantFor(Draggable thing, Vector2 finger, Component seen) => CanTakeAlong && seen == clickable;

    /// <summary>Whether a thing that a finger holds on the door for a second goes through.</summary>
    /// <remarks>
    /// This door is a bubble, into which the finger itself has to point. Tall people reach it with their heads from beside it.
    /// </remarks>
    protected virtual bool IsHeldToGoThrough(Draggable thing, Vector2 finger) =>
        clickable == null || clickable.clickableCollider.Contains(finger);

    protected bool IsAtArrow(Vector2 finger) => Vector2.Distance(finger, ArrowPosition) < ARROW_RADIUS;

    protected virtual void Zone_onDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable thing = draggableEventData.draggable;
        bool wasCarriedHere = thing.WasDragged && !thing.WasMovedByCamera; // and the room has not moved on under a resting finger
        if (!wasCarriedHere || !IsHeldToGoThrough(thing, draggableEventData.worldPointerPosition)) return;
        CallLater(nameof(Navigate), HOLD_DURATION);
        thing.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        _heldThing = thing;
    }

    // Called in each frame while a finger holds a thing over the door. Starts and stops the second after which the thing goes through.
    private void Zone_onDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        bool wasTouched = clickable is { IsEnabled: false };
        if (wasTouched) return;

        Draggable thing = draggableEventData.draggable;
        Vector2 finger = draggableEventData.worldPointerPosition;

        // A thing that stood in the door already, and is only lifted a little, goes through at the arrow alone.
        bool wasBrought = thing.WasBroughtTo(zoneEventData, finger) || IsAtArrow(finger);

        // There may be a seat in front of the door, such as that of a taxi. It takes whoever is let go over it.
        bool isOverSeat = thing.GetComponent<DraggableSocketHandler>() is { IsAboutToSnap: true };

        if (wasBrought && !isOverSeat && !thing.WasMovedByCamera && IsHeldToGoThrough(thing, finger))
        {
            if (!IsAboutToNavigate) Zone_onDraggableEnter(zoneEventData, draggableEventData);
        }
        else if (_heldThing == thing)
        {
            CancelLoadRoom();
        }
    }

    protected virtual void Zone_onDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        TakeTouches(true);
        CancelLoadRoom();
    }

    // The room is at rest, and is saved next. Called only if the child takes things along.
    protected virtual void RoomManager_OnBeforeSave(Room room) => TransferItems();

    // If the room cannot be left, the things that were to go along stay where they fell. No later save may send them through the door.
    private void CancelTransferUnlessLeaving()
    {
        if (RoomManager!.IsAboutToLeave) return;
        RoomManager.OnRoomAtRest -= RoomManager_OnBeforeSave;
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
