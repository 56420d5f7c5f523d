using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>
/// Starts tweens that move, scale and turn a transform. Each runs from the present value to the given one, after a delay in seconds.
/// A tween of a single axis, such as <see cref="TweenX"/>, leaves the other axes free for other tweens.
/// </summary>
/// <remarks><c>reuse</c> is an earlier tween, which is used again if possible to save memory: see <see cref="Tween"/>.</remarks>
public static class TransformTweens
{
    // The properties to change, such as Position, and ToVector4 come from AnimatedProperties.

    public static Tween TweenPosition(this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        Position.StartTween(target, ToVector4(to), seconds, delay, reuse);

    public static Tween TweenLocalPosition(
        this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalPosition.StartTween(target, ToVector4(to), seconds, delay, reuse);

    public static Tween TweenX(this Transform target, float to, float seconds, float delay = 0f) =>
        X.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenY(this Transform target, float to, float seconds, float delay = 0f) =>
        Y.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenLocalX(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalX.StartTween(target, ToVector4(to), seconds, delay, reuse);

    public static Tween TweenLocalY(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalY.StartTween(target, ToVector4(to), seconds, delay, reuse);

    /// <summary>Hops to a local position.</summary>
    /// <param name="height">The height of each hop above the straight line to that position, in units.</param>
    public static Tween TweenLocalJump(
        this Transform target, Vector3 to, float height, int hops, float seconds, float delay = 0f) =>
        new JumpTween(target, to, height, hops, seconds, delay).Launch();

    /// <summary>Scales all three axes to the same value.</summary>
    public static Tween TweenScale(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        ValueTween<Transform>.Start(target, Scale, ToVector4(new Vector3(to)), seconds, delay, reuse, isUniform: true);

    public static Tween TweenScale(this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        Scale.StartTween(target, ToVector4(to), seconds, delay, reuse);

    public static Tween TweenScaleX(this Transform target, float to, float seconds, float delay = 0f) =>
        ScaleX.StartTween(target, ToVector4(to), seconds, delay);

    public static Tween TweenScaleY(this Transform target, float to, float seconds, float delay = 0f) =>
        ScaleY.StartTween(target, ToVector4(to), seconds, delay);

    /// <summary>Turns to world Euler angles, in degrees.</summary>
    public static Tween TweenRotation(
        this Transform target, Vector3 to, float seconds, float delay = 0f, RotateMode mode = RotateMode.Shortest,
        Tween? reuse = null) =>
        RotationTween.Start(target, to, isLocal: false, mode, seconds, delay, reuse);

    /// <summary>Turns to a world angle about z, in degrees.</summary>
    public static Tween TweenRotation(
        this Transform target, float to, float seconds, float delay = 0f, RotateMode mode = RotateMode.Shortest,
        Tween? reuse = null) =>
        target.TweenRotation(new Vector3(0f, 0f, to), seconds, delay, mode, reuse);

    /// <summary>Turns to local Euler angles, in degrees.</summary>
    public static Tween TweenLocalRotation(
        this Transform target, Vector3 to, float seconds, float delay = 0f, RotateMode mode = RotateMode.Shortest,
        Tween? reuse = null) =>
        RotationTween.Start(target, to, isLocal: true, mode, seconds, delay, reuse);

    /// <summary>Turns to a local angle about z, in degrees.</summary>
    public static Tween TweenLocalRotation(
        this Transform target, float to, float seconds, float delay = 0f, RotateMode mode = RotateMode.Shortest,
        Tween? reuse = null) =>
        target.TweenLocalRotation(new Vector3(0f, 0f, to), seconds, delay, mode, reuse);
}
