namespace Framework.Extensions;

/// <summary>Raises events when its object is shown, hidden or destroyed, for content to wire.</summary>
[Saved]
public class MonoBehaviourEvents : Behaviour
{
    public bool waitAFrameAfterOnEnable; // raise onEnable at the end of the frame; not for the first time
    public FrameworkEvent onEnable = new();
    public FrameworkEvent onDisable = new();
    public FrameworkEvent onDestroy = new();

    public event Action<MonoBehaviourEvents>? OnEnabled;
    public event Action<MonoBehaviourEvents>? OnDisabled;
    public event Action<MonoBehaviourEvents>? OnDestroyed;

    // WhenEnabled does nothing before Start. So the first event is raised from here, when everything that is wired to it has been created.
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
