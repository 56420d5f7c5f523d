namespace Framework.Actions;

/// <summary>
/// Turns a thing in a child's hand towards something, such as a hair dryer towards a head. The turn begins slowly. The picture of the thing
/// must look to the right.
/// </summary>
/// <param name="speed">Once the thing has got going, it turns each second by this many times the angle that is left.</param>
[NotSaved]
public class ModuleDraggableLookAt(float speed = 12) : Module
{
    private const float SPEED_UP_SECONDS = 0.25f; // until the thing turns at its full speed

    public bool isLookingAt; // from the first call of LookAt until StopLookAt is called
    public float animateSpeed = speed;

    private Transform? _turned; // the thing that was turned last
    private float _speedShare; // of the full speed, from 0 to 1
    private Vector3 _originalScale = Vector3.One; // of that thing, before it was mirrored

    /// <summary>Turns a thing for one frame. If it looks to the left, it is mirrored, so that it never stands upside down.</summary>
    /// <param name="goal">What the thing turns to.</param>
    /// <param name="limits">The lowest (x) and the highest (y) angle at which the thing may look, in degrees above the horizontal.</param>
    public void LookAt(Component goal, Component thing, Vector2 limits)
    {
        _turned = thing.Transform;
        if (!isLookingAt) _originalScale = _turned.LocalScale;
        isLookingAt = true;
        _speedShare = MathF.Min(_speedShare + Time.Delta / SPEED_UP_SECONDS, 1);

        Vector2 direction = (goal.Transform.PositionXY - _turned.PositionXY).Normalized();
        float elevation = ElevationOf(direction, lowest: limits.X, highest: limits.Y);

        // To the left, the picture is mirrored, and so it turns the other way.
        float side = direction.X < 0 ? -1 : 1;
        _turned.LocalScale = new Vector3(side * MathF.Abs(_turned.LocalScale.X), _turned.LocalScale.Y, 0);
        Quaternion wanted = Rotations.AboutZ(side * elevation);
        _turned.Rotation = Rotations.Lerp(_turned.Rotation, wanted, _speedShare * animateSpeed * Time.Delta);
    }

    /// <summary>Makes the thing look straight ahead again at once, as large as it was before.</summary>
    /// <param name="resetToRotation">The new angles of the thing in the world. By default, it is upright.</param>
    public void StopLookAt(Vector3? resetToRotation = null)
    {
        _speedShare = 0;
        isLookingAt = false;
        if (_turned == null) return;
        _turned.EulerAngles = resetToRotation ?? Vector3.Zero;
        _turned.LocalScale = _originalScale;
    }

    /// <summary>Returns how many degrees a direction is above the horizontal, within limits.</summary>
    /// <param name="direction">Has the length 1, so that its y is the sine of the angle.</param>
    private static float ElevationOf(Vector2 direction, float lowest, float highest)
    {
        float sine = Maths.Clamp(direction.Y, Sine(lowest), Sine(highest));
        return MathF.Asin(sine) * Maths.DEGREES_PER_RADIAN;
    }

    private static float Sine(float degrees) => MathF.Sin(degrees * Maths.RADIANS_PER_DEGREE);
}
