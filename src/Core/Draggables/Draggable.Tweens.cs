namespace Framework.Core;

// How a thing glides, turns and grows into place. There are two sets of tweens:
// - Those of the base class (offsetTweener, rotateTweener, scaleTweener) move the thing into a holder, and stop half way if it leaves that.
// - Those below turn and scale the thing while a finger picks it up or lets it go, and are finished before a save.
// StopRotationTweens and StopScaleTweens stop the tweens of both sets.
public sealed partial class Draggable
{
    private const float FALL_OVER_SECONDS = 0.15f;

    private static readonly AnimationCurve _defaultEase = AnimationCurve.EaseInOut();

    private Tween? _turnTween;
    private Tween? _fullSizeTween;

    /// <summary>Makes the thing glide to a local position.</summary>
    /// <param name="duration">Seconds. So is the delay.</param>
    /// <param name="curve">By default the movement begins and ends slowly.</param>
    public Tween TransformOffset(
        Vector2 offset, float duration, float delay = 0, AnimationCurve? curve = null, Action? onComplete = null)
    {
        offsetTweener?.Kill();
        return offsetTweener = SetUp(Transform.TweenLocalPosition(offset.WithZ(0), duration, delay), curve, onComplete);
    }

    /// <summary>Turns the thing to a local angle in degrees, the short way.</summary>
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
    /// Lays the thing down on what it stands on. It falls to the side on which it lay before a finger lifted it, and by default to the
    /// right. It is turned upright again when a finger picks it up or a holder takes it in.
    /// </summary>
    public void FallOver()
    {
        StopRotationTweens();
        float groundY = FootY;
        float angle = Transform.LocalAngle;
        bool layOnLeftSide = FormerSpot is { Angle: > 0 and < 180 }; // angles run counterclockwise
        float lyingAngle = layOnLeftSide ? 90 : -90;

        // Lay the thing down for a moment, to lift its pivot to the height that suits a lying thing. It keeps that height while it falls
        // over.
        Transform.LocalAngle = lyingAngle;
        Transform.Y += groundY - draggableCollider.Bounds.Min.Y;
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

    /// <summary>
    /// Ends the tweens that run while a finger picks the thing up or lets it go, before a save. They are not saved, and the thing would
    /// stay half turned or half grown for good.
    /// </summary>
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
