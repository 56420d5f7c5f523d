using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>Tweens that move, scale and turn a transform. One on a single axis leaves the others to other tweens.</summary>
/// <remarks>For <c>reuse</c>, see <see cref="Tween"/>.</remarks>
public static class TransformTweens
{
    public static Tween TweenPosition(this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        Position.Tween(target, Pack(to), seconds, delay, reuse);

    public static Tween TweenLocalPosition(
        this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalPosition.Tween(target, Pack(to), seconds, delay, reuse);

    public static Tween TweenX(this Transform target, float to, float seconds, float delay = 0f) =>
        X.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenY(this Transform target, float to, float seconds, float delay = 0f) =>
        Y.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenLocalX(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalX.Tween(target, Pack(to), seconds, delay, reuse);

    public static Tween TweenLocalY(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        LocalY.Tween(target, Pack(to), seconds, delay, reuse);

    /// <summary>Hops to a local position, so high above the straight way and so many times.</summary>
    public static Tween TweenLocalJump(
        this Transform target, Vector3 to, float height, int hops, float seconds, float delay = 0f) =>
        new JumpTween(target, to, height, hops, seconds, delay).Launch();

    /// <summary>Scales all three axes to the same value.</summary>
    public static Tween TweenScale(this Transform target, float to, float seconds, float delay = 0f, Tween? reuse = null) =>
        ValueTween<Transform>.Start(target, Scale, Pack(new Vector3(to)), seconds, delay, reuse, isUniform: true);

    public static Tween TweenScale(this Transform target, Vector3 to, float seconds, float delay = 0f, Tween? reuse = null) =>
        Scale.Tween(target, Pack(to), seconds, delay, reuse);

    public static Tween TweenScaleX(this Transform target, float to, float seconds, float delay = 0f) =>
        ScaleX.Tween(target, Pack(to), seconds, delay);

    public static Tween TweenScaleY(this Transform target, float to, float seconds, float delay = 0f) =>
        ScaleY.Tween(target, Pack(to), seconds, delay);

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
