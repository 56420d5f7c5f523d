using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Shows and hides the phone, in a game that has one.</summary>
[Manager(isUnique: false)]
public class PhoneSystemManager : ManagerBase
{
    public PhoneUI? phoneUI;

    public override int Order => ManagerOrder.PHONE_SYSTEM_MANAGER;

    /// <summary>A vehicle that was called is about to come into the street.</summary>
    public bool HasScheduledTask { get; set; }

    public void ShowPhoneUI() => phoneUI.OrNone()?.GameObject.IsActiveSelf = true;

    public void HidePhoneUI() => phoneUI.OrNone()?.GameObject.IsActiveSelf = false;
}
