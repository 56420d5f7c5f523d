namespace Framework.Extensions;

/// <summary>A magnet that slides under the finger and never leaves its board.</summary>
[Saved]
public class Magnets : Behaviour
{
    public Transform min = null!, max = null!; // corners of the board

    private Clickable? _clickable;

    protected override void Start()
    {
        _clickable = GetComponent<Clickable>()!;
        _clickable.onPointerHold += Clickable_OnPointerHold;
        _clickable.onPointerUp += Clickable_OnPointerUp;
    }

    protected override void WhenDestroyed()
    {
        _clickable?.onPointerHold -= Clickable_OnPointerHold;
        _clickable?.onPointerUp -= Clickable_OnPointerUp;
    }

    private void Clickable_OnPointerHold(HoldInputData inputData) => SlideTo(inputData.worldPosition);

    private void Clickable_OnPointerUp(UpInputData inputData) => SlideTo(inputData.worldPosition);

    private void SlideTo(Vector2 finger) => Transform.PositionXY = Vector2.Clamp(finger, min.PositionXY, max.PositionXY);
}
