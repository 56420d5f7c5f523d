namespace Framework.Actions;

/// <summary>
/// Shows a list of frames one after another, like a flip book: forwards when executed, and backwards when reverted. Subclasses say what a
/// frame is.
/// </summary>
/// <remarks>
/// The first command begins a run, or if the animator is hidden, the run begins as soon as it is shown. While the run goes on, another
/// <see cref="Execute"/> or <see cref="Revert"/> doesn't turn it round, but decides what follows. Either may also move
/// <see cref="currentIndex"/>, and the run then goes on from there.
/// <para>
/// <see cref="currentIndex"/>, <see cref="direction"/> and <see cref="lastCommand"/> are saved, so that a run goes on after a load.
/// </para>
/// </remarks>
public abstract partial class ActionBaseAnimator : ActionBase, ISaveCallbacks
{
    public float changeInterval = 1; // seconds between two frames
    public AnimCompleteActions endBehaviour;
    public bool rewindOnStart; // an execute begins before the first frame, and a revert on the last one, as if that were shown already
    public bool serializeStateOnSave; // only OnAfterDeserialize reads this
    public bool stepByStep; // each execute and each revert moves by one frame only
    public bool random; // each step shows any frame, and currentIndex stays, so that a run doesn't end by itself
    public bool updateColliders; // fit the area in which the thing is touched to its new picture
    public bool dispatchEvents = true;
    public LastCommand lastCommand; // the last command, until a run ends or is stopped. After a load, it is given again.
    [Saved] protected int _currentIndex;
    public int direction = 1; // of the next run: 1 is forwards, -1 backwards

    // The same events as OnAnimationStart and so on, for content.
    public FrameworkEvent animationStart = new();
    public FrameworkEvent animationEnd = new();
    public FrameworkEvent animationPause = new();
    public FrameworkEvent animationChange = new();
    public FrameworkEvent animationExecute = new();
    public FrameworkEvent animationExecuteEnd = new();
    public FrameworkEvent animationRevert = new();
    public FrameworkEvent animationRevertEnd = new();

    /// <summary>Whether a run has ended and no frame was shown since. The next run then shows its first frame without a wait.</summary>
    protected bool animationCycleEnded;

    /// <summary>What an animator does at the end of the list: stop, begin again, or play back. The numbers are saved.</summary>
    public enum AnimCompleteActions { Stop = 0, Loop = 1, PingPong = 2 }

    /// <summary>The numbers are saved.</summary>
    public enum LastCommand { None = 0, Execute = 1, Revert = 2 }

    /// <summary>
    /// The index of the frame that is shown. Between runs, it may also be -1, before the first frame, or the number of frames, behind the
    /// last.
    /// </summary>
    public int currentIndex { get => _currentIndex; set => _currentIndex = value; }

    /// <summary>The number of frames.</summary>
    public abstract int AnimationStatesCount { get; }

    protected bool IsOnAFrame => currentIndex >= 0 && currentIndex <= LastFrame;

    private int LastFrame => AnimationStatesCount - 1;

    protected override void Start()
    {
        currentIndex = Math.Min(Math.Max(currentIndex, 0), LastFrame); // -1 if there are no frames, which Math.Clamp would refuse
        Init();
        if (lastCommand == LastCommand.Execute) Execute();
        else if (lastCommand == LastCommand.Revert) Revert();
        else if (_isRunOwed) BeginRun();
    }

    protected override void WhenEnabled()
    {
        if (WasStarted && _isRunOwed) BeginRun();
        else Runs.WaitForNextStep();
    }

    /// <summary>Plays forwards, unless the animator is playing already.</summary>
    public override void Execute()
    {
        if (!IsEnabled) return;
        if (rewindOnStart) currentIndex = BEFORE_FIRST;
        DispatchOnAnimationExecute();
        lastCommand = stepByStep ? LastCommand.None : LastCommand.Execute;
        if (Runs.IsRunning) return;
        if (endBehaviour != AnimCompleteActions.PingPong) direction = 1; // a PingPong goes on the way that it was going
        BeginRun();
    }

    /// <summary>Plays backwards, unless the animator is playing already. On the first frame, this plays the whole list.</summary>
    public override void Revert()
    {
        if (!IsEnabled) return;
        if (rewindOnStart) currentIndex = LastFrame;
        else if (currentIndex == 0) currentIndex = AnimationStatesCount; // behind the last frame
        direction = -1;
        DispatchOnAnimationRevert();
        lastCommand = stepByStep ? LastCommand.None : LastCommand.Revert;
        if (!Runs.IsRunning) BeginRun();
    }

