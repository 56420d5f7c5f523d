namespace Framework.Extensions;

/// <summary>
/// Plays steps one after another, like a light show. Loaded with its room, or shown again, it takes up the step it was at.
/// </summary>
[Saved]
public partial class EventSequencer : Behaviour
{
    // Playing again adds a run to those going on, so a step that is wired to Play would multiply them without end.
    private const int MOST_RUNS = 8;

    public int current;
    public Module[] modules = [];
    public EndBehaviour endBehaviour;
    public int endValue; // how far any step shifts, or where it jumps to
    public int last = -1; // only the save format asks for it
    public bool isPlaying;
    public float timer;

    private readonly List<Routine?> _runs = []; // none for one that is only just starting

    public enum EndBehaviour { Stop, RewindAndStop, RewindAndPlay }

    private bool HasSteps => modules is { Length: > 0 };

    protected override void Start() => WhenEnabled();

    protected override void WhenEnabled()
    {
        if (WasStarted && isPlaying && !_runs.Exists(run => run is { IsRunning: true })) Play(rewind: true);
    }

    /// <summary>Appends a step with seconds to wait before and after it, and gives its event to be wired.</summary>
    public FrameworkEvent AddStep(float startDelay = 0, float endDelay = 0)
    {
        var events = new FrameworkEvent();
        modules = [.. modules, new Module { startDelay = startDelay, endDelay = endDelay, events = events }];
        return events;
    }

    /// <param name="rewind">Begin with the first step if the last has been reached.</param>
    public void Play(bool rewind)
    {
        if (!HasSteps || !GameObject.IsActiveInHierarchy) return;
        if (rewind && current >= modules.Length - 1) current = 0;
        timer = 0;
        isPlaying = true;

        _runs.RemoveAll(run => run is { IsRunning: false });
        if (_runs.Count == MOST_RUNS) return;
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

    /// <summary>The step to play now; past the last one, the sequence ends or rewinds here.</summary>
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
        for (Module? step = SelectModule(); isPlaying && HasSteps; step = SelectModule())
        {
            int firstFrame = Time.Frame;
            if (step is { enabled: true })
            {
                float before = Delay.Between(step.startDelay, step.startDelay2);
                float after = Delay.Between(step.endDelay, step.endDelay2);

                while (CountsTowards(before)) yield return Wait.NextFrame;
                if (!isPlaying) yield break;
                timer = 0;
                step.Raise();
                while (CountsTowards(after)) yield return Wait.NextFrame;
                if (!isPlaying) yield break;
            }
            if (Time.Frame == firstFrame) yield return Wait.NextFrame; // every step costs a frame, or a loop would never end
            Advance(step?.endBehaviour ?? Module.EndBehaviour.Next);
        }
    }

    private bool CountsTowards(float seconds)
    {
        bool isWaiting = isPlaying && timer < seconds;
        if (isWaiting) timer += Time.Delta;
        return isWaiting;
    }

    private void Advance(Module.EndBehaviour how)
    {
        last = current;
        timer = 0;
        current = how switch
        {
            Module.EndBehaviour.Shift => current + endValue,
            Module.EndBehaviour.Jump => endValue,
            _ => current + 1,
        };
        if (how == Module.EndBehaviour.Stop) isPlaying = false;
    }
}
