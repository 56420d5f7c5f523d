namespace Framework.Core.Managers;

/// <summary>Sets how many frames a second the game has, and keeps the device from switching off its screen.</summary>
[Manager(isUnique: true)]
public class QualitySettingsManager : ManagerBase
{
    public int TargetFramerate = 30; // frames per second

    public override int Order => ManagerOrder.QUALITY_MANAGER;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        Time.TargetFrameRate = TargetFramerate;
        Platform.Current.SleepTimeout = Platform.NEVER_SLEEP;
    }
}
