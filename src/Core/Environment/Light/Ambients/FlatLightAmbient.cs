namespace Framework.Core;

/// <summary>
/// Makes a whole indoor room lighter or darker while this component is switched on, as a ceiling lamp or drawn curtains do.
/// </summary>
[Saved]
public class FlatLightAmbient : FlatLightPrimitive
{
    public float amount; // from -1, which turns day into night, to 1, which turns night into day
    public bool wasEnabled; // a copy of IsEnabled, which is given back to it at each room load

    // Whether a change can be seen. Without that, no event is raised, and the list of ambients keeps this even when it is destroyed.
    private bool IsWorking => inited && manager is { enabled: true };

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        manager?.ambients.Add(this);
        if (inited)
        {
            IsEnabled = wasEnabled;
            return;
        }
        wasEnabled = IsEnabled;
        inited = true;
    }

    protected override void WhenEnabled()
    {
        LightRoom();
        if (IsWorking) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        LightRoom();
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
        LightRoom(); // if the object is hidden, the line above has not done this
        manager!.RefreshLighting();
    }

    /// <summary>Lets the room's light change after this component was switched on or off, or its object was shown or hidden.</summary>
    private void LightRoom()
    {
        if (!inited) return;
        wasEnabled = IsEnabled; // IsEnabled stays true when only the object is hidden
        manager?.RefreshAmbient();
    }
}
