using Framework.UI;

namespace Framework.Extensions.Freemium.Banner;

/// <summary>
/// Asks for the banner while the child plays in a room. In the main menu, behind loading screens and while the round menu is open, it has
/// the banner hidden.
/// </summary>
public sealed class BannerAdBehaviour : IDisposable
{
    private readonly BannerAdHandler _handler;
    private readonly RoomManager? _roomManager;
    private readonly MenuManager? _menuManager;

    // At most one of them is held at a time. The banner is shown or hidden on behalf of this class until the handle is disposed of.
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

    /// <summary>Stops hiding the banner, and asks for it if the child is playing in a room.</summary>
    public void TryShow()
    {
        bool isMenuOpen = Menu is { IsOpen: true };
        bool isInRoom = _roomManager?.CurrentRoom is { RoomType: not Room.RoomTypes.MainMenu };
        bool isPlaying = isInRoom && !isMenuOpen;

        // A pause on the way to the main menu may have asked for the banner. This must end first, or the banner would flash up.
        if (!isPlaying) Release(ref _showHandle);
        Release(ref _hideHandle);
        if (isPlaying) _showHandle ??= _handler.GetShowCounterHandle();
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

    /// <summary>
    /// Disposes of a handle. The field is cleared first, because disposing shows or hides the banner at once, and this may call back into
    /// this class.
    /// </summary>
    private static void Release(ref RefCounter.Handle? handle)
    {
        RefCounter.Handle? held = handle;
        handle = null;
        held?.Dispose();
    }
}
