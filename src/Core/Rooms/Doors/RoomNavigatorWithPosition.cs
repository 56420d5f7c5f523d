namespace Framework.Core;

/// <summary>A door that leads to a certain place in the next room, such as from a house to the street in front of it.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
    private const float SILL_HEIGHT = 0.06f; // units above the threshold
    private const float BELOW_ROOM_Y = -1; // units: what stands lower is drawn in front, and nobody can stand as low as this

    public float startLocationXPosition; // the x at which the camera starts in the next room, in units; Navigate sets startLocation by it

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GetComponent<SortingGroup>() is { } depth) DrawBeforePeople(depth);
    }

    public override void Navigate()
    {
        overrideRoomStartLocation = true; // otherwise, startLocation would be ignored
        if (goToRoom != null) startLocation = goToRoom.ToStartLocation(startLocationXPosition);
        base.Navigate();
    }

    /// <inheritdoc/>
    /// <remarks>
    /// At the arrow, everything goes through. Anywhere else on the door, only people and pets go through who were carried there. A toy
    /// falls down, and so does whoever is only lifted a little or put down before the door.
    /// </remarks>
    public override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen)
    {
        if (!CanTakeAlong) return false;
        bool isOnArrow = seen == clickable && IsAtArrow(finger);
        if (isOnArrow) return true;
        if (thing.IsToy || !thing.IsCarriedOff || IsPutDown(thing)) return false;
        return IsPartOfDoor(seen);
    }

    /// <summary>
    /// Whether a thing that a finger holds on the door for a second goes through. Except at the arrow, it stays if it is put down before
    /// the door, or if the finger points at somebody there, who may be meant to take it. Toys go through as well, unlike those that are let
    /// go on the door.
    /// </summary>
    protected override bool IsHeldToGoThrough(Draggable thing, Vector2 finger) =>
        IsAtArrow(finger) || (!IsPutDown(thing) && RecipientFinder.FindPointedAt(thing, finger) is not Draggable);

    // The arrow shows a child the way on, so nobody who stands before the door may hide it.
    private static void DrawBeforePeople(SortingGroup depth)
    {
        depth.SetInteractiveSortingLayer();
        int orderOfNearestPeople = ComponentExtensions.GetOrderByY(BELOW_ROOM_Y);
        depth.SortingOrder = orderOfNearestPeople + 1;
        depth.IgnoresOuterGroup = true;
    }

    /// <summary>Whether what lies under a finger belongs to this door.</summary>
    private bool IsPartOfDoor(Component seen)
    {
        // The parent of this object is the whole doorway. With some doors, only the arrow can be touched, and the doorway is mere scenery.
        bool isOnlyArrowTouchable = zone!.zoneCollider == clickable?.clickableCollider;
        return seen.IsChildOf(isOnlyArrowTouchable ? Transform : Transform.Parent);
    }

    /// <summary>Whether the thing's foot is on the ground before the door, on the sill, or on the steps behind the sill.</summary>
    private bool IsPutDown(Draggable thing)
    {
        if (Transform.Parent is not { } doorway) return false;
        float threshold = doorway.Y;
        bool isOnGroundOrSill = thing.FootY < threshold + SILL_HEIGHT;
        if (isOnGroundOrSill) return true;
        bool isOnStep = thing.FindBoardJustBelow()?.Top > threshold;
        return isOnStep;
    }
}
