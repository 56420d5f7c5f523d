namespace Framework.Extensions;

/// <summary>A magnet that slides under the finger and never leaves its board.</summary>
[Saved]
public class Magnets : Prop
{
    public Transform min = null!, max = null!; // corners of the board

    protected override void Start()
    {
        WhenHeld(GetComponent<Clickable>(), SlideTo);
        WhenReleased(GetComponent<Clickable>(), SlideTo);
    }

    private void SlideTo(Vector2 finger) => Transform.PositionXY = Vector2.Clamp(finger, min.PositionXY, max.PositionXY);
}
