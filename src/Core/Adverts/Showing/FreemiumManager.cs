using Framework.Extensions.Freemium;

namespace Framework.Core.Managers;

/// <summary>
/// Sets up the adverts when the game starts, or as soon as the device is online. A game that stays offline has no adverts.
/// </summary>
[Manager(isUnique: false)]
public class FreemiumManager : ManagerBase
{
    // After the manager that can read saves, and before the one that loads the first room.
    public override int Order => ManagerOrder.FREEMIUM_MANAGER;

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        Platform.Current.ReachabilityChanged += SetUpOnceOnline;
        SetUpOnceOnline();
    }

    protected override void WhenDestroyed() => Platform.Current.ReachabilityChanged -= SetUpOnceOnline;

    private void SetUpOnceOnline()
    {
        if (Platform.Current.Reachability == Reachability.None) return;
        Platform.Current.ReachabilityChanged -= SetUpOnceOnline;
        FreemiumAds.Initialize();
    }
}
