namespace Framework.Core;

/// <summary>While it is on, the whole room indoors is lighter (a ceiling lamp) or darker (drawn curtains).</summary>
[Saved]
public class FlatLightAmbient : FlatLightPrimitive
{
    public float amount; // 1 turns night into day, -1 day into night
    public bool wasEnabled;

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        manager?.ambients.Add(this);
        if (inited) IsEnabled = wasEnabled;
        else
        {
            wasEnabled = IsEnabled;
            inited = true;
        }
    }

    protected override void WhenEnabled()
    {
        if (ShowSwitch()) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        if (ShowSwitch()) base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        if (!inited || manager is not { enabled: true }) return;
        manager.ambients.Remove(this);
        base.WhenDestroyed();
    }

    public void Toggle()
    {
        if (!inited || manager is not { enabled: true }) return;
        wasEnabled = IsEnabled = !IsEnabled;
        manager.RefreshLighting();
        manager.RefreshAmbient();
    }

    private bool ShowSwitch()
    {
        if (!inited) return false;
        wasEnabled = IsEnabled; // its own switch: hidden with its object, it must not come back switched off
        manager?.RefreshAmbient();
        return manager is { enabled: true };
    }
}
