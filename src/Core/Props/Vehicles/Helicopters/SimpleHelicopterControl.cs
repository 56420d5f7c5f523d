namespace Framework.Custom;

/// <summary>A helicopter that takes off, flies one round after another, and lands when it is asked to.</summary>
[Saved]
public sealed class SimpleHelicopterControl : Prop
{
    public Transform helicopter = null!;
    public AudioSource helicopterAudioSource = null!; // the engine
    public MoveAnimation takeOffAnimation = new();
    public MoveAnimation landAnimation = new();
    public MoveAnimation[] flyAnimations = [];
    public FrameworkEvent onEngineStart = new();
    public FrameworkEvent onEngineStop = new();
    public FrameworkEvent onTakeOff = new();
    public FrameworkEvent onLand = new();
    public FrameworkEvent onReset = new();

    // What it is to do next, and what it does.
    private FlyghtStates flyghtStates;
    private FlyghtStates lastFlyghtState;
    private MoveAnimation currentMoveAnimation = new();
    private SortingGroup sortingGroup = null!;
    private bool isAnimationOn;
    private Routine? _volume;

    public enum FlyghtStates { NONE = 0, TAKEOFF = 1, LAND = 2, FLYGHTS = 3 }

    protected override void Start()
    {
        sortingGroup = helicopter.GetRequiredComponent<SortingGroup>();
        WhenLoaded(ResetHelicopter);
        BeforeSave(() => { if (isAnimationOn) ResetHelicopter(); }); // or its passengers would be saved out of sight
    }

    public void TurnOnEngine()
    {
        helicopterAudioSource.Play();
        onEngineStart.Invoke();
    }

    public void TurnOffEngine()
    {
        onEngineStop.Invoke();
        helicopterAudioSource.Stop();
    }

    /// <summary>Only from its pad: one that flies would jump back there.</summary>
    public void TakeOff()
    {
        if (flyghtStates != FlyghtStates.NONE) return;
        flyghtStates = FlyghtStates.TAKEOFF;
        TurnOnEngine();
        ExecuteAnimation();
    }

    /// <summary>It lands as soon as its present round is over.</summary>
    public void Land()
    {
        flyghtStates = FlyghtStates.LAND;
        if (!isAnimationOn) ExecuteAnimation();
    }

    private void ResetHelicopter()
    {
        onReset.Invoke();
        StopRoutine(_volume);
        helicopter.KillTweens();
        helicopter.LocalPosition = takeOffAnimation.StartPosition.WithZ(0);
        helicopter.LocalScale = new Vector3(1, 1, 0);
        SortAs(takeOffAnimation);
        isAnimationOn = false;
        flyghtStates = FlyghtStates.NONE;
    }

    private void SortAs(MoveAnimation step)
    {
        sortingGroup.SortingLayerId = step.sortingLayer;
        sortingGroup.SortingOrder = step.sortingOrder;
    }

    private void ExecuteAnimation()
    {
        switch (flyghtStates)
        {
            case FlyghtStates.TAKEOFF:
                onTakeOff.Invoke();
                DoAnimation(takeOffAnimation);
                break;
            case FlyghtStates.FLYGHTS: DoAnimation(flyAnimations[Chance.Range(0, flyAnimations.Length)]); break;
            case FlyghtStates.LAND: DoAnimation(landAnimation); break;
        }
    }

    private void DoAnimation(MoveAnimation step)
    {
        isAnimationOn = true;
        lastFlyghtState = flyghtStates;
        currentMoveAnimation = step;
        helicopter.KillTweens();
        SortAs(step);
        helicopter.LocalPosition = step.StartPosition.WithZ(0);
        helicopter.LocalScale = step.StartScale.WithZ(0);
        helicopter.TweenLocalPosition(step.EndPosition.WithZ(0), step.MovementTime, step.StartMoveDelay).Eased(step.TransformEase)
            .WhenComplete(ExecuteNextanimation);
        helicopter.TweenScale(step.EndScale.WithZ(0), step.ScaleTime).Eased(step.ScaleEase);
        Restart(ref _volume, IE_FollowVolume());
    }

    private IEnumerator IE_FollowVolume()
    {
        MoveAnimation step = currentMoveAnimation;
        yield return Wait.Seconds(step.StartMoveDelay);
        if (step.soundCurve is { } volume)
            yield return Progress.Over(step.MovementTime, way => helicopterAudioSource.Volume = volume.Evaluate(way));
    }

    private void ExecuteNextanimation()
    {
        isAnimationOn = false;
        if (lastFlyghtState == FlyghtStates.TAKEOFF && flyghtStates == FlyghtStates.TAKEOFF)
        {
            flyghtStates = FlyghtStates.FLYGHTS;
        }
        else if (lastFlyghtState == FlyghtStates.LAND && flyghtStates == FlyghtStates.LAND)
        {
            onLand.Invoke();
            flyghtStates = FlyghtStates.NONE;
        }
        ExecuteAnimation();
    }
}
