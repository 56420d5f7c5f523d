namespace Engine;

/// <summary>Steps that are spread over frames. It ends silently when the object of its host becomes inactive.</summary>
[NotSaved]
public sealed class Routine
{
    // The steps that were started, and above them those that run in line, each with the frame in which it began.
    private readonly Stack<(IEnumerator Steps, int Frame)> _stack = new(1);
    private object? _awaited;
    private double _due;
    private int _waitingSince;

    internal Routine(Component host, IEnumerator steps)
    {
        Host = host;
        host.RoutineCount++;
        Stillness.NoteActivity();
        _stack.Push((steps, Time.Frame));
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>The exception that ended it, for whoever waited for it; it is in the log already.</summary>
    public Exception? Failure { get; private set; }

    internal Component Host { get; }

    internal bool WaitsForEndOfFrame => _awaited == Wait.EndOfFrame;

    internal bool WaitsForRoutine => _awaited is Routine;

    /// <summary>If it is in the middle of a step, that step still runs to its next wait.</summary>
    internal void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Host.RoutineCount--;
        Stillness.NoteActivity();
        _awaited = null;
    }

    /// <summary>Goes on if its wait is over, and says whether it did.</summary>
    internal bool TryResume()
    {
        try
        {
            if (!IsWaitOver()) return false;
        }
        catch (Exception exception)
        {
            Fail(exception);
            return true;
        }
        Resume();
        return true;
    }

    /// <summary>Runs up to the next wait, or to the end.</summary>
    internal void Resume()
    {
        try
        {
            while (IsRunning && !Step()) { }
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
        if (!IsRunning) _stack.Clear();
    }

    /// <returns>Whether it waits now.</returns>
    private bool Step()
    {
        (IEnumerator steps, int begunIn) = _stack.Peek();
        if (steps.MoveNext())
        {
            if (steps.Current is not IEnumerator inLine) return Await(steps.Current);
            _stack.Push((inLine, Time.Frame));
            return false;
        }

        _stack.Pop();
        if (_stack.Count == 0) End();
        // Steps in line that never waited still cost a frame, or a loop around them would freeze the game.
        return begunIn == Time.Frame && Await(Wait.NextFrame);
    }

    private bool Await(object? awaited)
    {
        if (!IsRunning) return false;
        _awaited = awaited;
        _waitingSince = Time.Frame;
        if (awaited is Wait wait) _due = (wait.Kind == WaitKind.RealTime ? Time.RealNow : Time.ExactNow) + wait.Duration;
        return true;
    }

    private bool IsWaitOver() => WaitsForEndOfFrame || (Time.Frame > _waitingSince && _awaited switch
    {
        Wait { Kind: WaitKind.GameTime } => Time.HasReached(_due),
        Wait { Kind: WaitKind.RealTime } => Time.HasReachedReal(_due),
        Wait { Condition: { } condition } => condition(),
        Operation operation => operation.IsDone,
        Routine other => !other.IsRunning,
        _ => true,
    });

    private void Fail(Exception exception)
    {
        Failure = exception;
        End();
        Log.Exception(exception, Host);
    }
}
