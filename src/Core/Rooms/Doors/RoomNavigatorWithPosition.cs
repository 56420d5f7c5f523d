namespace Framework.Core;

/// <summary>A door behind which the camera starts at a given place: in front of the house that the child came out of.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
    private const float SILL = 0.06f; // units above the threshold, as it is drawn

    public float startLocationXPosition; // in the world of the next room

    // Its arrow, by which a child knows the way on, is before all who stand there.
    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GetComponent<SortingGroup>() is not { } depth) return;
        depth.SetInteractiveSortingLayer();
        depth.SortingOrder = ComponentExtensions.GetOrderByY(-1) + 1;
        depth.StandsOut = true;
    }

    public override void Navigate()
    {
        overrideRoomStartLocation = true;
        if (goToRoom != null) startLocation = goToRoom.StartAt(startLocationXPosition);
        base.Navigate();
    }

    /// <summary>At its arrow, or those who live wherever else a tap opens it. Toys fall down there.</summary>
    protected override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen)
    {
        if (!IsFree) return false;
        if (seen == clickable && IsAtArrow(finger)) return true;
        bool takesOnlyAtArrow = zone!.zoneCollider == clickable?.clickableCollider;
        return seen.IsChildOf(takesOnlyAtArrow ? Transform : Transform.Parent) &&
            thing.IsCarriedOff && !SeatFinder.IsToy(thing) && !IsPutDown(thing);
    }

    /// <summary>At its arrow, or anywhere before it. But what is held out to somebody who stands there is meant for them.</summary>
    protected override bool Takes(Draggable thing, Vector2 finger) =>
        IsAtArrow(finger) || (!IsPutDown(thing) && HandFinder.FindPointedAt(thing, finger) is not Draggable);

    // Its feet are on the sill or the ground before that, or on the steps behind it.
    private bool IsPutDown(Draggable thing) => Transform.Parent is { Y: var threshold } &&
        (thing.GetLowestPoint < threshold + SILL || thing.BoardJustBelow?.Top > threshold);
}
