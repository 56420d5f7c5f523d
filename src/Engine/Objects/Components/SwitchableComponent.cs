namespace Engine;

/// <summary>The base of components with a switch of their own, which are behaviours and renderers.</summary>
public abstract class SwitchableComponent : Component, ISwitchable
{
    private protected SwitchableComponent() { }

    /// <summary>The component's own switch. It runs while this is on and its object is active.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;

            // Before the component was created, there is nothing to do: its creation will look at the switch. Constructors may set it too,
            // when there is no object yet.
            if (WasCreated) RunDueHooks();
        }
    } = true;

    public bool IsActiveAndEnabled => IsEnabled && !IsDying && Owner.IsActiveInHierarchy;

    private protected sealed override bool IsSwitchedOn => IsEnabled;
}
