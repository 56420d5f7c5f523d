namespace Framework.Extensions;

/// <summary>A magnet that slides under the finger and never leaves its board.</summary>
[Saved]
public class Magnets : Prop
{
    // Corners of the board.
    public Transform min = null!;
    public Transform max = null!;

    protected override void Start()
    {
        WhenHeld(GetComponent<Clickable>(), SlideTo);
        WhenReleased(GetComponent<Clickable>(), SlideTo);
    }

    private void SlideTo(Vector2 finger) => Transform.PositionXY = Vector2.Clamp(finger, min.PositionXY, max.PositionXY);
}
