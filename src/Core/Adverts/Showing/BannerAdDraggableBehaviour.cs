namespace Framework.Extensions.Freemium.Banner;

/// <summary>Hides the banner while a finger carries something close to it, and while a game or a map fills the screen.</summary>
[Saved]
public class BannerAdDraggableBehaviour : Behaviour
{
    private InputManager? _inputManager;
    private DailyGiftManager? _dailyGiftManager; // is paused by everything that fills the screen
    private BannerAdHandler? _handler;
    private float _maxYPos; // units: the banner hides when a thing that is carried reaches up to here
    private RefCounter.Handle? _handle; // keeps the banner hidden; null while it may be shown

    public static BannerAdDraggableBehaviour Create(BannerAdHandler handler, float maxYPos)
    {
        var created = new GameObject(nameof(BannerAdDraggableBehaviour)).AddComponent<BannerAdDraggableBehaviour>();
        created._inputManager = ManagerRunner.Find<InputManager>();
        created._handler = handler;
        created._maxYPos = maxYPos;
        created._dailyGiftManager = ManagerRunner.Find<DailyGiftManager>();
        return created;
    }

    protected override void Update(float seconds)
    {
        if (_handler == null || _inputManager == null) return;
        bool isScreenFilled = _dailyGiftManager is { IsPaused: true };
        if (isScreenFilled || IsSomethingCarriedToBanner())
        {
            _handle ??= _handler.GetHideCounterHandle();
        }
        else if (_handle is { } held)
        {
            _handle = null;
            held.Dispose();
        }
    }

    private bool IsSomethingCarriedToBanner()
    {
        if (_inputManager!.InputsCount == 0) return false;
        foreach (IInput? held in _inputManager.InputData.Values)
        {
            if (held is not Draggable thing || thing == null) continue;
            float top = thing.GameObject.FindBoxOfPictures().Max.Y;
            if (top >= _maxYPos) return true;
        }
        return false;
    }
}
