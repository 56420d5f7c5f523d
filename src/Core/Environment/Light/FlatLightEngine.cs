namespace Framework.Core;

/// <summary>Lets night fall and day break, each in one second, and asks for the passes that show it.</summary>
[Saved]
public class FlatLightEngine : Behaviour
{
    public FlatLightController? manager;
    public bool refresh;

    protected override void Update(float seconds)
    {
        if (!refresh || manager is not { enabled: true }) return;
        manager.currentPercent = Maths.MoveTowards(manager.currentPercent, manager.realPercent, seconds);
        if (Maths.Approximately(manager.currentPercent, manager.realPercent))
        {
            manager.currentPercent = manager.realPercent;
            refresh = false;
        }
        manager.RefreshLighting();
    }
}
