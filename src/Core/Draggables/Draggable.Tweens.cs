namespace Framework.Core;

// Gliding, turning and growing into place. Each new tween replaces the one of its kind.
public sealed partial class Draggable
{
    private const float FALLS_OVER_IN = 0.15f; // seconds

    private static readonly AnimationCurve _defaultEase = AnimationCurve.EaseInOut();

    // Its own, from being picked up and let go.
    private Tween? _turnTween;
    private Tween? _fullSizeTween;

    /// <summary>Glides to a local position.</summary>
    public Tween TransformOffset(
        Vector2 offset, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        offsetTweener?.Kill();
        return offsetTweener = Shaped(Transform.TweenLocalPosition(offset.WithZ(0), duration, delay), curve, onComplete);
    }

    /// <summary>Turns to a local angle, the short way.</summary>
    public Tween TransformRotate(
        float angle, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        StopRotationTweens();
        return rotateTweener = Shaped(Transform.TweenLocalRotation(angle, duration, delay), curve, onComplete);
    }

    public Tween TransformScale(
        float scale, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null) =>
        TransformScale(new Vector3(scale), duration, delay, curve, onComplete);

    /// <summary>The z of the scale becomes 1, whatever is given.</summary>
    public Tween TransformScale(
        Vector3 scale, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        StopScaleTweens();
        return scaleTweener = Shaped(Transform.TweenScale(scale.WithZ(1), duration, delay), curve, onComplete);
    }

    /// <summary>
    /// It lies down on what it stands on, to the side on which it last lay. Whoever picks it up, or takes it in, turns it upright.
    /// </summary>
    public void FallOver()
    {
        StopRotationTweens();
        float ground = GetLowestPoint;
        float angle = Transform.LocalAngle;
        float lying = _liftedFrom is { Angle: > 0 and < 180 } ? 90 : -90;
        Transform.LocalAngle = lying;
        Transform.Y += ground - draggableCollider.Bounds.Min.Y;
        Transform.LocalAngle = angle;
        _turnTween = Transform.TweenLocalRotation(lying, FALLS_OVER_IN);
    }

    /// <summary>Stops the three above where they are.</summary>
    public void CancelReceivingTransforms()
    {
        offsetTweener?.Kill();
        rotateTweener?.Kill();
        scaleTweener?.Kill();
    }

    /// <summary>For whoever sets its scale directly: nothing that runs will undo that.</summary>
    public void StopScaleTweens()
    {
        _fullSizeTween?.Kill();
        scaleTweener?.Kill();
    }

    /// <summary>For whoever sets its rotation directly: nothing that runs will undo that.</summary>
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

    // Tweens are not saved: it would stay half turned or half grown for good.
    private void FinishOwnTweens()
    {
        _turnTween?.Kill(complete: true);
        _fullSizeTween?.Kill(complete: true);
        _glide?.Kill(complete: true);
        FinishGrowth();
    }

    private static Tween Shaped(Tween tween, AnimationCurve? curve, Action? onComplete) =>
        tween.Eased(curve ?? _defaultEase).WhenComplete(onComplete);
}
