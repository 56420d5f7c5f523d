namespace Framework.Extensions;

/// <summary>Raises events when its object is shown, hidden or destroyed.</summary>
[Saved]
public class MonoBehaviourEvents : Behaviour
{
    public bool waitAFrameAfterOnEnable; // onEnable is only raised at the end of the frame in which the object is shown

    // Events for content. The C# events below are the same ones for components.
    public FrameworkEvent onEnable = new();
    public FrameworkEvent onDisable = new();
    public FrameworkEvent onDestroy = new();

    public event Action<MonoBehaviourEvents>? OnEnabled;
    public event Action<MonoBehaviourEvents>? OnDisabled;
    public event Action<MonoBehaviourEvents>? OnDestroyed;

    // The first time that the object is shown, the engine calls WhenEnabled before Start. The event then waits for Start, because what is
    // wired to it may not have been created before.
    protected override void Start() => RaiseOnEnable();

    protected override void WhenEnabled()
    {
        if (WasStarted) RaiseOnEnable();
    }

    protected override void WhenDisabled()
    {
        onDisable?.Invoke();
        OnDisabled?.Invoke(this);
    }

    protected override void WhenDestroyed()
    {
        onDestroy?.Invoke();
        OnDestroyed?.Invoke(this);
    }

    /// <summary>Raises the event for a shown object. Does nothing before Start.</summary>
    public void DispatchOnEnableEvent()
    {
        if (!WasStarted) return;
        onEnable?.Invoke();
        OnEnabled?.Invoke(this);
    }

    private void RaiseOnEnable()
    {
        if (waitAFrameAfterOnEnable) StartRoutine(DispatchEventAfterAFrame());
        else DispatchOnEnableEvent();
    }

    private IEnumerator DispatchEventAfterAFrame()
    {
        yield return Wait.EndOfFrame;
        DispatchOnEnableEvent();
    }
}
