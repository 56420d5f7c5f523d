using Framework.Extensions.Freemium;

namespace Framework.Core.Managers;

/// <summary>
/// Sets the adverts up once the saves can be read, and before the first room loads. A game that stays offline never hears of them.
/// </summary>
[Manager(isUnique: false)]
public class FreemiumManager : ManagerBase
{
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
