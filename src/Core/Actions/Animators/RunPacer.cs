namespace Framework.Actions;

/// <summary>
/// Calls the steps of an animator's run, with a wait before each. There is one run at a time. If a step ends its run and begins the next
/// one, that goes on in the same routine, so that an animator which loops for ever allocates nothing.
/// </summary>
internal sealed class RunPacer(Component host)
{
    private Routine? _routine; // waits for the next step, and calls it

    // The routine while it calls a step. If that step stops the run, the routine isn't stopped: it goes on with the run that the step has
    // begun instead, or ends by itself if there is none.
    private Routine? _routineInMidStep;

    private (Wait Wait, Action Step)? _next; // null if the present step is the last one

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

    /// <summary>Chooses the next step. A step calls this at its end; if it doesn't, the run is over.</summary>
    public void ContinueAfter(Wait wait, Action step) => _next = (wait, step);

    public void Stop()
    {
        RunNumber++;
        IsRunning = false;
        _next = null;
        bool isInMidStep = _routine == _routineInMidStep;
        if (!isInMidStep) host.StopRoutine(_routine);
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
        if (run != RunNumber) return; // the step has stopped the run or begun another

        if (_next is null || host == null) Stop();
        else if (host.GameObject.IsActiveInHierarchy) WaitForNextStep();
    }

    private IEnumerator IE_CallSteps()
    {
        while (_next is not null)
        {
            (Wait wait, Action step) = _next.Value;
            yield return wait;
            _routineInMidStep = _routine;
            CallStep(step);
            _routineInMidStep = null;
        }
    }
}
