namespace Framework.Core;

/// <summary>
/// The base of everything that takes part in the lighting of a room: what is lit (<see cref="FlatLightBase"/>), lamps
/// (<see cref="FlatLightSource"/>), and what makes the whole room lighter or darker (<see cref="FlatLightAmbient"/>).
/// </summary>
public abstract class FlatLightPrimitive : Behaviour
{
    // Saved data listens to these two events, and code listens to OnEnabled and OnDisabled.
    public FrameworkEventTransform Enabled = new();
    public FrameworkEventTransform Disabled = new();
    public bool inited; // whether Init has been called, at this visit to the room or at an earlier one; subclasses set this

    public event Action<FlatLightPrimitive>? OnEnabled;
    public event Action<FlatLightPrimitive>? OnDisabled;

    public event Action? onDestroyed;

    public FlatLightController? manager { get; private set; }

    /// <summary>Joins the lighting. The controller calls this at every room load.</summary>
    /// <param name="controller">Null stands for that of the running game.</param>
    public virtual void Init(FlatLightController? controller = null) => SetManager(controller ?? GetManager());

    public virtual void SetManager(FlatLightController? controller) => manager = controller;

    /// <summary>Finds the controller of the running game. If the game has none, this component is switched off.</summary>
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
