namespace Framework.Actions;

/// <summary>Turns a thing in a child's hand towards something, such as a hair dryer towards a head. The turn begins slowly.</summary>
/// <param name="speed">How fast the thing turns once it has got going: the part of the remaining angle that it turns in a second.</param>
[NotSaved]
public class ModuleDraggableLookAt(float speed = 12) : Module
{
    private const float SPEED_UP_SECONDS = 0.25f; // until the thing turns at its full speed

    public bool isLookingAt;
    public float animateSpeed = speed;

    private Component? _turned; // the thing that is turned
    private float _speedShare; // of the full speed, from 0 to 1
    private Vector3 _originalScale = Vector3.One;

    /// <summary>Turns a thing for one frame. If it looks to the left, it is mirrored, so that it never stands upside down.</summary>
    /// <param name="origin">What the thing turns to.</param>
    /// <param name="target">The thing.</param>
    /// <param name="clampRotation">How far the thing may look down (x) and up (y), in degrees above the horizontal.</param>
    public void LookAt(Component origin, Component target, Vector2 clampRotation)
    {
        Transform turned = target.Transform;
        if (_turned == null) _turned = target;
        if (!isLookingAt) _originalScale = turned.LocalScale;
        _speedShare = MathF.Min(_speedShare + Time.Delta / SPEED_UP_SECONDS, 1);

        Vector2 direction = (origin.Transform.PositionXY - turned.PositionXY).Normalized();
        float sine = Maths.Clamp(direction.Y, Sine(clampRotation.X), Sine(clampRotation.Y));
        float elevation = MathF.Asin(sine) * Maths.DEGREES_PER_RADIAN;
        float side = direction.X < 0 ? -1 : 1;

        turned.LocalScale = new Vector3(side * MathF.Abs(turned.LocalScale.X), turned.LocalScale.Y, 0);
        Quaternion goal = Rotations.AboutZ(side * elevation);
        turned.Rotation = Rotations.Lerp(turned.Rotation, goal, _speedShare * animateSpeed * Time.Delta);
        isLookingAt = true;
    }

    /// <summary>Turns the thing back at once.</summary>
    /// <param name="resetToRotation">Its angles in the world, or null for an upright thing.</param>
    public void StopLookAt(Vector3? resetToRotation = null)
    {
        _speedShare = 0;
        isLookingAt = false;
        if (_turned == null) return;
        _turned.Transform.EulerAngles = resetToRotation ?? Vector3.Zero;
        _turned.Transform.LocalScale = _originalScale;
    }

    private static float Sine(float degrees) => MathF.Sin(degrees * Maths.RADIANS_PER_DEGREE);
}
