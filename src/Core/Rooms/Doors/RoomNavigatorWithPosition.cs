namespace Framework.Core;

/// <summary>A door that leads to a certain place in the next room, such as from a house to the street in front of it.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
    private const float SILL_HEIGHT = 0.06f; // units above the threshold

    public float startLocationXPosition; // the x at which the camera starts in the next room, in units

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GetComponent<SortingGroup>() is { } depth) DrawBeforePeople(depth);
    }

    public override void Navigate()
    {
        overrideRoomStartLocation = true;
        if (goToRoom != null) startLocation = goToRoom.ToStartLocation(startLocationXPosition);
        base.Navigate();
    }

    /// <inheritdoc cref="ILeadsOn.IsMeantFor"/>
    /// <remarks>
    /// At the arrow, everything goes through. Anywhere else on the door only people and pets go through, and a toy falls down.
    /// </remarks>
    protected override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen)
    {
        if (!CanTakeAlong) return false;
        if (seen == clickable && IsAtArrow(finger)) return true;
        if (thing.IsToy || !thing.IsCarriedOff || IsPutDown(thing)) return false;

        // The parent is the whole doorway. With some doors, only the arrow can be touched, and the doorway is mere scenery.
        bool isOnlyArrowTouchable = zone!.zoneCollider == clickable?.clickableCollider;
        return seen.IsChildOf(isOnlyArrowTouchable ? Transform : Transform.Parent);
    }

    /// <summary>
    /// Whether a thing that a finger holds on the door for a second goes through. Except at the arrow, it stays if it is held out to
    /// somebody who stands before the door.
    /// </summary>
    protected override bool IsHeldToGoThrough(Draggable thing, Vector2 finger) =>
        IsAtArrow(finger) || (!IsPutDown(thing) && RecipientFinder.FindPointedAt(thing, finger) is not Draggable);

    // The arrow shows a child the way on, so nobody who stands before the door may hide it.
    private static void DrawBeforePeople(SortingGroup depth)
    {
        depth.SetInteractiveSortingLayer();
        int orderOfNearestPeople = ComponentExtensions.GetOrderByY(-1); // below the lower edge of the room
        depth.SortingOrder = orderOfNearestPeople + 1;
        depth.IgnoresOuterGroup = true;
    }

    /// <summary>Whether the thing's foot is on the ground before the door, on the sill, or on the steps behind the sill.</summary>
    private bool IsPutDown(Draggable thing)
    {
        if (Transform.Parent is not { } doorway) return false;
        float threshold = doorway.Y;
        bool isOnGroundOrSill = thing.FootY < threshold + SILL_HEIGHT;
        return isOnGroundOrSill || thing.FindBoardJustBelow()?.Top > threshold;
    }
}
