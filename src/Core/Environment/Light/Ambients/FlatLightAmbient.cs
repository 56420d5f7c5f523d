namespace Framework.Core;

/// <summary>Makes a whole indoor room lighter or darker while it is switched on, as a ceiling lamp or drawn curtains do.</summary>
[Saved]
public class FlatLightAmbient : FlatLightPrimitive
{
    public float amount; // 1 turns night into day, -1 turns day into night
    public bool wasEnabled; // whether it was switched on when it last changed; it is so again after a load

    private bool IsWorking => inited && manager is { enabled: true };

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
        ShowSwitch();
        if (IsWorking) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        ShowSwitch();
        if (IsWorking) base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        if (!IsWorking) return;
        manager!.ambients.Remove(this);
        base.WhenDestroyed();
    }

    public void Toggle()
    {
        if (!IsWorking) return;
        IsEnabled = !IsEnabled;
        wasEnabled = IsEnabled;
        manager!.RefreshLighting();
        manager.RefreshAmbient();
    }

    /// <summary>Lets the room's light change after this was switched on or off, or its object was shown or hidden.</summary>
    private void ShowSwitch()
    {
        if (!inited) return;
        wasEnabled = IsEnabled; // this is still true if only the object was hidden
        manager?.RefreshAmbient();
    }
}
