namespace Framework.Actions;

/// <summary>Turns a held thing towards something, as a watering can tips towards a flower.</summary>
[NotSaved]
public class ModuleDraggableLookAt(float speed = 12) : Module
{
    private const float RAMP_PER_SECOND = 4;

    public bool isLookingAt;
    public float animateSpeed = speed;

    private Component? _target;
    private float _startLerp;
    private Vector3 _originalScale = Vector3.One;

    /// <summary>One frame's turn of the target towards the origin; towards the left, it is mirrored.</summary>
    /// <param name="clampRotation">The lowest and the highest elevation, in degrees.</param>
    public void LookAt(Component origin, Component target, Vector2 clampRotation)
    {
        Transform turned = target.Transform;
        if (_target == null) _target = target;
        if (!isLookingAt) _originalScale = turned.LocalScale;
        _startLerp = MathF.Min(_startLerp + Time.Delta * RAMP_PER_SECOND, 1);

        Vector2 towards = (origin.Transform.PositionXY - turned.PositionXY).Normalized();
        float sine = Maths.Clamp(towards.Y, Sine(clampRotation.X), Sine(clampRotation.Y));
        float elevation = MathF.Asin(sine) * Maths.DEGREES_PER_RADIAN;
        float side = towards.X < 0 ? -1 : 1;

        turned.LocalScale = new Vector3(side * MathF.Abs(turned.LocalScale.X), turned.LocalScale.Y, 0);
        Quaternion facing = Rotations.AboutZ(side * elevation);
        turned.Rotation = Rotations.Lerp(turned.Rotation, facing, _startLerp * animateSpeed * Time.Delta);
        isLookingAt = true;
    }

    public void StopLookAt(Vector3? resetToRotation = null)
    {
        _startLerp = 0;
        isLookingAt = false;
        if (_target == null) return;
        _target.Transform.EulerAngles = resetToRotation ?? Vector3.Zero;
        _target.Transform.LocalScale = _originalScale;
    }

    private static float Sine(float degrees) => MathF.Sin(degrees * Maths.RADIANS_PER_DEGREE);
}
