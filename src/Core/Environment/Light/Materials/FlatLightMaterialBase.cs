namespace Framework.Core;

/// <summary>
/// Lights renderers that have no colour of their own, such as those of ropes and smoke. The colour of their material is tinted instead.
/// </summary>
public abstract class FlatLightMaterialBase : FlatLightBase
{
    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        FindModules();
        inited = true;

        // Before each room load, the controller forgets what it lights. So this has to be added again, as if it had just been switched on.
        // That also raises the events for it.
        if (IsEnabled) WhenEnabled();
        else WhenDisabled();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        manager?.receivers.Add(this);
        manager?.RefreshLighting(); // the light may have changed while this was off
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        manager?.receivers.Remove(this);
    }

    public override void CleanTargets() { } // LitMaterial skips destroyed renderers

    public override void OnLightChange(Color light)
    {
        base.OnLightChange(light);
        Recolor(light, shareOfSources: receiveSources);
    }

    /// <summary>Finds the renderers to light. This is called again at each room load, and must keep what it has found before.</summary>
    protected abstract void FindModules();
}
