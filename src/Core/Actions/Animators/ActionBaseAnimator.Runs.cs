namespace Framework.Actions;

// A run: the routine that steps from frame to frame, and what follows its end.
public abstract partial class ActionBaseAnimator
{
    // A run may end inside its own start and begin the next. So many may do that before one has to wait for a frame.
    private const int MOST_NESTED_STARTS = 3;

    private Run? _run;
    private int _nestedStarts;

    public bool IsRunning => _run is { Routine: null or { IsRunning: true } };

    protected virtual IEnumerator PlayForwardAnimation()
    {
        Run? run = _run;
        DispatchOnAnimationStart();
        if (run != _run) yield break;
        if (currentIndex > LastFrame) StopRun();

        for (bool isFirst = true; run == _run; isFirst = false)
        {
            if (MustWait(isFirst, edge: LastFrame)) yield return Wait.Seconds(changeInterval);
            if (!random) currentIndex++;
            if (currentIndex > LastFrame) HandleAnimationComplete();
            else ShowStep(isForward: true);
        }
    }

    protected virtual IEnumerator PlayBackwardAnimation()
    {
        Run? run = _run;
        DispatchOnAnimationStart();
        if (run != _run) yield break;
        if (currentIndex < 0) currentIndex = 0;

        for (bool isFirst = true; run == _run; isFirst = false)
        {
            if (MustWait(isFirst, edge: 0)) yield return Wait.Seconds(changeInterval);
            if (!random) currentIndex--;
            if (currentIndex < 0) HandleAnimationComplete();
            else ShowStep(isForward: false);
        }
    }

    protected virtual void HandleAnimationComplete()
    {
        StopRun();
        if (updateColliders) UpdateColliders();
        if (lastCommand == LastCommand.Revert) DispatchOnAnimationRevertEnd();
        else if (lastCommand == LastCommand.Execute) DispatchOnAnimationExecuteEnd();

        switch (endBehaviour)
        {
            case AnimCompleteActions.Stop: RestAtTheEdge(); break;
            case AnimCompleteActions.Loop when AnimationStatesCount > 0: StartOver(); break;
            case AnimCompleteActions.PingPong when AnimationStatesCount > 0: TurnRound(); break;
        }
        DispatchOnAnimationEnd();
    }

    // The index of a random run never leaves the edge, so there the edge cannot excuse the wait.
    private bool MustWait(bool isFirstStep, int edge) =>
        (random && !isFirstStep) || !(animationCycleEnded || currentIndex == edge);

    private void ShowStep(bool isForward)
    {
        Run? run = _run;
        SetDisplayedItem();
        if (!stepByStep || run != _run) return;

        StopRun();
        if (isForward) DispatchOnAnimationExecuteEnd();
        else DispatchOnAnimationRevertEnd();
        if (currentIndex == (isForward ? LastFrame : 0)) DispatchOnAnimationEnd();
    }

    private void RestAtTheEdge()
    {
        direction = -direction;
        currentIndex = direction < 0 ? AnimationStatesCount : -1;
        lastCommand = LastCommand.None;
    }

    private void StartOver()
    {
        if (!stepByStep) RunOnFrom(direction < 0 ? AnimationStatesCount : -1);
        else if (direction < 0) Display(LastFrame, -1);
        else Display(0, 1);
    }

    private void TurnRound()
    {
        direction = -direction;
        RunOnFrom(direction < 0 ? AnimationStatesCount : 0);
    }

    private void RunOnFrom(int index)
    {
        currentIndex = index;
        if (direction < 0) Revert();
        else Execute();
    }

    private void BeginRun()
    {
        if (!IsActiveAndEnabled) return;
        Run run = _run = new Run();
        IEnumerator steps = direction >= 0 ? PlayForwardAnimation() : PlayBackwardAnimation();

        _nestedStarts++;
        run.Routine = StartRoutine(_nestedStarts > MOST_NESTED_STARTS ? IE_InTheNextFrame(steps) : steps);
        _nestedStarts--;

        if (run != _run) StopRoutine(run.Routine);
        else if (run.Routine is null) _run = null;
    }

    private void StopRun()
    {
        StopRoutine(_run?.Routine);
        _run = null;
    }

    private static IEnumerator IE_InTheNextFrame(IEnumerator steps)
    {
        yield return Wait.NextFrame;
        yield return steps;
    }

    /// <summary>Stands for a run from before its routine has a handle, for listeners may stop or replace it by then.</summary>
    private sealed class Run
    {
        public Routine? Routine { get; set; }
    }
}
