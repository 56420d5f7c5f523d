using Framework.UI;

namespace Framework.Extensions.Freemium.Banner;

/// <summary>
/// Asks for the banner while the child plays in a room, and asks that it be hidden behind loading screens and while the round menu is open.
/// In the main menu, nobody asks for the banner.
/// </summary>
public sealed class BannerAdBehaviour : IDisposable
{
    private readonly BannerAdHandler _handler;
    private readonly RoomManager? _roomManager;
    private readonly MenuMain? _roundMenu;

    // At most one of them is held at a time.
    private RefCounter.Handle? _showHandle; // asks for the banner until it is disposed of
    private RefCounter.Handle? _hideHandle; // asks that the banner be hidden until it is disposed of

    public BannerAdBehaviour(BannerAdHandler handler)
    {
        _handler = handler;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roundMenu = ManagerRunner.Find<MenuManager>()?.menuMain;
        _roomManager?.OnLoadingScreenShow += Hide;
        _roomManager?.OnLoadingScreenHide += TryShow;
        _roundMenu?.OnMenuOpen += Hide;
        _roundMenu?.OnMenuClose += TryShow;
    }

    /// <summary>No longer asks that the banner be hidden, and asks for it if the child is playing in a room.</summary>
    public void TryShow()
    {
        bool isMenuOpen = _roundMenu is { IsOpen: true };
        bool isInRoom = _roomManager?.CurrentRoom is { RoomType: not Room.RoomTypes.MainMenu };
        bool isPlaying = isInRoom && !isMenuOpen;

        // An earlier call may have asked for the banner. That request must end before the one that hides it, or the banner would flash up.
        if (!isPlaying) Release(ref _showHandle);
        Release(ref _hideHandle);
        if (isPlaying) _showHandle ??= _handler.GetShowCounterHandle();
    }

    public void Hide()
    {
        Release(ref _showHandle);
        _hideHandle ??= _handler.GetHideCounterHandle();
    }

    /// <summary>
    /// Stops listening. The two handles are left as they are, because disposing of them could show the banner once more, and the counters
    /// behind them end together with the <see cref="BannerAdHandler"/>.
    /// </summary>
    public void Dispose()
    {
        _roomManager?.OnLoadingScreenShow -= Hide;
        _roomManager?.OnLoadingScreenHide -= TryShow;
        _roundMenu?.OnMenuOpen -= Hide;
        _roundMenu?.OnMenuClose -= TryShow;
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
