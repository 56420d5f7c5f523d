namespace Framework.Custom;

/// <summary>A wheel that a finger takes round with it, from wherever it has grabbed its rim.</summary>
public sealed class HandTurned : Prop
{
    private float _ahead; // degrees by which the wheel is turned further than the finger

    protected override void Start()
    {
        Clickable? rim = GetComponent<Clickable>();
        WhenPressed(rim, finger => _ahead = Transform.Angle - AngleOf(finger));
        WhenHeld(rim, finger => Transform.Angle = AngleOf(finger) + _ahead);
    }

    private float AngleOf(Vector2 finger)
    {
        Vector2 arm = finger - Transform.PositionXY;
        return MathF.Atan2(arm.Y, arm.X) * Maths.DEGREES_PER_RADIAN;
    }
}
