namespace Framework.Extensions;

/// <summary>Raises events when its object is shown, hidden or destroyed, for content to wire.</summary>
[Saved]
public class MonoBehaviourEvents : Behaviour
{
    public bool waitAFrameAfterOnEnable; // raise onEnable only at the end of the frame in which the object is shown
    public FrameworkEvent onEnable = new();
    public FrameworkEvent onDisable = new();
    public FrameworkEvent onDestroy = new();

    public event Action<MonoBehaviourEvents>? OnEnabled;
    public event Action<MonoBehaviourEvents>? OnDisabled;
    public event Action<MonoBehaviourEvents>? OnDestroyed;

    // The engine also calls WhenEnabled before Start, but this raises no event yet, because what is wired to it may not have been created.
    protected override void Start() => WhenEnabled();

    protected override void WhenEnabled()
    {
        if (waitAFrameAfterOnEnable && WasStarted) StartRoutine(DispatchEventAfterAFrame());
        else DispatchOnEnableEvent();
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

    public void DispatchOnEnableEvent()
    {
        if (!WasStarted) return;
        onEnable?.Invoke();
        OnEnabled?.Invoke(this);
    }

    private IEnumerator DispatchEventAfterAFrame()
    {
        yield return Wait.EndOfFrame;
        DispatchOnEnableEvent();
    }
}
