namespace Framework.Diagnostics;

/// <summary>One of the tests that play the game by themselves.</summary>
public abstract class AutoTestModule(AutoTestUI autoTestUI)
{
    protected readonly AutoTestUI autoTestUI = autoTestUI;

    public event Action? OnStarted;
    public event Action? OnStopped;

    /// <summary>It has seen all that it wanted to see.</summary>
    public event Action? OnEnded;

    public abstract void Start();

    public abstract void Stop();

    /// <summary>Forgets the last run, and lets go of all that it listened to.</summary>
    public abstract void Reset();

    protected void TellStarted() => OnStarted?.Invoke();

    protected void TellStopped() => OnStopped?.Invoke();

    protected void TellEnded() => OnEnded?.Invoke();
}
