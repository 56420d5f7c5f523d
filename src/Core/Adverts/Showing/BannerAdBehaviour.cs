using Framework.UI;

namespace Framework.Extensions.Freemium.Banner;

/// <summary>Keeps the banner out of the main menu, of the round menu's way, and of loading screens.</summary>
public sealed class BannerAdBehaviour : IDisposable
{
    private readonly BannerAdHandler _handler;
    private readonly RoomManager? _roomManager;
    private readonly MenuManager? _menuManager;
    private RefCounter.Handle? _showHandle;
    private RefCounter.Handle? _hideHandle;

    public BannerAdBehaviour(BannerAdHandler handler)
    {
        _handler = handler;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _menuManager = ManagerRunner.Find<MenuManager>();
        _roomManager?.OnLoadingScreenShow += Hide;
        _roomManager?.OnLoadingScreenHide += TryShow;
        Menu?.OnMenuOpen += Hide;
        Menu?.OnMenuClose += TryShow;
    }

    private MenuMain? Menu => _menuManager?.menuMain;

    public void TryShow()
    {
        bool isAtPlay = Menu is not { IsOpen: true } && _roomManager?.CurrentRoom is { RoomType: not Room.RoomTypes.MainMenu };
        if (!isAtPlay) Release(ref _showHandle); // a pause on the way to the main menu has brought it back
        Release(ref _hideHandle);
        if (isAtPlay) _showHandle ??= _handler.GetShowCounterHandle();
    }

    public void Hide()
    {
        Release(ref _showHandle);
        _hideHandle ??= _handler.GetHideCounterHandle();
    }

    public void Dispose()
    {
        _roomManager?.OnLoadingScreenShow -= Hide;
        _roomManager?.OnLoadingScreenHide -= TryShow;
        Menu?.OnMenuOpen -= Hide;
        Menu?.OnMenuClose -= TryShow;
    }

    // Letting go is heard at once, and may ask here again.
    private static void Release(ref RefCounter.Handle? handle)
    {
        RefCounter.Handle? held = handle;
        handle = null;
        held?.Dispose();
    }
}
