namespace Framework.Core;

/// <summary>A door behind which the camera starts at a given place: in front of the house that the child came out of.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
    private const float DOORSTEP = 0.1f; // units; nobody stands nearer to a wall

    public float startLocationXPosition; // in the world of the next room

    // Its arrow, by which a child knows the way on, is before all who stand there.
    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GetComponent<SortingGroup>() is not { } depth) return;
        depth.SetInteractiveSortingLayer();
        (depth.SortingOrder, depth.StandsOut) = (ComponentExtensions.GetOrderByY(-1) + 1, true);
    }

    public override void Navigate()
    {
        overrideRoomStartLocation = true;
        if (goToRoom != null) startLocation = goToRoom.StartAt(startLocationXPosition);
        base.Navigate();
    }

    /// <summary>On its arrow, or those who live wherever else a tap opens it. Toys fall down there.</summary>
    protected override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen)
    {
        if (zone is not { IsActiveAndEnabled: true } || clickable == null || inputManager?.GetInputs() is not []) return false;
        if (seen == clickable && IsAtArrow(finger)) return true;
        if (SeatFinder.IsToy(thing)) return false;

        bool takesOnlyAtArrow = zone.zoneCollider == clickable.clickableCollider;
        if (Transform.Parent is not { } door || (seen != clickable && (takesOnlyAtArrow || !seen.IsChildOf(door)))) return false;

        if (IsPutDownAt(door, thing)) return false;
        Collider2D[] whole = [zone.zoneCollider, .. door.GetComponentsBelow<Clickable>().Select(part => part.clickableCollider)];
        return thing.WasPickedUpOutside(whole) || thing.WasLiftedOff(door.Y);
    }

    // What is held out to somebody who stands there is meant for them.
    protected override bool IsHeldOver(DraggableEventData held) =>
        IsAtArrow(held.worldPointerPosition) || Transform.Parent is not { } door || (!IsPutDownAt(door, held.draggable) &&
            inputManager!.GetObjectBehind(held.draggable, held.worldPointerPosition) is not Draggable);

    // Its feet are on the ground before the doorstep, or on the steps behind it.
    private static bool IsPutDownAt(Transform door, Draggable thing) =>
        thing.GetLowestPoint < door.Y - DOORSTEP || thing.BoardJustBelow?.Top > door.Y;
}
