namespace Framework.Custom;

/// <summary>Moves its object to a point, and then there again from the start. For example, a cloud crosses the sky.</summary>
[Saved]
public class MovementWithSpeed : Behaviour
{
    public Vector2 startValue; // where each trip begins, seen from the parent; but the first one begins wherever the object is
    public Vector2 endValue; // where each trip ends, seen from the parent
    public float speed = 1; // the average, in units a second
    public AnimationCurve? animationCurve; // null for a steady speed
    public bool playOnStart = true; // whether the object sets off at each visit, even if it was stopped before
    public bool restartOnComplete = true; // whether another trip follows each one
    public FrameworkEvent OnAnimationStarted = new();
    public FrameworkEvent OnAnimationEnded = new();
    public FrameworkEvent OnAnimationStopped = new();
    public bool isOn; // whether the object moves

    private Tween? _trip; // is used again for each trip, also after it was stopped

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
