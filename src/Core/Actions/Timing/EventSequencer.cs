namespace Framework.Extensions;

/// <summary>
/// Raises events one after another, with waits between them, such as the steps of a light show. If the object was hidden or the room was
/// left meanwhile, the sequence goes on with the step at which it was.
/// </summary>
[Saved]
public partial class EventSequencer : Behaviour
{
    // Each call of Play adds a run to those that are going on. If a step is wired to Play, there would soon be too many.
    private const int MOST_RUNS = 8;

    public int current; // the index of the present step
    public Module[] modules = [];
    public EndBehaviour endBehaviour;
    public int endValue; // for steps that end with a shift or a jump: by how many steps, or to which index
    public int last = -1; // only the save format asks for this
    public bool isPlaying;
    public float timer; // seconds of the present wait that have passed

    private readonly List<Routine?> _runs = []; // null stands for a run that is being started

    /// <summary>What happens after the last step.</summary>
    public enum EndBehaviour { Stop, RewindAndStop, RewindAndPlay }

    private bool HasSteps => modules is { Length: > 0 };

    protected override void Start() => WhenEnabled();

    protected override void WhenEnabled()
    {
        bool isRunning = _runs.Exists(run => run is { IsRunning: true });
        if (WasStarted && isPlaying && !isRunning) Play(rewind: true);
    }

    /// <summary>Adds a step, with the seconds to wait before and after its event.</summary>
    /// <returns>The event, to be wired.</returns>
    public FrameworkEvent AddStep(float startDelay = 0, float endDelay = 0)
    {
        var events = new FrameworkEvent();
        modules = [.. modules, new Module { startDelay = startDelay, endDelay = endDelay, events = events }];
        return events;
    }

    /// <param name="rewind">Whether to begin with the first step if the present one is the last.</param>
    public void Play(bool rewind)
    {
        if (!HasSteps || !GameObject.IsActiveInHierarchy) return;
        if (rewind && current >= modules.Length - 1) current = 0;
        timer = 0;
        isPlaying = true;

        _runs.RemoveAll(run => run is { IsRunning: false });
        if (_runs.Count == MOST_RUNS) return;

        // The first step may call Play again before StartRoutine returns. The null counts this run until then.
        _runs.Add(null);
        Routine? started = StartRoutine(CR_Play());
        _runs.Remove(null);
        if (started is not null) _runs.Add(started);
    }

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

    /// <summary>
    /// Finds the step to play now. Behind the last step, this stops the sequence or begins it again, as <see cref="endBehaviour"/> says.
    /// </summary>
    public Module? SelectModule()
    {
        if (!HasSteps) return null;
        if (current >= modules.Length)
        {
            current = endBehaviour == EndBehaviour.Stop ? modules.Length - 1 : 0;
            if (endBehaviour != EndBehaviour.RewindAndPlay) isPlaying = false;
        }
        current = Math.Max(current, 0);
        return modules[current];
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
            if (Time.Frame == firstFrame) yield return Wait.NextFrame; // or steps that don't wait could repeat for ever within one frame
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
