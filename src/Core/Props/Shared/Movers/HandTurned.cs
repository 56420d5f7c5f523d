namespace Framework.Custom;

/// <summary>A wheel that a finger can turn, wherever it grips the wheel.</summary>
public sealed class HandTurned : Prop
{
    private float _gripAngle; // degrees from the finger to the wheel's own direction

    protected override void Start()
    {
        Clickable? rim = GetComponent<Clickable>();
        WhenPressed(rim, finger => _gripAngle = Transform.Angle - AngleOf(finger));
        WhileHeld(rim, finger => Transform.Angle = AngleOf(finger) + _gripAngle);
    }

    /// <summary>Returns the direction from the wheel's middle to a finger, in degrees.</summary>
    private float AngleOf(Vector2 finger)
    {
        Vector2 toFinger = finger - Transform.PositionXY;
        return MathF.Atan2(toFinger.Y, toFinger.X) * Maths.DEGREES_PER_RADIAN;
    }
}
