namespace Framework.Actions;

/// <summary>
/// Turns a thing in a child's hand towards something, such as a hair dryer towards a head. The turn begins slowly. The picture of the thing must
/// look to the right.
/// </summary>
/// <param name="speed">How fast the thing turns once it has got going: in a short frame, it turns by this × seconds × the angle left.</param>
[NotSaved]
public class ModuleDraggableLookAt(float speed = 12) : Module
{
    private const float SPEED_UP_SECONDS = 0.25f; // until the thing turns at its full speed

    public bool isLookingAt; // from the first call of LookAt to that of StopLookAt
    public float animateSpeed = speed;

    private Transform? _turned; // the thing that was turned last
    private float _speedShare; // of the full speed, from 0 to 1
    private Vector3 _originalScale = Vector3.One;

    /// <summary>Turns a thing for one frame. If it looks to the left, it is mirrored, so that it never stands upside down.</summary>
    /// <param name="goal">What the thing turns to.</param>
    /// <param name="limits">How far the thing may look down (x) and up (y), in degrees above the horizontal.</param>
    public void LookAt(Component goal, Component thing, Vector2 limits)
    {
        _turned = thing.Transform;
        if (!isLookingAt) _originalScale = _turned.LocalScale;
        isLookingAt = true;
        _speedShare = MathF.Min(_speedShare + Time.Delta / SPEED_UP_SECONDS, 1);

        Vector2 direction = (goal.Transform.PositionXY - _turned.PositionXY).Normalized();
        float sineOfElevation = Maths.Clamp(direction.Y, Sine(limits.X), Sine(limits.Y));
        float elevation = MathF.Asin(sineOfElevation) * Maths.DEGREES_PER_RADIAN;

        // To the left, the picture is mirrored, and so it turns the other way.
        float side = direction.X < 0 ? -1 : 1;
        _turned.LocalScale = new Vector3(side * MathF.Abs(_turned.LocalScale.X), _turned.LocalScale.Y, 0);
        Quaternion wanted = Rotations.AboutZ(side * elevation);
        _turned.Rotation = Rotations.Lerp(_turned.Rotation, wanted, _speedShare * animateSpeed * Time.Delta);
    }

    /// <summary>Turns the thing back at once.</summary>
    /// <param name="resetToRotation">Its angles in the world, or null for an upright thing.</param>
    public void StopLookAt(Vector3? resetToRotation = null)
    {
        _speedShare = 0;
        isLookingAt = false;
        if (_turned == null) return;
        _turned.EulerAngles = resetToRotation ?? Vector3.Zero;
        _turned.LocalScale = _originalScale;
    }

    private static float Sine(float degrees) => MathF.Sin(degrees * Maths.RADIANS_PER_DEGREE);
}
