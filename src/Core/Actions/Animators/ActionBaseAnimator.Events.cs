namespace Framework.Actions;

// What an animator tells its listeners: first those in code, then those that content has wired. Some of the methods also switch the action
// on or off before that, so that listeners see its new state.
public abstract partial class ActionBaseAnimator
{
    /// <param name="index">The current frame.</param>
    /// <param name="length">The number of frames.</param>
    public delegate void Delegate(object sender, int index, int length);

    public event Delegate? OnAnimationStart; // a run begins
    public event Delegate? OnAnimationEnd; // a run has ended, and the next one has begun if the animator loops
    public event Delegate? OnAnimationPause;
    public event Delegate? OnAnimationChange; // a frame is shown

    public event Delegate? OnAnimationExecute; // the animator was told to play forwards, also if it does so already
    public event Delegate? OnAnimationExecuteEnd; // the run that an execute has begun is at its end
    public event Delegate? OnAnimationRevert; // the animator was told to play backwards
    public event Delegate? OnAnimationRevertEnd; // the run that a revert has begun is at its end

    protected virtual void DispatchOnAnimationStart() => Dispatch(OnAnimationStart, animationStart);

    /// <summary>Tells that a run is over. A run that begins after this takes its first step without a wait.</summary>
    protected virtual void DispatchOnAnimationEnd()
    {
        animationCycleEnded = true;
        Dispatch(OnAnimationEnd, animationEnd);
    }

    protected virtual void DispatchOnAnimationPaused()
    {
        isOn = false;
        Dispatch(OnAnimationPause, animationPause);
    }

    protected virtual void DispatchOnAnimationChange()
    {
        Dispatch(OnAnimationChange, animationChange);
        if (stepByStep && updateColliders && dispatchEvents) UpdateColliders(); // a longer run does this at its end, also without events
    }

    protected virtual void DispatchOnAnimationExecute()
    {
        isOn = true;
        Dispatch(OnAnimationExecute, animationExecute);
    }

    protected virtual void DispatchOnAnimationExecuteEnd()
    {
        isOn = true; // an execute has done this already, but Toggle can begin a single step without one
        Dispatch(OnAnimationExecuteEnd, animationExecuteEnd);
    }

    protected virtual void DispatchOnAnimationRevert()
    {
        isOn = false;
        Dispatch(OnAnimationRevert, animationRevert);
    }

    protected virtual void DispatchOnAnimationRevertEnd()
    {
        isOn = false;
        Dispatch(OnAnimationRevertEnd, animationRevertEnd);
    }

    private void Dispatch(Delegate? codeEvent, FrameworkEvent? wiredEvent)
    {
        if (!dispatchEvents) return;
        codeEvent?.Invoke(this, currentIndex, AnimationStatesCount);
        wiredEvent?.Invoke();
    }
}
