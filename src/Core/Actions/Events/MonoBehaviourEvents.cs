namespace Framework.Extensions;

/// <summary>Lets content wire the moments at which its object is shown, hidden and destroyed.</summary>
[Saved]
public class MonoBehaviourEvents : Behaviour
{
    public bool waitAFrameAfterOnEnable;
    public FrameworkEvent onEnable = new();
    public FrameworkEvent onDisable = new();
    public FrameworkEvent onDestroy = new();

    public event Action<MonoBehaviourEvents>? OnEnabled;
    public event Action<MonoBehaviourEvents>? OnDisabled;
    public event Action<MonoBehaviourEvents>? OnDestroyed;

    // The first enabling is told from here, when all that it may be wired to has been created.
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
