namespace Framework.Core;

/// <summary>
/// The base of everything that takes part in the lighting of a room: what is lit (<see cref="FlatLightBase"/>), lamps
/// (<see cref="FlatLightSource"/>), and what makes the whole room lighter or darker (<see cref="FlatLightAmbient"/>).
/// </summary>
public abstract class FlatLightPrimitive : Behaviour
{
    public FrameworkEventTransform Enabled = new();
    public FrameworkEventTransform Disabled = new();

    // Whether Init was ever called. As this is saved, it is also true when Init is called for the first time after a load. Subclasses set
    // it.
    public bool inited;

    // These two are for code. Content wires the two events above, which are raised at the same moments.
    public event Action<FlatLightPrimitive>? OnEnabled;
    public event Action<FlatLightPrimitive>? OnDisabled;

    public event Action? onDestroyed;

    public FlatLightController? manager { get; private set; }

    /// <summary>Begins to take part in the lighting. The controller calls this at every room load.</summary>
    /// <param name="controller">The controller of the light. Null stands for that of the running game.</param>
    public virtual void Init(FlatLightController? controller = null) => SetManager(controller ?? GetManager());

    public virtual void SetManager(FlatLightController? controller) => manager = controller;

    /// <summary>
    /// Returns the light's controller of the running game. If the game has none, this returns null and switches off this component.
    /// </summary>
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
