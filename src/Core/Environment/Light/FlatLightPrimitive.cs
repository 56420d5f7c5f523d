namespace Framework.Core;

/// <summary>Anything that gives, takes or shifts light: knows the controller, and tells when it is switched.</summary>
public abstract class FlatLightPrimitive : Behaviour
{
    public FrameworkEventTransform Enabled = new();
    public FrameworkEventTransform Disabled = new();
    public bool inited;

    public event Action<FlatLightPrimitive>? OnEnabled;
    public event Action<FlatLightPrimitive>? OnDisabled;

    public event Action? onDestroyed;

    public FlatLightController? manager { get; private set; }

    /// <param name="controller">None means that of the running game.</param>
    public virtual void Init(FlatLightController? controller = null) => SetManager(controller ?? GetManager());

    public virtual void SetManager(FlatLightController? controller) => manager = controller;

    public FlatLightController? GetManager()
    {
        if (ManagerRunner.Find<EnvironmentManager>() is not { } environment) return null;
        if (environment.flatLightManager is { } controller) return controller;
        Debug.LogWarning($"FlatLightController not found for <b>{Name}</b>", this);
        IsEnabled = false;
        return null;
    }

    protected override void WhenEnabled()
    {
        OnEnabled?.Invoke(this);
        Enabled?.Invoke(Transform);
    }

    protected override void WhenDisabled()
    {
        OnDisabled?.Invoke(this);
        Disabled?.Invoke(Transform);
    }

    protected override void WhenDestroyed() => onDestroyed?.Invoke();
}
