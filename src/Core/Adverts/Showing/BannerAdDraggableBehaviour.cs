namespace Framework.Extensions.Freemium.Banner;

/// <summary>
/// Hides the banner at the upper edge of the screen while a finger carries something close to it, and while a game or a map fills the
/// screen.
/// </summary>
[Saved]
public class BannerAdDraggableBehaviour : Behaviour
{
    private InputManager? _inputManager;
    private DailyGiftManager? _dailyGiftManager;
    private BannerAdHandler? _handler;
    private float _bannerBottomY; // units
    private RefCounter.Handle? _hiding; // keeps the banner hidden; null while it may be shown

    /// <summary>Everything that fills the screen pauses the daily gifts.</summary>
    private bool IsScreenFilled => _dailyGiftManager is { IsPaused: true };

    /// <param name="bannerBottomY">The height from which on a carried thing hides the banner, in units.</param>
    public static BannerAdDraggableBehaviour Create(BannerAdHandler handler, float bannerBottomY)
    {
        var created = new GameObject(nameof(BannerAdDraggableBehaviour)).AddComponent<BannerAdDraggableBehaviour>();
        created._inputManager = ManagerRunner.Find<InputManager>();
        created._handler = handler;
        created._bannerBottomY = bannerBottomY;
        created._dailyGiftManager = ManagerRunner.Find<DailyGiftManager>();
        return created;
    }

    protected override void Update(float seconds)
    {
        if (_handler == null || _inputManager == null) return;
        if (IsScreenFilled || IsSomethingCarriedToBanner(_inputManager))
        {
            _hiding ??= _handler.GetHideCounterHandle();
        }
        else if (_hiding is { } held)
        {
            _hiding = null;
            held.Dispose();
        }
    }

    private bool IsSomethingCarriedToBanner(InputManager fingers)
    {
        foreach (IInput? held in fingers.InputData.Values)
        {
            if (held is not Draggable thing || thing == null) continue;
            float top = thing.GameObject.FindBoxOfPictures().Max.Y;
            if (top >= _bannerBottomY) return true;
        }
        return false;
    }
}
