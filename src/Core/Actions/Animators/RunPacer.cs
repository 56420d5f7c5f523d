namespace Framework.Actions;

/// <summary>
/// Calls the steps of an animator's run, with a wait before each. There is one run at a time. A step chooses the next one by
/// <see cref="ContinueAfter"/>; if it doesn't, the run is over.
/// </summary>
/// <remarks>
/// In a loop, the last step of each run begins the next run. It calls <see cref="Begin"/> while the routine is still calling that step, and
/// the routine then goes on with the new run. So an animator which loops for ever needs a single routine, and allocates nothing.
/// </remarks>
internal sealed class RunPacer(Component host)
{
    private (Wait Wait, Action Step)? _next; // null if the present step is the last one
    private Routine? _routine; // waits for the next step, and calls it
    private Routine? _routineInStep; // the routine while it calls a step

    /// <summary>
    /// The number of the present run. A step that raises an event compares the number before and after that: it has changed if a listener
    /// has stopped the run.
    /// </summary>
    public int RunNumber { get; private set; }

    /// <summary>Whether there is a run, even if it stands still because the host is hidden.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Begins a new run instead of the present one, and calls its first step at once.</summary>
    public void Begin(Action step)
    {
        Stop();
        IsRunning = true;
        CallStep(step);
    }

    /// <summary>Chooses the next step. Only a step may call this.</summary>
    public void ContinueAfter(Wait wait, Action step) => _next = (wait, step);

    public void Stop()
    {
        RunNumber++;
        IsRunning = false;
        _next = null;

        // If the routine is just calling a step, it must finish that. It then goes on with the run that the step has begun, or else ends by
        // itself, because there is no next step.
        bool mustFinishStep = _routine == _routineInStep;
        if (_routine is not null && !mustFinishStep) host.StopRoutine(_routine);
    }

    /// <summary>
    /// Begins the wait for the next step, unless the run waits already. The host also calls this when it is shown again, because hiding it
    /// has ended the wait.
    /// </summary>
    public void WaitForNextStep()
    {
        bool isWaiting = _routine is { IsRunning: true };
        if (_next is not null && !isWaiting) _routine = host.StartRoutine(IE_CallSteps());
    }

    private void CallStep(Action step)
    {
        int run = RunNumber;
        _next = null;
        Guarded.Call(step, host);
        bool wasRunStopped = run != RunNumber; // and maybe replaced by another
        if (wasRunStopped) return;

        if (_next is null || host == null) Stop(); // the run is over, or the step has destroyed the host
        else if (host.GameObject.IsActiveInHierarchy) WaitForNextStep();
        // Otherwise, the run stands still until the host is shown and calls WaitForNextStep.
    }

    private IEnumerator IE_CallSteps()
    {
        while (_next is not null)
        {
            (Wait wait, Action step) = _next.Value;
            yield return wait;
            _routineInStep = _routine;
            CallStep(step);
            _routineInStep = null;
        }
    }
}
