namespace Framework.Custom;

/// <summary>A cloud or a toy train that travels to a local point at its own speed, and starts over.</summary>
[Saved]
public class MovementWithSpeed : Behaviour
{
    // The first trip begins wherever it is.
    public Vector2 startValue;
    public Vector2 endValue;
    public float speed = 1; // units a second
    public AnimationCurve? animationCurve;
    public bool playOnStart = true;
    public bool restartOnComplete = true;
    public FrameworkEvent OnAnimationStarted = new();
    public FrameworkEvent OnAnimationEnded = new();
    public FrameworkEvent OnAnimationStopped = new();
    public bool isOn;

    private Tween? _trip;

    private Action WhenArrived => field ??= OnComplete;

    protected override void Start()
    {
        if (playOnStart || isOn) PlayTween();
    }

    public void PlayTween()
    {
        _trip?.Kill(); // or a second tap would start a trip that nothing can stop
        _trip = Transform.TweenLocalPosition(endValue.WithZ(0), speed, reuse: _trip).SpeedBased().Eased(animationCurve)
            .WhenComplete(WhenArrived);
        isOn = true;
        OnAnimationStarted?.Invoke();
    }

    public void StopTween()
    {
        _trip?.Kill();
        isOn = false;
        OnAnimationStopped?.Invoke();
    }

    public void OnComplete()
    {
        OnAnimationEnded?.Invoke();
        isOn = restartOnComplete;
        if (!restartOnComplete) return;
        Transform.LocalPosition = startValue.WithZ(0);
        PlayTween();
    }
}
