namespace Engine;

/// <summary>
/// Code of a component that runs over many frames. It is written as an iterator, which yields whenever it has to wait: see
/// <see cref="Wait"/>. The routine ends early when the object of its component becomes inactive.
/// </summary>
[NotSaved]
public sealed class Routine
{
    // The running iterators, each with the frame in which it began. The lowest is the one with which the routine was started. An iterator
    // that another one has yielded lies above that one, and runs to its end before the other goes on.
    private readonly Stack<(IEnumerator Steps, int Frame)> _stack = new(1);

    private object? _awaited; // what was yielded last
    private double _due; // when a wait for some seconds is over, in game time or in real time
    private int _waitStartFrame;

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

    /// <summary>Ends the routine. If its code is running right now, it still runs on until its next wait.</summary>
    internal void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Host.RoutineCount--;
        Stillness.NoteActivity();
        _awaited = null;
    }

    /// <summary>Resumes the routine if its wait is over.</summary>
    /// <returns>Whether its wait is over. This is also true if the condition of the wait has failed, which ends the routine.</returns>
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
        if (!IsRunning) _stack.Clear(); // not in End, which may be called while one of the iterators runs
    }

    /// <summary>
    /// Runs the innermost iterator up to its next yield. If it has ended, the one below goes on: at once if the ended one has waited, and
    /// in the next frame if it never has.
    /// </summary>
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
        if (_stack.Count == 0)
        {
            End();
            return false;
        }

        // Without this frame, an endless loop that yields an iterator which never waits would freeze the game.
        bool hasNeverWaited = firstFrame == Time.Frame;
        return hasNeverWaited && BeginWait(Wait.NextFrame);
    }

    /// <summary>Begins to wait for what was yielded.</summary>
    /// <returns>False if the routine doesn't wait, because its own code has ended it.</returns>
    private bool BeginWait(object? awaited)
    {
        if (!IsRunning) return false;
        _awaited = awaited;
        _waitStartFrame = Time.Frame;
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
        if (Time.Frame <= _waitStartFrame) return false; // every other wait lasts until the next frame at least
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
