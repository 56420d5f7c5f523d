namespace Engine;

/// <summary>
/// Code of a component that runs over many frames. It is written as an iterator, which yields whenever it has to wait: see
/// <see cref="Wait"/>. The routine ends early when the object of its component becomes inactive.
/// </summary>
[NotSaved]
public sealed class Routine
{
    // The iterator with which the routine was started, and above it those that it has yielded, which run before it goes on. The frame is
    // the one in which the iterator began.
    private readonly Stack<(IEnumerator Steps, int Frame)> _stack = new(1);

    private object? _awaited; // what was yielded last
    private double _due; // when a wait for some seconds is over, in game time or in real time
    private int _waitingSince; // a frame

    internal Routine(Component host, IEnumerator steps)
    {
        Host = host;
        host.RoutineCount++;
        Stillness.NoteActivity();
        _stack.Push((steps, Time.Frame));
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>The exception that has ended the routine, if any. It is already in the log.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>The component that has started the routine.</summary>
    internal Component Host { get; }

    internal bool WaitsForEndOfFrame => _awaited == Wait.EndOfFrame;

    internal bool WaitsForRoutine => _awaited is Routine;

    /// <summary>Ends the routine. If its code is running right now, that goes on up to the next wait.</summary>
    internal void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Host.RoutineCount--;
        Stillness.NoteActivity();
        _awaited = null;
    }

    /// <summary>Resumes the routine if its wait is over. Returns whether it was.</summary>
    internal bool TryResume()
    {
        try
        {
            if (!IsWaitOver()) return false;
        }
        catch (Exception exception) // the condition of a wait is foreign code
        {
            Fail(exception);
            return true;
        }
        Resume();
        return true;
    }

    /// <summary>Runs the code up to its next wait, or to its end.</summary>
    internal void Resume()
    {
        try
        {
            bool isWaiting = false;
            while (IsRunning && !isWaiting) isWaiting = RunStep();
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
        if (!IsRunning) _stack.Clear();
    }

    /// <summary>Runs the innermost iterator up to its next yield.</summary>
    /// <returns>Whether the routine has to wait now.</returns>
    private bool RunStep()
    {
        (IEnumerator steps, int firstFrame) = _stack.Peek();
        if (steps.MoveNext())
        {
            if (steps.Current is not IEnumerator inner) return BeginWait(steps.Current);
            _stack.Push((inner, Time.Frame));
            return false;
        }

        _stack.Pop();
        if (_stack.Count == 0) End();
        // An iterator that never waited still takes a frame. Otherwise, an endless loop that yields it would freeze the game.
        bool hasNeverWaited = firstFrame == Time.Frame;
        return hasNeverWaited && BeginWait(Wait.NextFrame);
    }

    /// <summary>Begins to wait for what was yielded. Returns false if the routine has ended meanwhile.</summary>
    private bool BeginWait(object? awaited)
    {
        if (!IsRunning) return false;
        _awaited = awaited;
        _waitingSince = Time.Frame;
        if (awaited is Wait wait)
        {
            double now = wait.Kind == WaitKind.RealTime ? Time.RealNow : Time.ExactNow;
            _due = now + wait.Duration;
        }
        return true;
    }

    private bool IsWaitOver()
    {
        if (WaitsForEndOfFrame) return true; // the caller asks at the right time
        if (Time.Frame <= _waitingSince) return false; // every other wait lasts until the next frame at least
        return _awaited switch
        {
            Wait { Kind: WaitKind.GameTime } => Time.HasReached(_due),
            Wait { Kind: WaitKind.RealTime } => Time.HasReachedReal(_due),
            Wait { Condition: { } condition } => condition(),
            Operation operation => operation.IsDone,
            Routine other => !other.IsRunning,
            _ => true,
        };
    }

    private void Fail(Exception exception)
    {
        Failure = exception;
        End();
        Log.Exception(exception, Host);
    }
}