    /// <summary>
    /// Plays in the present direction. A run that ends and stops turns the direction round, so a cupboard opens and closes by turns.
    /// </summary>
    public override void ExecuteRevert()
    {
        if (direction > 0) Execute();
        else if (direction < 0) Revert();
    }

    /// <summary>Sets the timing to that of a new animator. Subclasses also empty the list of frames.</summary>
    public virtual void Reset()
    {
        rewindOnStart = false;
        stepByStep = false;
        changeInterval = 1;
    }

    /// <summary>Stops, and goes back to the first frame.</summary>
    /// <param name="updateVisualState">Whether that frame is shown now.</param>
    public virtual void ResetAnimation(bool updateVisualState)
    {
        currentIndex = 0;
        direction = 1;
        if (IsRunning)
        {
            StopRun();
            lastCommand = LastCommand.None; // otherwise the stopped run would start again after a load
            DispatchOnAnimationEnd();
        }
        if (updateVisualState) Display(0, newDirection: 1);
        if (updateColliders) UpdateColliders();
    }

    /// <summary>Pauses the present run. If there is none, begins one in the present direction.</summary>
    public virtual void Toggle()
    {
        if (!IsEnabled) return;
        if (IsRunning)
        {
            StopRun();
            DispatchOnAnimationPaused();
            lastCommand = LastCommand.None;
        }
        else
        {
            BeginRun(); // without a lastCommand, so this run isn't resumed after a load
        }
    }

    public virtual void SwitchDirection() => direction = -direction;

    public virtual void SetDirection(int value) => direction = value;

    /// <summary>Plays in the present direction, unless the animator is playing already.</summary>
    public virtual void Resume()
    {
        if (!IsRunning) Toggle();
    }

    /// <summary>Pauses the present run, if there is one.</summary>
    public virtual void Pause()
    {
        if (IsRunning) Toggle();
    }

    /// <summary>Finds what the frames are drawn on, and shows the current frame.</summary>
    public abstract void Init();

    /// <summary>Shows a frame at once.</summary>
    /// <param name="newIndex">The frame, or -1 for the current one.</param>
    /// <param name="newDirection">The direction of the next run, or 0 to leave it as it is.</param>
    public virtual void Display(int newIndex, int newDirection)
    {
        if (newIndex != -1) currentIndex = newIndex;
        if (newDirection != 0) direction = newDirection;
        if (IsOnAFrame) SetDisplayedItem();
        else Log.Warning($"Incorrect Sprite index given to Display for {GetType().Name} on {Name}", this);
    }

    /// <summary>Adds a frame at the end of the list.</summary>
    /// <param name="item">Ignored if it isn't of the kind that the animator shows.</param>
    public abstract void PushItem(object? item);

    /// <summary>Removes the last frame from the list.</summary>
    /// <returns>The frame, or null if the list was empty.</returns>
    public abstract object? PopItem();

    public void UpdateColliders() => ColliderUpdates.FitDraggableOrClickable(this);

    public virtual void OnBeforeSerialize() { }

    /// <summary>
    /// Does nothing after a load, because the animator has no run yet. Only if it were called during a run, it would show the present frame
    /// again, or without <see cref="serializeStateOnSave"/> move the run to its final frame.
    /// </summary>
    public virtual void OnAfterDeserialize()
    {
        if (!Runs.IsRunning) return;
        if (serializeStateOnSave) Init();
        else currentIndex = direction < 0 ? 0 : LastFrame;
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    /// <summary>Shows the current frame again.</summary>
    protected void ShowCurrentFrame() => Display(newIndex: -1, newDirection: 0);

    /// <summary>Shows the current frame, or any frame if the animator is a random one.</summary>
    protected virtual void SetDisplayedItem()
    {
        animationCycleEnded = false;
        if (random && AnimationStatesCount > 0) ShowFrame(Chance.Range(0, AnimationStatesCount));
        else if (IsOnAFrame) ShowFrame(currentIndex);
        DispatchOnAnimationChange();
    }

    /// <param name="index">The index of a frame in the list. The caller has checked that there is one.</param>
    protected abstract void ShowFrame(int index);

    /// <summary>Removes the last frame from an array.</summary>
    /// <returns>The frame, or null if the array was empty.</returns>
    protected static T? TakeLast<T>(ref T[] frames) where T : class
    {
        if (frames is not [.. var others, var last]) return null;
        frames = others;
        return last;
    }
}
