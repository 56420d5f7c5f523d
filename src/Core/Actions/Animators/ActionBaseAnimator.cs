namespace Framework.Actions;

/// <summary>Steps through a list of frames: forwards on execute, backwards on revert.</summary>
public abstract partial class ActionBaseAnimator : ActionBase, ISaveCallbacks
{
    public float changeInterval = 1; // seconds between two frames
    public AnimCompleteActions endBehaviour;
    public bool rewindOnStart;
    public bool serializeStateOnSave;
    public bool stepByStep; // each call moves by one frame
    public bool random; // each step shows any frame, and the index stays
    public bool updateColliders;
    public bool dispatchEvents = true;
    public LastCommand lastCommand; // the run that is still owed, also after a load
    [Saved] protected int _currentIndex;
    public int direction = 1;
    public FrameworkEvent animationStart = new();
    public FrameworkEvent animationEnd = new();
    public FrameworkEvent animationPause = new();
    public FrameworkEvent animationChange = new();
    public FrameworkEvent animationExecute = new();
    public FrameworkEvent animationExecuteEnd = new();
    public FrameworkEvent animationRevert = new();
    public FrameworkEvent animationRevertEnd = new();

    /// <summary>A run has ended and nothing was shown since, so the next step needs no wait.</summary>
    protected bool animationCycleEnded;

    public enum AnimCompleteActions { Stop = 0, Loop = 1, PingPong = 2 }

    public enum LastCommand { None = 0, Execute = 1, Revert = 2 }

    /// <summary>The frame that is shown; -1 is before the first, and their number is after the last.</summary>
    public int currentIndex { get => _currentIndex; set => _currentIndex = value; }

    public abstract int AnimationStatesCount { get; }

    protected bool IsOnAFrame => currentIndex >= 0 && currentIndex <= LastFrame;

    private int LastFrame => AnimationStatesCount - 1;

    protected override void Start()
    {
        currentIndex = Math.Min(Math.Max(currentIndex, 0), LastFrame);
        Init();
        if (lastCommand == LastCommand.Execute) Execute();
        else if (lastCommand == LastCommand.Revert) Revert();
        else if (_isRunOwed) BeginRun();
    }

    protected override void WhenEnabled()
    {
        if (WasStarted && _isRunOwed) BeginRun();
        else Runs.GoOn();
    }

    public override void Execute()
    {
        if (!IsEnabled) return;
        if (rewindOnStart) currentIndex = -1;
        DispatchOnAnimationExecute();
        lastCommand = stepByStep ? LastCommand.None : LastCommand.Execute;
        if (Runs.IsRunning) return;
        if (endBehaviour != AnimCompleteActions.PingPong) direction = 1;
        BeginRun();
    }

    /// <summary>Plays backwards; from the first frame, it plays the whole list.</summary>
    public override void Revert()
    {
        if (!IsEnabled) return;
        if (currentIndex == 0) currentIndex = AnimationStatesCount;
        if (rewindOnStart) currentIndex = LastFrame;
        direction = -1;
        DispatchOnAnimationRevert();
        lastCommand = stepByStep ? LastCommand.None : LastCommand.Revert;
        if (!Runs.IsRunning) BeginRun();
    }

    /// <summary>Opens and closes by turns, since a finished run turns the direction round.</summary>
    public override void ExecuteRevert()
    {
        if (direction > 0) Execute();
        else if (direction < 0) Revert();
    }

    /// <summary>Puts the timing back to that of a new animator, and empties the list.</summary>
    public virtual void Reset()
    {
        rewindOnStart = false;
        stepByStep = false;
        changeInterval = 1;
    }

    public virtual void ResetAnimation(bool updateVisualState)
    {
        currentIndex = 0;
        direction = 1;
        if (IsRunning)
        {
            StopRun();
            lastCommand = LastCommand.None; // or the stopped run would start again after a load
            DispatchOnAnimationEnd();
        }
        if (updateVisualState) Display(0, 1);
        if (updateColliders) UpdateColliders();
    }

    /// <summary>Pauses a run, or begins one in the present direction.</summary>
    public virtual void Toggle()
    {
        if (!IsEnabled) return;
        if (!IsRunning)
        {
            BeginRun();
            return;
        }
        StopRun();
        DispatchOnAnimationPaused();
        lastCommand = LastCommand.None;
    }

    public virtual void SwitchDirection() => direction = -direction;

    public virtual void SetDirection(int value) => direction = value;

    public virtual void Resume()
    {
        if (!IsRunning) Toggle();
    }

    public virtual void Pause()
    {
        if (IsRunning) Toggle();
    }

    /// <summary>Finds what it draws on, and shows the current frame.</summary>
    public abstract void Init();

    /// <summary>Shows a frame at once. An index of -1 and a direction of 0 leave each as it is.</summary>
    public virtual void Display(int newIndex, int newDirection)
    {
        if (newIndex != -1) currentIndex = newIndex;
        if (newDirection != 0) direction = newDirection;
        if (IsOnAFrame) SetDisplayedItem();
        else Log.Warning($"Incorrect Sprite index given to Display for {GetType().Name} on {Name}", this);
    }

    /// <summary>Appends a frame; what is not of the list's kind is ignored.</summary>
    public abstract void PushItem(object? item);

    /// <summary>Takes the last frame off the list; none if it is empty.</summary>
    public abstract object? PopItem();

    public void UpdateColliders() => ColliderUpdates.FitDraggableOrClickable(this);

    public virtual void OnBeforeSerialize() { }

    public virtual void OnAfterDeserialize()
    {
        if (!Runs.IsRunning) return;
        if (serializeStateOnSave) Init();
        else currentIndex = direction < 0 ? 0 : LastFrame;
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    protected virtual void SetDisplayedItem()
    {
        animationCycleEnded = false;
        if (random && AnimationStatesCount > 0) ShowFrame(Chance.Range(0, AnimationStatesCount));
        else if (IsOnAFrame) ShowFrame(currentIndex);
        DispatchOnAnimationChange();
    }

    /// <param name="index">Lies inside the list.</param>
    protected abstract void ShowFrame(int index);

    protected static T? TakeLast<T>(ref T[] frames) where T : class
    {
        if (frames is not [.. var others, var last]) return null;
        frames = others;
        return last;
    }
}
