namespace Framework.Core;

/// <summary>
/// A while in which something else fills the screen instead of the room: a map, a game, or a sky that only the camera visits. The menus
/// and the phone are hidden, no gift appears, and the back key ends the outing.
/// </summary>
/// <param name="prop">What shows the map or the game.</param>
/// <param name="comeHome">Gives the room back when the back key is pressed. It must call <see cref="End"/>.</param>
public sealed class Outing(Component prop, Action comeHome)
{
    private ManagerRunner? _runner;
    private DailyGiftManager? _gifts;
    private MenuManager? _menus;

    public bool IsOn { get; private set; }

    /// <summary>Hides the menus and the phone. Does nothing if the outing has begun already.</summary>
    public void Begin()
    {
        if (IsOn) return;
        IsOn = true;
        _runner = ManagerRunner.FindManagerRunner();
        _gifts = _runner?.GetManager<DailyGiftManager>();
        _runner?.RunningMiniGames += 1;
        _gifts?.PauseFor(this);
        _menus = _runner?.GetManager<MenuManager>();
        _menus?.ChangeToDisabled();
        _menus?.menuGift.OrNone()?.CloseBookInstant(); // a second finger may have opened the sticker book just now
        _runner?.GetManager<PhoneSystemManager>()?.HidePhoneUI();
        OpenViews.Add(prop, comeHome);
    }

    /// <summary>Shows the menus again. Does nothing if there is no outing.</summary>
    public void End()
    {
        if (!IsOn) return;
        IsOn = false;
        OpenViews.Remove(prop);
        _runner.OrNone()?.RunningMiniGames -= 1;
        _gifts.OrNone()?.EndPauseFor(this);
        if (_runner.OrNone()?.GetManager<RoomManager>() is { IsLoadingRoom: false }) _menus.OrNone()?.ChangeToGamePlay();
    }
}
