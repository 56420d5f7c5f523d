namespace Framework.Extensions;

/// <summary>
/// Raises events one after another, with waits between them, such as the steps of a light show. If the object was hidden or the room was
/// left meanwhile, the sequence begins its present step again, or the first one if it was at the last.
/// </summary>
[Saved]
public partial class EventSequencer : Behaviour
{
    // A call of Play during a sequence adds another run, and ends none. All runs share the present step and its timer, so the waits pass
    // faster. Without a limit, a step that is wired to Play would soon add too many runs.
    private const int MOST_RUNS = 8;

    public int current; // the index of the present step
    public Module[] modules = [];
    public EndBehaviour endBehaviour;
    public int endValue; // for steps that end with a shift or a jump: by how many steps, or to which index
    public int last = -1; // the index of the step before; nothing reads this, and only the save format asks for it
    public bool isPlaying; // switching this off ends all runs
    public float timer; // seconds of the present wait that have passed

    private readonly List<Routine> _runs = [];
    private int _runsBeingStarted;

    /// <summary>What happens after the last step.</summary>
    public enum EndBehaviour { Stop, RewindAndStop, RewindAndPlay }

    private bool HasSteps => modules is { Length: > 0 };

    protected override void Start() => GoOn();

    protected override void WhenEnabled()
    {
        if (WasStarted) GoOn();
    }

    /// <summary>Adds a step, with the seconds to wait before and after its event.</summary>
    /// <returns>The event, to be wired.</returns>
    public FrameworkEvent AddStep(float startDelay = 0, float endDelay = 0)
    {
        var events = new FrameworkEvent();
        modules = [.. modules, new Module { startDelay = startDelay, endDelay = endDelay, events = events }];
        return events;
    }

    /// <summary>Plays the sequence from the present step on.</summary>
    /// <param name="rewind">Whether to begin with the first step if the present one is the last.</param>
    public void Play(bool rewind)
    {
        if (!HasSteps || !GameObject.IsActiveInHierarchy) return;
        if (rewind && current >= modules.Length - 1) current = 0;
        timer = 0;
        isPlaying = true;

        _runs.RemoveAll(run => !run.IsRunning);
        if (_runs.Count + _runsBeingStarted >= MOST_RUNS) return;

        _runsBeingStarted++; // the first step may call Play again before StartRoutine returns
        Routine? started = StartRoutine(CR_Play());
        _runsBeingStarted--;
        if (started is not null) _runs.Add(started);
    }

    /// <summary>Stops the sequence at the present step.</summary>
    /// <param name="rewind">Whether the next call of <see cref="Play"/> begins with the first step.</param>
    public void Stop(bool rewind)
    {
        if (!HasSteps) return;
        isPlaying = false;
        if (rewind) Rewind();
    }

    public void RewindAndPlay()
    {
        Rewind();
        ResetTimer();
        Play(rewind: true);
    }

    public void RewindAndStop()
    {
        Rewind();
        Stop(rewind: false);
    }

    public void Rewind() => current = 0;

    public void GoTo(int index) => current = index;

    public void ResetTimer() => timer = 0;

    /// <summary>Finds the step to play now. Behind the last step, this first stops the sequence or begins it again.</summary>
    /// <returns>The step, or null if the sequence has none.</returns>
    public Module? SelectModule()
    {
        if (!HasSteps) return null;
        if (current >= modules.Length) EndList();
        current = Math.Max(current, 0);
        return modules[current];
    }

    /// <summary>Does what follows the last step, as <see cref="endBehaviour"/> says.</summary>
    private void EndList()
    {
        current = endBehaviour == EndBehaviour.Stop ? modules.Length - 1 : 0;
        if (endBehaviour != EndBehaviour.RewindAndPlay) isPlaying = false;
    }

    /// <summary>Plays on after the object was hidden or the room was left in the middle of the sequence.</summary>
    private void GoOn()
    {
        bool isRunning = _runs.Exists(run => run.IsRunning);
        if (isPlaying && !isRunning) Play(rewind: true);
    }

    private IEnumerator CR_Play()
    {
        Module? step = SelectModule();
        while (isPlaying && HasSteps)
        {
            int firstFrame = Time.Frame;
            if (step is { enabled: true })
            {
                float secondsBefore = Delay.Between(step.startDelay, step.startDelay2);
                float secondsAfter = Delay.Between(step.endDelay, step.endDelay2);

                while (AdvanceTimer(secondsBefore)) yield return Wait.NextFrame;
                if (!isPlaying) yield break;
                timer = 0;
                step.Raise();
                while (AdvanceTimer(secondsAfter)) yield return Wait.NextFrame;
                if (!isPlaying) yield break;
            }
            if (Time.Frame == firstFrame) yield return Wait.NextFrame; // steps without waits could otherwise go round for ever in one frame
            ChooseNextStep(step?.endBehaviour ?? Module.EndBehaviour.Next);
            step = SelectModule();
        }
    }

    /// <summary>Counts the present frame, unless so many seconds have passed or the sequence was stopped.</summary>
    /// <returns>Whether the wait goes on.</returns>
    private bool AdvanceTimer(float seconds)
    {
        bool goesOn = isPlaying && timer < seconds;
        if (goesOn) timer += Time.Delta;
        return goesOn;
    }

    /// <summary>Sets the index of the next step, or stops the sequence.</summary>
    private void ChooseNextStep(Module.EndBehaviour stepEnd)
    {
        last = current;
        timer = 0;
        current = stepEnd switch
        {
            Module.EndBehaviour.Shift => current + endValue,
            Module.EndBehaviour.Jump => endValue,
            _ => current + 1,
        };
        if (stepEnd == Module.EndBehaviour.Stop) isPlaying = false;
    }
}
