namespace Framework.Actions;

// What an animator tells: first its code event, then the wired one.
public abstract partial class ActionBaseAnimator
{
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

    protected virtual void DispatchOnAnimationPaused() => Switch(on: false, OnAnimationPause, animationPause);

    protected virtual void DispatchOnAnimationChange()
    {
        Dispatch(OnAnimationChange, animationChange);
        if (dispatchEvents && stepByStep && updateColliders) UpdateColliders();
    }

    protected virtual void DispatchOnAnimationExecute() => Switch(on: true, OnAnimationExecute, animationExecute);

    protected virtual void DispatchOnAnimationExecuteEnd() => Switch(on: true, OnAnimationExecuteEnd, animationExecuteEnd);

    protected virtual void DispatchOnAnimationRevert() => Switch(on: false, OnAnimationRevert, animationRevert);

    protected virtual void DispatchOnAnimationRevertEnd() => Switch(on: false, OnAnimationRevertEnd, animationRevertEnd);

    private void Switch(bool on, Delegate? code, FrameworkEvent? wired)
    {
        isOn = on;
        Dispatch(code, wired);
    }

    private void Dispatch(Delegate? code, FrameworkEvent? wired)
    {
        if (!dispatchEvents) return;
        code?.Invoke(this, currentIndex, AnimationStatesCount);
        wired?.Invoke();
    }
}
