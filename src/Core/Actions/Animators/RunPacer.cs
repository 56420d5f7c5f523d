namespace Framework.Actions;

/// <summary>
/// Calls the steps of an animator's run, with a wait before each. There is one run at a time. If a run begins as the last one ends, it goes
/// on in the same routine, so that a flip book which loops for ever allocates nothing.
/// </summary>
internal sealed class RunPacer(Component host)
{
    private Routine? _routine;
    private Routine? _routineInMidStep; // the routine while it calls a step. It isn't stopped then, but ends by itself if no step follows.
    private (Wait Wait, Action Step)? _next; // null if the present step is the last one

    /// <summary>Changes when a run begins or stops. So a step can see whether a listener has ended its run meanwhile.</summary>
    public int Number { get; private set; }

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
        Number++;
        IsRunning = false;
        _next = null;
        if (_routine != _routineInMidStep) host.StopRoutine(_routine);
    }

    /// <summary>Goes on with a run that stood still while the host was hidden. The wait for its next step begins anew.</summary>
    public void Resume()
    {
        if (_next is not null && _routine is not { IsRunning: true }) _routine = host.StartRoutine(IE_CallSteps());
    }

    private void CallStep(Action step)
    {
        int run = Number;
        _next = null;
        Guarded.Call(step, host);
        if (run != Number) return; // the step has stopped the run or begun another

        if (_next is null || host == null) Stop();
        else if (host.GameObject.IsActiveInHierarchy) Resume();
    }

    private IEnumerator IE_CallSteps()
    {
        while (_next is var (wait, step))
        {
            yield return wait;
            _routineInMidStep = _routine;
            CallStep(step);
            _routineInMidStep = null;
        }
    }
}
