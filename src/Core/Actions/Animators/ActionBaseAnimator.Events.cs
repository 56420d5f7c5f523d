namespace Framework.Actions;

// What an animator tells its listeners: first those in code, then those that content has wired.
public abstract partial class ActionBaseAnimator
{
    /// <param name="index">The current frame.</param>
    /// <param name="length">The number of frames.</param>
    public delegate void Delegate(object sender, int index, int length);

    public event Delegate? OnAnimationStart;
    public event Delegate? OnAnimationEnd;
    public event Delegate? OnAnimationPause;
    public event Delegate? OnAnimationChange;

    public event Delegate? OnAnimationExecute;
    public event Delegate? OnAnimationExecuteEnd;
    public event Delegate? OnAnimationRevert;
    public event Delegate? OnAnimationRevertEnd;

    protected virtual void DispatchOnAnimationStart() => Dispatch(OnAnimationStart, animationStart);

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
        if (dispatchEvents && stepByStep && updateColliders) UpdateColliders();
    }

    protected virtual void DispatchOnAnimationExecute()
    {
        isOn = true;
        Dispatch(OnAnimationExecute, animationExecute);
    }

    protected virtual void DispatchOnAnimationExecuteEnd()
    {
        isOn = true;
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
