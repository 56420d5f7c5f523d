namespace Framework.Core;

/// <summary>
/// Lets night fall and day break, each within a second. It stands on the object of the <see cref="Managers.ManagerRunner"/> and works for
/// the light's controller, which is no component and so has no frames of its own.
/// </summary>
[Saved]
public class FlatLightEngine : Behaviour
{
    public FlatLightController? manager;
    public bool refresh; // whether the light must change until it fits the hour

    protected override void Update(float seconds)
    {
        if (!refresh || manager is not { enabled: true }) return;
        manager.currentPercent = Maths.MoveTowards(manager.currentPercent, manager.realPercent, step: seconds);
        if (Maths.Approximately(manager.currentPercent, manager.realPercent))
        {
            manager.currentPercent = manager.realPercent;
            refresh = false;
        }
        manager.RefreshLighting();
    }
}
