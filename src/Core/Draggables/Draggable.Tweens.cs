namespace Framework.Core;

// How a thing glides, turns and grows into place. Each new tween replaces the former one of its kind.
public sealed partial class Draggable
{
    private const float FALL_OVER_SECONDS = 0.15f;

    private static readonly AnimationCurve _defaultEase = AnimationCurve.EaseInOut();

    // These run when a finger picks the thing up or lets it go. The tweeners of the base class move it into a holder.
    private Tween? _turnTween;
    private Tween? _fullSizeTween;

    /// <summary>Makes the thing glide to a local position.</summary>
    public Tween TransformOffset(
        Vector2 offset, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        offsetTweener?.Kill();
        return offsetTweener = SetUp(Transform.TweenLocalPosition(offset.WithZ(0), duration, delay), curve, onComplete);
    }

    /// <summary>Turns the thing to a local angle, the short way.</summary>
    public Tween TransformRotate(
        float angle, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        StopRotationTweens();
        return rotateTweener = SetUp(Transform.TweenLocalRotation(angle, duration, delay), curve, onComplete);
    }

    public Tween TransformScale(
        float scale, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null) =>
        TransformScale(new Vector3(scale), duration, delay, curve, onComplete);

    /// <summary>Makes the thing grow or shrink to a scale. Its z is ignored.</summary>
    public Tween TransformScale(
        Vector3 scale, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        StopScaleTweens();
        return scaleTweener = SetUp(Transform.TweenScale(scale.WithZ(1), duration, delay), curve, onComplete);
    }

    /// <summary>
    /// Lays the thing down on what it stands on, to the side on which it last lay. It is turned upright again when a finger picks it up or
    /// a holder takes it in.
    /// </summary>
    public void FallOver()
    {
        StopRotationTweens();
        float ground = GetLowestPoint;
        float angle = Transform.LocalAngle;
        float lyingAngle = FormerSpot is { Angle: > 0 and < 180 } ? 90 : -90;

        // For a moment it lies already, to measure how much higher its pivot will be then.
        Transform.LocalAngle = lyingAngle;
        Transform.Y += ground - draggableCollider.Bounds.Min.Y;
        Transform.LocalAngle = angle;
        _turnTween = Transform.TweenLocalRotation(lyingAngle, FALL_OVER_SECONDS);
    }

    /// <summary>Stops gliding, turning and growing into a holder, and leaves the thing half way.</summary>
    public void CancelReceivingTransforms()
    {
        offsetTweener?.Kill();
        rotateTweener?.Kill();
        scaleTweener?.Kill();
    }

    /// <summary>Stops all that changes the thing's scale. Call this before you set the scale directly.</summary>
    public void StopScaleTweens()
    {
        _fullSizeTween?.Kill();
        scaleTweener?.Kill();
    }

    /// <summary>Stops all that turns the thing. Call this before you set its rotation directly.</summary>
    public void StopRotationTweens()
    {
        _turnTween?.Kill();
        rotateTweener?.Kill();
    }

    private void TurnUprightAtFullSize()
    {
        _turnTween?.Kill();
        _fullSizeTween?.Kill();
        _turnTween = Transform.TweenRotation(Vector3.Zero, resetScaleAndRotationDuration);
        _fullSizeTween = Transform.TweenScale(Vector3.One, resetScaleAndRotationDuration);
    }

    /// <summary>Ends all tweens before a save. They are not saved, and the thing would stay half turned or half grown for good.</summary>
    private void FinishOwnTweens()
    {
        _turnTween?.Kill(complete: true);
        _fullSizeTween?.Kill(complete: true);
        _glide?.Kill(complete: true);
        FinishGrowth();
    }

    private static Tween SetUp(Tween tween, AnimationCurve? curve, Action? onComplete) =>
        tween.Eased(curve ?? _defaultEase).WhenComplete(onComplete);
}
