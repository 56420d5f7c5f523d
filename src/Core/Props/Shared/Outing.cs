namespace Framework.Core;

/// <summary>
/// The view has left the room for a while, or a map hides it: there are no menus, nothing pops up, and the back key brings the room
/// back.
/// </summary>
public sealed class Outing(Component prop, Action comeHome)
{
    private ManagerRunner? _runner;
    private DailyGiftManager? _gifts;
    private MenuManager? _menus;

    public bool IsOn { get; private set; }

    public void Begin()
    {
        if (IsOn) return;
        IsOn = true;
        _runner = ManagerRunner.FindManagerRunner();
        _gifts = _runner?.GetManager<DailyGiftManager>();
        _runner?.RunningMiniGames += 1;
        _gifts?.MakeWayFor(this);
        _menus = _runner?.GetManager<MenuManager>();
        _menus?.ChangeToDisabled();
        _menus?.menuGift.OrNone()?.CloseBookInstant(); // opened by one hand while the other set off
        _runner?.GetManager<PhoneSystemManager>()?.HidePhoneUI();
        OpenViews.Add(prop, comeHome);
    }

    /// <summary>Nothing happens if the view is at home.</summary>
    public void End()
    {
        if (!IsOn) return;
        IsOn = false;
        OpenViews.Remove(prop);
        _runner.OrNone()?.RunningMiniGames -= 1;
        _gifts.OrNone()?.ReturnFrom(this);
        if (_runner.OrNone()?.GetManager<RoomManager>() is { IsLoadingRoom: false }) _menus.OrNone()?.ChangeToGamePlay();
    }
}
