namespace Framework.Core;

/// <summary>
/// Makes a whole indoor room lighter or darker while this component is switched on, as a ceiling lamp or drawn curtains do.
/// </summary>
[Saved]
public class FlatLightAmbient : FlatLightPrimitive
{
    public float amount; // from -1, which turns day into night, to 1, which turns night into day
    public bool wasEnabled; // the last IsEnabled, which counts again when the room is loaded

    // Events are only raised while the room is lit at all.
    private bool IsRoomLit => inited && manager is { enabled: true };

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        manager?.ambients.Add(this);

        // After a load, `inited` is already true, because it is saved.
        if (inited) IsEnabled = wasEnabled;
        else wasEnabled = IsEnabled;
        inited = true;
    }

    protected override void WhenEnabled()
    {
        LightRoom();
        if (IsRoomLit) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        LightRoom();
        if (IsRoomLit) base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        manager?.ambients.Remove(this);
        if (IsRoomLit) base.WhenDestroyed();
    }

    public void Toggle()
    {
        if (!IsRoomLit) return;
        IsEnabled = !IsEnabled;
        LightRoom(); // the line above does this too, but not if the object is hidden
        manager!.RefreshLighting(); // so that the change shows in this frame already
    }

    /// <summary>
    /// Lets the room's light change from the next frame on, after this component was switched on or off, or its object was shown or hidden.
    /// </summary>
    private void LightRoom()
    {
        if (!inited) return;
        wasEnabled = IsEnabled; // IsEnabled stays true when only the object is hidden
        manager?.RefreshAmbient();
    }
}
