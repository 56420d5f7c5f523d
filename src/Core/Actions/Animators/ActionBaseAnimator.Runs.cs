namespace Framework.Actions;

// A run shows one frame after another until the end of the list. Then `endBehaviour` says what follows.
public abstract partial class ActionBaseAnimator
{
    // A run without any wait may end inside its own start, and begin the next one there. After so many, the next run waits for a frame.
    private const int MOST_NESTED_STARTS = 3;

    private int _nestedStarts;
    private bool _isForward; // the direction of the present run
    private bool _isRunOwed; // a run was asked for while the animator was hidden

    /// <summary>Whether the animator shows frame after frame, or will do so once it is no longer hidden.</summary>
    public bool IsRunning => Runs.IsRunning || _isRunOwed || (!WasStarted && lastCommand != LastCommand.None);

    /// <summary>The last frame that the present run shows.</summary>
    private int FinalFrame => _isForward ? LastFrame : 0;

    private RunPacer Runs => field ??= new RunPacer(this);

    // These two are kept, so that a flip book which loops for ever allocates nothing.
    private Action PlayAnimation => field ??= () =>
    {
        if (_isForward) PlayForwardAnimation();
        else PlayBackwardAnimation();
    };

    private Action StepAfterWait => field ??= () =>
    {
        bool goesOn = Step();
        if (goesOn) StepUntilNextWait(isFirstStep: false);
    };

    protected virtual void PlayForwardAnimation()
    {
        if (!TellStart()) return;
        if (currentIndex > LastFrame) StopRun();
        else StepUntilNextWait(isFirstStep: true);
    }

    protected virtual void PlayBackwardAnimation()
    {
        if (!TellStart()) return;
        if (currentIndex < 0) currentIndex = 0;
        StepUntilNextWait(isFirstStep: true);
    }

    protected virtual void HandleAnimationComplete()
    {
        StopRun();
        if (updateColliders) UpdateColliders();
        if (lastCommand == LastCommand.Revert) DispatchOnAnimationRevertEnd();
        else if (lastCommand == LastCommand.Execute) DispatchOnAnimationExecuteEnd();

        switch (endBehaviour)
        {
            case AnimCompleteActions.Stop: RestAtEnd(); break;
            case AnimCompleteActions.Loop when AnimationStatesCount > 0: StartOver(); break;
            case AnimCompleteActions.PingPong when AnimationStatesCount > 0: PlayOtherWay(); break;
        }
        DispatchOnAnimationEnd();
    }

    /// <returns>Whether the run goes on: a listener may have stopped it.</returns>
    private bool TellStart()
    {
        int run = Runs.Number;
        DispatchOnAnimationStart();
        return run == Runs.Number;
    }

    private void StepUntilNextWait(bool isFirstStep)
    {
        while (!NeedsWaitBeforeStep(isFirstStep))
        {
            bool goesOn = Step();
            if (!goesOn) return;
            isFirstStep = false;
        }
        Runs.ContinueAfter(Wait.Seconds(changeInterval), StepAfterWait);
    }

    /// <summary>Whether the present frame must be seen for a while before the next step.</summary>
    private bool NeedsWaitBeforeStep(bool isFirstStep)
    {
        // Random frames don't move the index. So the index can't tell whether the run is at its end.
        if (random && !isFirstStep) return true;

        bool onlyEndsRun = currentIndex == FinalFrame;
        return !animationCycleEnded && !onlyEndsRun;
    }

    /// <summary>Shows the next frame, or ends the run if there is none.</summary>
    /// <returns>Whether the run goes on.</returns>
    private bool Step()
    {
        int run = Runs.Number;
        if (!random) currentIndex += _isForward ? 1 : -1;
        bool isPastEnd = _isForward ? currentIndex > LastFrame : currentIndex < 0;
        if (isPastEnd) HandleAnimationComplete();
        else SetDisplayedItem();

        if (stepByStep && run == Runs.Number) EndSingleStep();
        return run == Runs.Number;
    }

    private void EndSingleStep()
    {
        int finalFrame = FinalFrame; // read now, because a listener may begin a run in the other direction
        StopRun();
        if (_isForward) DispatchOnAnimationExecuteEnd();
        else DispatchOnAnimationRevertEnd();
        if (currentIndex == finalFrame) DispatchOnAnimationEnd();
    }

    /// <summary>Gets ready to play back from beyond the end of the list.</summary>
    private void RestAtEnd()
    {
        direction = -direction;
        currentIndex = direction < 0 ? AnimationStatesCount : -1;
        lastCommand = LastCommand.None;
    }

    private void StartOver()
    {
        if (!stepByStep) BeginRunFrom(direction < 0 ? AnimationStatesCount : -1);
        else if (direction < 0) Display(LastFrame, newDirection: -1);
        else Display(0, newDirection: 1);
    }

    private void PlayOtherWay()
    {
        direction = -direction;
        BeginRunFrom(direction < 0 ? AnimationStatesCount : 0);
    }

    private void BeginRunFrom(int index)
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
        Runs.Begin(_nestedStarts > MOST_NESTED_STARTS ? PlayInNextFrame : PlayAnimation);
        _nestedStarts--;
    }

    private void PlayInNextFrame() => Runs.ContinueAfter(Wait.NextFrame, PlayAnimation);

    private void StopRun()
    {
        _isRunOwed = false;
        Runs.Stop();
    }
}
