namespace Framework.Core.Managers;

/// <summary>Sets how often the game ticks, and keeps the screen awake while a child looks at it.</summary>
[Manager(isUnique: true)]
public class QualitySettingsManager : ManagerBase
{
    public int TargetFramerate = 30;

    public override int Order => ManagerOrder.QUALITY_MANAGER;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        Time.TargetFrameRate = TargetFramerate;
        Platform.Current.SleepTimeout = Platform.NEVER_SLEEP;
    }
}
