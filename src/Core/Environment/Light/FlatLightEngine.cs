namespace Framework.Core;

/// <summary>
/// Lets night fall and day break bit by bit. The light's controller is no component, and so can't do this in each frame itself. This
/// component does it for the controller, on the object of the <see cref="Managers.ManagerRunner"/>.
/// </summary>
[Saved]
public class FlatLightEngine : Behaviour
{
    private const float CHANGE_PER_SECOND = 1; // from full day to full night

    public FlatLightController? manager;
    public bool refresh; // whether it isn't yet as dark outdoors as was set

    protected override void Update(float seconds)
    {
        if (!refresh || manager is not { enabled: true }) return;
        manager.currentPercent = Maths.MoveTowards(manager.currentPercent, manager.realPercent, CHANGE_PER_SECOND * seconds);
        if (Maths.Approximately(manager.currentPercent, manager.realPercent))
        {
            manager.currentPercent = manager.realPercent;
            refresh = false;
        }
        manager.RefreshLighting();
    }
}
