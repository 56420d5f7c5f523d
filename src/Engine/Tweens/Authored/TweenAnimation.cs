namespace Engine;

/// <summary>
/// A component with a tween that is described by fields instead of code, such as a logo that fades in on the splash screen. It plays by
/// itself when its object starts. <see cref="TweenRecipe"/> makes the tween.
/// </summary>
public class TweenAnimation : Behaviour
{
    // All public fields are saved, in this order. Five of them, which are named Target… or ForcedTarget…, choose the component that
    // changes: see TweenRecipe.FindCandidates.

    public bool TargetIsSelf = true; // whether the tween changes this object
    public GameObject? TargetObject; // what the tween changes if TargetIsSelf is off
    public bool BelongsToTargetObject = true; // whether killing the tweens of TargetObject ends this one; if off, those of this object
    public float Delay; // seconds
    public float Duration = 1f; // seconds, or the speed if IsSpeedBased is on
    public Ease Ease = Ease.OutQuad;
    public AnimationCurve? EaseCurve = AnimationCurve.Linear(); // used if Ease is Curve
    public LoopKind LoopKind;
    public int Loops = 1; // below 0: endless
    public string Id = ""; // only the save format asks for it
    public bool IsRelative; // whether the end value is added to the start value
    public bool IsFromEnd; // whether the tween runs from the end value to the present one
    public bool IsUnscaled; // whether the tween ignores the time scale
    public bool AutoKill = true; // if off, the tween can be rewound and played again after its end
    public bool AutoCreate = true; // whether the tween is made when the object starts, and not only by Play
    public bool IsActive = true; // if off, no tween is ever made
    public bool IsValid = true; // means the same as IsActive; saves have both
    public Component? TargetComponent; // null: the first component of the target that AnimationKind can change

    // What changes. TweenAnimationKind tells which of the end values below counts for which kind.
    public TweenAnimationKind AnimationKind;
    public TweenTargetKind TargetKind; // which component of the target changes
    public TweenTargetKind ForcedTargetKind; // takes the place of TargetKind, unless it is Any
    public bool AutoPlay = true; // if off, the tween waits for Play
    public bool UsesEndTransform; // whether a move goes to EndTransform instead of EndVector3
    public float EndNumber;
    public Vector3 EndVector3;
    public Vector2 EndVector2;
    public Color EndColor = Color.White;
    public string EndText = "";
    public Rect EndRect;
    public Transform? EndTransform;

    // Options whose meaning depends on AnimationKind. The other kinds ignore them.
    public bool FirstFlag; // scale: whether all axes go to EndNumber, instead of to EndVector3
    public bool SecondFlag = true; // shake: whether it becomes weaker towards its end
    public float OptionalNumber; // punch: elasticity, from 0 to 1; shake: randomness in degrees
    public int OptionalInteger = 10; // punch and shake: strokes a second
    public RotateMode RotateMode;
    public ScrambleMode ScrambleMode;
    public string OptionalText = ""; // text: the letters that flicker if ScrambleMode is Custom
    public TweenUpdateKind UpdateKind; // only the save format asks for it
    public bool IsSpeedBased; // whether Duration is a speed: units or degrees a second

    // An event is raised only if its flag is on.
    public bool HasStartEvent;
    public bool HasPlayEvent;
    public bool HasUpdateEvent;
    public bool HasStepCompleteEvent;
    public bool HasCompleteEvent;
    public bool HasCreatedEvent;
    public bool HasRewindEvent;
    public EngineEvent? StartEvent = new(); // the delay is over
    public EngineEvent? PlayEvent = new(); // Play was called, here or by the automatic start
    public EngineEvent? UpdateEvent = new(); // a new value was written, in each frame
    public EngineEvent? StepCompleteEvent = new(); // a loop has ended
    public EngineEvent? CompleteEvent = new(); // the last loop has ended
    public EngineEvent? CreatedEvent = new();
    public EngineEvent? RewindEvent = new();

    private Tween? _tween; // the last one that was made, even if it has ended

    /// <summary>The tween that this component has made, or null if there is none or it has ended.</summary>
    public Tween? Tween => _tween is { IsActive: true } ? _tween : null;

    /// <summary>The active tweens of all components of this type on the same object.</summary>
    public IReadOnlyList<Tween> Tweens => [.. GetComponents<TweenAnimation>().Select(each => each.Tween).OfType<Tween>()];

    // This happens at the start and not at creation, because other components may switch AutoPlay off when they are created.
    protected override void Start()
    {
        bool wasMadeBefore = _tween is not null; // by an earlier call of Play
        if (wasMadeBefore || !AutoCreate) return;
        if (AutoPlay) Play();
        else Create();
    }

    protected override void WhenDestroyed() => Kill();

    /// <summary>Plays the tween, or plays it on if it is paused. Makes it first if there is none.</summary>
    public void Play()
    {
        if (Tween is null) Create(); // which leaves it paused
        if (Tween is not { IsPaused: true } tween) return;
        tween.Resume();
        Raise(HasPlayEvent, PlayEvent);
    }

    public void Pause() => Tween?.Pause();

    /// <summary>
    /// Shows the start value again and pauses. This does nothing after the tween has completed, unless <see cref="AutoKill"/> is off.
    /// </summary>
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

    /// <summary>Makes the tween, which waits for <see cref="Play"/>.</summary>
    private void Create()
    {
        if (!IsActive || !IsValid) return;
        Tween? tween = new TweenRecipe(this).Make();
        if (tween is null) return;

        _tween = tween;
        SetOptions(tween);
        tween.Pause();
        if (IsFromEnd) tween.ShowStart(); // otherwise the thing would be seen at its goal until the delay is over
        PassOnEvents(tween);
        Raise(HasCreatedEvent, CreatedEvent);
    }

    private void SetOptions(Tween tween)
    {
        tween.Eased(Ease).Looping(Loops, LoopKind).SpeedBased(IsSpeedBased).Unscaled(IsUnscaled);
        if (Ease == Ease.Curve) tween.Eased(EaseCurve);
        tween.IsRelative = IsRelative;
        tween.IsFromEnd = IsFromEnd;
        tween.IsKept = !AutoKill;
        tween.Owner = BelongsToTargetObject && !TargetIsSelf ? TargetObject : GameObject;
    }

    private void PassOnEvents(Tween tween)
    {
        tween.Started += () => Raise(HasStartEvent, StartEvent);
        tween.Stepped += () => Raise(HasUpdateEvent, UpdateEvent);
        tween.LoopCompleted += () => Raise(HasStepCompleteEvent, StepCompleteEvent);
        tween.Completed += () => Raise(HasCompleteEvent, CompleteEvent);
    }
}
