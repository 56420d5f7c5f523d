namespace Framework.Actions;

// A run shows one frame after another, with a wait before each. The step that finds no further frame ends it, and `endBehaviour` then says
// what follows.
public abstract partial class ActionBaseAnimator
{
    private const int BEFORE_FIRST = -1; // the index at which a run begins that goes forwards through the whole list

    // A run of one frame ends at once. If it loops, it begins the next run within its own start. After so many, the next run waits for a
    // frame of the game.
    private const int MOST_NESTED_STARTS = 3;

    private int _nestedStarts;
    private bool _isForward; // the direction of the present run, while `direction` is that of the next one
    private bool _isRunOwed; // a run was asked for while the animator was hidden

    /// <summary>Whether the animator shows frame after frame, or will do so once it is no longer hidden.</summary>
    public bool IsRunning => Runs.IsRunning || _isRunOwed || (!WasStarted && lastCommand != LastCommand.None);

    /// <summary>The last frame that the present run shows.</summary>
    private int FinalFrame => _isForward ? LastFrame : 0;

    /// <summary>The index from which a run in the present direction goes through the whole list.</summary>
    private int IndexBeforeList => direction < 0 ? AnimationStatesCount : BEFORE_FIRST;

    private RunPacer Runs => field ??= new RunPacer(this);

    // These two are kept, so that a flip book which loops for ever allocates nothing.
    private Action PlayCall => field ??= Play;

    private Action StepCall => field ??= StepAfterWait;

    protected virtual void PlayForwardAnimation()
    {
        if (!TellStart()) return;
        if (currentIndex > LastFrame) StopRun(); // the list was played to its end before; no further event follows
        else StepUntilNextWait(isFirstStep: true);
    }

    protected virtual void PlayBackwardAnimation()
    {
        if (!TellStart()) return;
        if (currentIndex < 0) currentIndex = 0; // the list was played back before; the next step ends the run, with its events
        StepUntilNextWait(isFirstStep: true);
    }

    /// <summary>Ends a run behind its last frame, and begins what follows.</summary>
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

        // This comes last, because it sets animationCycleEnded, so that the next run begins without a wait. In a loop, the last frame would
        // then hardly be seen.
        DispatchOnAnimationEnd();
    }

    private void Play()
    {
        if (_isForward) PlayForwardAnimation();
        else PlayBackwardAnimation();
    }

    /// <returns>Whether the run goes on: a listener may have stopped it.</returns>
    private bool TellStart()
    {
        int run = Runs.RunNumber;
        DispatchOnAnimationStart();
        return run == Runs.RunNumber;
    }

    private void StepAfterWait()
    {
        bool goesOn = Step();
        if (goesOn) StepUntilNextWait(isFirstStep: false);
    }

    private void StepUntilNextWait(bool isFirstStep)
    {
        while (!NeedsWaitBeforeStep(isFirstStep))
        {
            bool goesOn = Step();
            if (!goesOn) return;
            isFirstStep = false;
        }
        Runs.ContinueAfter(Wait.Seconds(changeInterval), StepCall);
    }

    /// <summary>Whether the present frame must be seen for a while before the next step.</summary>
    private bool NeedsWaitBeforeStep(bool isFirstStep)
    {
        // Random frames don't move the index. So the index can't tell whether the run is at its end.
        if (random && !isFirstStep) return true;
        if (animationCycleEnded) return false; // the last run is over, and the next one begins at once

        bool isFinalFrame = currentIndex == FinalFrame;
        return !isFinalFrame; // the step after the final frame only ends the run
    }

    /// <summary>Shows the next frame, or ends the run if there is none.</summary>
    /// <returns>Whether the run goes on.</returns>
    private bool Step()
    {
        int run = Runs.RunNumber;
        if (!random) currentIndex += _isForward ? 1 : -1;
        bool isPastEnd = _isForward ? currentIndex > LastFrame : currentIndex < 0;
        if (isPastEnd) HandleAnimationComplete();
        else SetDisplayedItem();

        if (stepByStep && run == Runs.RunNumber) EndSingleStep();
        return run == Runs.RunNumber;
    }

    private void EndSingleStep()
    {
        int finalFrame = FinalFrame; // read now, because a listener may begin a run in the other direction
        StopRun();
        if (_isForward) DispatchOnAnimationExecuteEnd();
        else DispatchOnAnimationRevertEnd();
        if (currentIndex == finalFrame) DispatchOnAnimationEnd();
    }

    /// <summary>Gets ready to play back the whole list.</summary>
    private void RestAtEnd()
    {
        direction = -direction;
        currentIndex = IndexBeforeList;
        lastCommand = LastCommand.None;
    }

    private void StartOver()
    {
        if (!stepByStep) BeginRunFrom(IndexBeforeList);
        else if (direction < 0) Display(LastFrame, newDirection: -1);
        else Display(0, newDirection: 1);
    }

    private void PlayOtherWay()
    {
        direction = -direction;
        BeginRunFrom(direction < 0 ? AnimationStatesCount : 0); // shows the last frame once more, but not the first
    }

    private void BeginRunFrom(int index)
    {
        currentIndex = index;
        if (direction < 0) Revert();
        else Execute();
    }

    /// <summary>Begins a run in the present direction, or notes that one is owed if the animator is hidden.</summary>
    private void BeginRun()
    {
        _isRunOwed = !IsActiveAndEnabled;
        if (_isRunOwed) return;
        _isForward = direction >= 0;
        _nestedStarts++;
        Runs.Begin(_nestedStarts > MOST_NESTED_STARTS ? PlayInNextFrame : PlayCall);
        _nestedStarts--;
    }

    private void PlayInNextFrame() => Runs.ContinueAfter(Wait.NextFrame, PlayCall);

    private void StopRun()
    {
        _isRunOwed = false;
        Runs.Stop();
    }
}
