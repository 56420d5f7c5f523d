namespace Framework.Core;

/// <summary>A door behind which the camera starts at a given place: in front of the house that the child came out of.</summary>
[Saved]
public class RoomNavigatorWithPosition : RoomNavigator
{
    public float startLocationXPosition; // in the world of the next room

    public override void Navigate()
    {
        overrideRoomStartLocation = true;
        if (goToRoom != null) startLocation = goToRoom.StartAt(startLocationXPosition);
        base.Navigate();
    }
}
