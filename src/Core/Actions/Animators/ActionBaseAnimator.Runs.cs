namespace Framework.Actions;

// A run: the steps from frame to frame, and what follows its end.
public abstract partial class ActionBaseAnimator
{
    // A run may end inside its own start and begin the next. So many may do that before one has to wait for a frame.
    private const int MOST_NESTED_STARTS = 3;

    private int _nestedStarts;
    private bool _isForward;
    private bool _isRunOwed;

    /// <summary>It shows frame after frame, or will as soon as it is shown itself.</summary>
    public bool IsRunning => Runs.IsRunning || _isRunOwed || (!WasStarted && lastCommand != LastCommand.None);

    private int FarEdge => _isForward ? LastFrame : 0;

    private RunPacer Runs => field ??= new RunPacer(this);

    private Action PlayAnimation => field ??= () =>
    {
        if (_isForward) PlayForwardAnimation();
        else PlayBackwardAnimation();
    };

    private Action StepAfterWait => field ??= () =>
    {
        if (Step()) StepUntilAWait(isFirst: false);
    };

    protected virtual void PlayForwardAnimation()
    {
        if (!AnnounceRun()) return;
        if (currentIndex > LastFrame) StopRun();
        else StepUntilAWait(isFirst: true);
    }

    protected virtual void PlayBackwardAnimation()
    {
        if (!AnnounceRun()) return;
        if (currentIndex < 0) currentIndex = 0;
        StepUntilAWait(isFirst: true);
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

    /// <returns>Whether its listeners have let the run go on.</returns>
    private bool AnnounceRun()
    {
        int run = Runs.Number;
        DispatchOnAnimationStart();
        return run == Runs.Number;
    }

    private void StepUntilAWait(bool isFirst)
    {
        for (; !MustWait(isFirst); isFirst = false)
        {
            if (!Step()) return;
        }
        Runs.GoOnAfter(Wait.Seconds(changeInterval), StepAfterWait);
    }

    // The index of a random run never leaves the edge, so there the edge cannot excuse the wait.
    private bool MustWait(bool isFirstStep) => (random && !isFirstStep) || !(animationCycleEnded || currentIndex == FarEdge);

    /// <returns>Whether the run goes on.</returns>
    private bool Step()
    {
        int run = Runs.Number;
        if (!random) currentIndex += _isForward ? 1 : -1;
        if (_isForward ? currentIndex > LastFrame : currentIndex < 0) HandleAnimationComplete();
        else SetDisplayedItem();

        if (stepByStep && run == Runs.Number) EndSingleStep();
        return run == Runs.Number;
    }

    private void EndSingleStep()
    {
        int edge = FarEdge; // a listener may begin a run the other way
        StopRun();
        if (_isForward) DispatchOnAnimationExecuteEnd();
        else DispatchOnAnimationRevertEnd();
        if (currentIndex == edge) DispatchOnAnimationEnd();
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
        _isRunOwed = !IsActiveAndEnabled;
        if (_isRunOwed) return;
        _isForward = direction >= 0;
        _nestedStarts++;
        Runs.Begin(_nestedStarts > MOST_NESTED_STARTS ? PlayInTheNextFrame : PlayAnimation);
        _nestedStarts--;
    }

    private void PlayInTheNextFrame() => Runs.GoOnAfter(Wait.NextFrame, PlayAnimation);

    private void StopRun()
    {
        _isRunOwed = false;
        Runs.Stop();
    }
}
