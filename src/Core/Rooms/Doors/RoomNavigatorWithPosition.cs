namespace Framework.Core;

/// <summary>A door behind which the camera starts at a given place: in front of the house that the child came out of.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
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
}
