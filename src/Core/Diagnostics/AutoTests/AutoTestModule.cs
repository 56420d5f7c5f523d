namespace Framework.Diagnostics;

/// <summary>One of the tests that play the game by themselves, such as the one that visits every room.</summary>
public abstract class AutoTestModule(AutoTestUI autoTestUI)
{
    protected readonly AutoTestUI autoTestUI = autoTestUI; // has the settings

    /// <summary>The test has started. Only <see cref="AutoNavigateModule"/> raises this event and the next one.</summary>
    public event Action? OnStarted;

    /// <summary>The test was stopped, or has stopped itself at its end.</summary>
    public event Action? OnStopped;

    /// <summary>The test has come to its end. The next one can start.</summary>
    public event Action? OnEnded;

    public abstract void Start();

    public abstract void Stop();

    /// <summary>Forgets the last run, and stops listening to the game.</summary>
    public abstract void Reset();

    protected void RaiseStarted() => OnStarted?.Invoke();

    protected void RaiseStopped() => OnStopped?.Invoke();

    protected void RaiseEnded() => OnEnded?.Invoke();
}
