namespace Framework.Actions;

// A run shows one frame after another, with a wait before each. After the final frame it ends, and `endBehaviour` then says what follows.
public abstract partial class ActionBaseAnimator
{
    private const int BEFORE_FIRST = -1; // the index at which a run begins that goes forwards through the whole list

    // A run that has no frame left to wait for ends within its own start. Its end can begin the next run, for example through a listener,
    // and so on for ever. After so many starts within one another, the next run waits for a frame of the game.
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

    private Action StepCall => field ??= Step;

    protected virtual void PlayForwardAnimation()
    {
        bool goesOn = TellStart();
        if (!goesOn || currentIndex > LastFrame) return; // behind the last frame, the run is over without further events
        BeginSteps();
    }

    protected virtual void PlayBackwardAnimation()
    {
        bool goesOn = TellStart();
        if (!goesOn) return;
        if (currentIndex < 0) currentIndex = 0; // before the first frame, the run is over as well, but the next step tells its end
        BeginSteps();
    }

    /// <summary>Ends a run after its final frame, and begins what follows.</summary>
    protected virtual void HandleAnimationComplete()
    {
        StopRun();
        if (updateColliders) UpdateColliders();
        if (lastCommand == LastCommand.Revert) DispatchOnAnimationRevertEnd();
        else if (lastCommand == LastCommand.Execute) DispatchOnAnimationExecuteEnd();

        // A loop begins its next run before the end is told. Afterwards, that run would take its first step without a wait, and the final
        // frame would hardly be seen.
        BeginWhatFollows();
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

    private void BeginSteps()
    {
        // The present frame is seen for a while first, unless it was the end of the last run, or is the final one of this run. A random run
        // goes by its index here too, although that never changes.
        bool isFrameDone = animationCycleEnded || currentIndex == FinalFrame;
        if (isFrameDone) Step();
        else StepLater();
    }

    private void StepLater() => Runs.ContinueAfter(Wait.Seconds(changeInterval), StepCall);

    /// <summary>Shows the next frame, or ends the run if there is none.</summary>
    private void Step()
    {
        if (!random) currentIndex += _isForward ? 1 : -1;
        bool isPastEnd = _isForward ? currentIndex > LastFrame : currentIndex < 0;
        if (isPastEnd)
        {
            HandleAnimationComplete();
            return;
        }

        int run = Runs.RunNumber;
        SetDisplayedItem();
        if (run != Runs.RunNumber) return; // a listener has stopped the run, and may have begun another

        bool isFinalFrame = !random && currentIndex == FinalFrame;
        if (stepByStep) EndSingleStep();
        else if (isFinalFrame) Step(); // ends the run, which needs no wait
        else StepLater();
    }

    /// <summary>Ends a run that shows one frame only. The list is at its end if that was the final frame.</summary>
    private void EndSingleStep()
    {
        int finalFrame = FinalFrame; // read now, because a listener may begin a run in the other direction
        StopRun();
        if (_isForward) DispatchOnAnimationExecuteEnd();
        else DispatchOnAnimationRevertEnd();
        if (currentIndex == finalFrame) DispatchOnAnimationEnd();
    }

    private void BeginWhatFollows()
    {
        bool hasFrames = AnimationStatesCount > 0;
        if (endBehaviour == AnimCompleteActions.Stop) RestAtEnd();
        else if (endBehaviour == AnimCompleteActions.Loop && hasFrames) StartOver();
        else if (endBehaviour == AnimCompleteActions.PingPong && hasFrames) PlayOtherWay();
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
