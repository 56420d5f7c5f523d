namespace Engine;

/// <summary>A component that can be switched off by itself: behaviours and renderers.</summary>
public abstract class SwitchableComponent : Component, ISwitchable
{
    private protected SwitchableComponent() { }

    public bool IsEnabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Not yet created, its turn comes with its batch; a constructor has no object yet.
            if (WasCreated) RunDueHooks();
        }
    } = true;

    public bool IsActiveAndEnabled => IsEnabled && !IsDying && Owner.IsActiveInHierarchy;

    private protected sealed override bool IsSwitchedOn => IsEnabled;
}
