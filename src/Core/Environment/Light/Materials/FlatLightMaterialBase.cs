namespace Framework.Core;

/// <summary>A receiver for renderers that have no colour of their own, and are lit through their material's.</summary>
public abstract class FlatLightMaterialBase : FlatLightBase
{
    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        FindModules();
        inited = true;
        if (IsEnabled) WhenEnabled();
        else WhenDisabled();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        manager?.receivers.Add(this);
        manager?.RefreshLighting(); // the light may have changed while it was off, and in a room without lamps no pass is due
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        manager?.receivers.Remove(this);
    }

    public override void CleanTargets() { }

    public override void OnLightChange(Color light)
    {
        base.OnLightChange(light);
        if (shouldLightChange) Recolor(light, shareOfSources: receiveSources);
    }

    /// <summary>Finds what it lights; called again at each room load.</summary>
    protected abstract void FindModules();
}
