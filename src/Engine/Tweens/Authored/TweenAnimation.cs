namespace Engine;

/// <summary>A tween that is set up by fields instead of code, and plays by itself once its room has loaded.</summary>
public class TweenAnimation : Behaviour
{
    // Saved in this order.
    public bool TargetIsSelf = true;
    public GameObject? TargetObject; // what is changed when the target is not self
    public bool BelongsToTargetObject = true; // else to this one's object: killing that object's tweens ends it
    public float Delay;
    public float Duration = 1f;
    public Ease Ease = Ease.OutQuad;
    public AnimationCurve? EaseCurve = AnimationCurve.Linear();
    public LoopKind LoopKind;
    public int Loops = 1;
    public string Id = "";
    public bool IsRelative;
    public bool IsFromEnd;
    public bool IsUnscaled;
    public bool AutoKill = true;
    public bool AutoCreate = true;
    public bool IsActive = true;
    public bool IsValid = true;
    public Component? TargetComponent; // none: the target object's first that fits
    public TweenAnimationKind AnimationKind;
    public TweenTargetKind TargetKind;
    public TweenTargetKind ForcedTargetKind; // wins over TargetKind
    public bool AutoPlay = true;
    public bool UsesEndTransform;
    public float EndNumber;
    public Vector3 EndVector3;
    public Vector2 EndVector2;
    public Color EndColor = Color.White;
    public string EndText = "";
    public Rect EndRect;
    public Transform? EndTransform;
    public bool FirstFlag; // scale: uniform, to EndNumber
    public bool SecondFlag = true; // shake: fades out
    public float OptionalNumber; // punch: elasticity; shake: randomness
    public int OptionalInteger = 10; // punch and shake: vibrato
    public RotateMode RotateMode;
    public ScrambleMode ScrambleMode;
    public string OptionalText = ""; // text: the letters to scramble with
    public TweenUpdateKind UpdateKind;
    public bool IsSpeedBased;
    public bool HasStartEvent;
    public bool HasPlayEvent;
    public bool HasUpdateEvent;
    public bool HasStepCompleteEvent;
    public bool HasCompleteEvent;
    public bool HasCreatedEvent;
    public bool HasRewindEvent;
    public EngineEvent? StartEvent = new();
    public EngineEvent? PlayEvent = new();
    public EngineEvent? UpdateEvent = new();
    public EngineEvent? StepCompleteEvent = new();
    public EngineEvent? CompleteEvent = new();
    public EngineEvent? CreatedEvent = new();
    public EngineEvent? RewindEvent = new();

    private Tween? _tween;

    /// <summary>Its tween, while it has an active one.</summary>
    public Tween? Tween => _tween is { IsActive: true } ? _tween : null;

    /// <summary>The active tweens of all tween animations on this object.</summary>
    public IReadOnlyList<Tween> Tweens => [.. GetComponents<TweenAnimation>().Select(each => each.Tween).OfType<Tween>()];

    // Not at creation: another component's creation hook may still switch the automatic start off.
    protected override void Start()
    {
        if (_tween is not null || !AutoCreate) return;
        if (AutoPlay) Play();
        else Create();
    }

    protected override void WhenDestroyed() => Kill();

    /// <summary>Plays its tween, making it first if there is none.</summary>
    public void Play()
    {
        if (Tween is null) Create();
        if (Tween is not { IsPaused: true } tween) return;
        tween.Resume();
        Raise(HasPlayEvent, PlayEvent);
    }

    public void Pause() => Tween?.Pause();

    /// <summary>Puts back the start value and waits there. After completing, that needs <see cref="AutoKill"/> off.</summary>
    public void Rewind()
    {
        if (Tween is not { } tween) return;
        tween.Rewind();
        Raise(HasRewindEvent, RewindEvent);
    }

    public void Restart()
    {
        Rewind();
        Play();
    }

    public void Kill() => _tween?.Kill();

    private static void Raise(bool isWanted, EngineEvent? engineEvent)
    {
        if (isWanted) engineEvent?.Invoke();
    }

    private void Create()
    {
        if (!IsActive || !IsValid || new TweenRecipe(this).Make() is not { } tween) return;

        _tween = tween.Eased(Ease).Looping(Loops, LoopKind).SpeedBased(IsSpeedBased).Unscaled(IsUnscaled);
        if (Ease == Ease.Curve) tween.Eased(EaseCurve);
        tween.IsRelative = IsRelative;
        tween.IsFromEnd = IsFromEnd;
        tween.IsKept = !AutoKill;
        tween.Owner = BelongsToTargetObject && !TargetIsSelf ? TargetObject : GameObject;
        tween.Pause();
        if (IsFromEnd) tween.ShowStart(); // or the thing would be seen at its goal until the delay is over

        tween.Started += () => Raise(HasStartEvent, StartEvent);
        tween.Stepped += () => Raise(HasUpdateEvent, UpdateEvent);
        tween.LoopCompleted += () => Raise(HasStepCompleteEvent, StepCompleteEvent);
        tween.Completed += () => Raise(HasCompleteEvent, CompleteEvent);
        Raise(HasCreatedEvent, CreatedEvent);
    }
}
