namespace Framework.Actions;

/// <summary>
/// Takes an animator's runs over their waits, one run at a time. A run that begins as the last one ends goes on in the same
/// routine, so a flip-book that loops for ever leaves no garbage.
/// </summary>
internal sealed class RunPacer(Component host)
{
    private Routine? _routine;
    private Routine? _routineInMidStep;
    private (Wait Wait, Action Then)? _next;

    /// <summary>Changes whenever a run begins or stops: so a step sees that a listener has ended its run.</summary>
    public int Number { get; private set; }

    /// <summary>Also while the object is hidden, and the run stands still.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Replaces the run, and takes the first step at once.</summary>
    public void Begin(Action step)
    {
        Stop();
        IsRunning = true;
        Take(step);
    }

    /// <summary>The last thing that a step does, unless the run is to end with it.</summary>
    public void GoOnAfter(Wait wait, Action step) => _next = (wait, step);

    public void Stop()
    {
        Number++;
        IsRunning = false;
        _next = null;
        if (_routine != _routineInMidStep) host.StopRoutine(_routine);
    }

    /// <summary>Takes up a run that stood still; its wait begins anew.</summary>
    public void GoOn()
    {
        if (_next is not null && _routine is not { IsRunning: true }) _routine = host.StartRoutine(IE_Pace());
    }

    private void Take(Action step)
    {
        int run = Number;
        _next = null;
        Guarded.Call(step, host);
        if (run != Number) return;

        if (_next is null || host == null) Stop();
        else if (host.GameObject.IsActiveInHierarchy) GoOn();
    }

    private IEnumerator IE_Pace()
    {
        while (_next is var (wait, step))
        {
            yield return wait;
            _routineInMidStep = _routine;
            Take(step);
            _routineInMidStep = null;
        }
    }
}
