namespace Framework.Core.Managers;

/// <summary>Sets the adverts up once the saves can be read, and before the first room loads.</summary>
[Manager(isUnique: false)]
public class FreemiumManager : ManagerBase
{
    public override int Order => ManagerOrder.FREEMIUM_MANAGER;

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        Framework.Extensions.Freemium.FreemiumAds.Initialize();
    }
}
