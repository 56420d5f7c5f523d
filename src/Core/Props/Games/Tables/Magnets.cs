namespace Framework.Extensions;

/// <summary>A magnet on a board. It follows the finger, but never leaves the board.</summary>
[Saved]
public class Magnets : Prop
{
    public Transform min = null!; // the lower left corner of the board
    public Transform max = null!; // the upper right corner of the board

    protected override void Start()
    {
        WhileHeld(GetComponent<Clickable>(), SlideTo);
        WhenReleased(GetComponent<Clickable>(), SlideTo);
    }

    private void SlideTo(Vector2 finger) => Transform.PositionXY = Vector2.Clamp(finger, min.PositionXY, max.PositionXY);
}
