namespace Framework.Custom;

/// <summary>
/// Moves its object to a point at a steady speed, and then again from the start, such as a cloud that crosses the sky.
/// </summary>
[Saved]
public class MovementWithSpeed : Behaviour
{
    // Both positions are seen from the parent. The first trip begins wherever the object is.
    public Vector2 startValue;
    public Vector2 endValue;
    public float speed = 1; // units a second
    public AnimationCurve? animationCurve;
    public bool playOnStart = true;
    public bool restartOnComplete = true;
    public FrameworkEvent OnAnimationStarted = new();
    public FrameworkEvent OnAnimationEnded = new();
    public FrameworkEvent OnAnimationStopped = new();
    public bool isOn; // whether the object moves

    private Tween? _trip;

    private Action WhenArrived => field ??= OnComplete; // kept, because a new delegate for each trip would allocate memory

    protected override void Start()
    {
        if (playOnStart || isOn) PlayTween();
    }

    /// <summary>Sets off for the end from wherever the object is.</summary>
    public void PlayTween()
    {
        _trip?.Kill(); // otherwise, the object could be on two trips at once, and only one of them could be stopped
        _trip = Transform.TweenLocalPosition(endValue.WithZ(0), speed, reuse: _trip).SpeedBased().Eased(animationCurve)
            .WhenComplete(WhenArrived);
        isOn = true;
        OnAnimationStarted?.Invoke();
    }

    /// <summary>Stops the object where it is.</summary>
    public void StopTween()
    {
        _trip?.Kill();
        isOn = false;
        OnAnimationStopped?.Invoke();
    }

    /// <summary>Ends a trip, and begins the next one if there is to be one.</summary>
    public void OnComplete()
    {
        OnAnimationEnded?.Invoke();
        isOn = restartOnComplete;
        if (!restartOnComplete) return;
        Transform.LocalPosition = startValue.WithZ(0);
        PlayTween();
    }
}
