namespace Framework.Extensions.Freemium.Banner;

/// <summary>Gets the banner out of the way of whatever a finger carries up to it, and of a game that fills the screen.</summary>
[Saved]
public class BannerAdDraggableBehaviour : Behaviour
{
    private InputManager? _inputManager;
    private DailyGiftManager? _dailyGiftManager; // is paused by all that has the screen to itself
    private BannerAdHandler? _handler;
    private float _maxYPos;
    private RefCounter.Handle? _handle;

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
        if (_dailyGiftManager is { IsPaused: true } || IsSomethingHigh())
        {
            _handle ??= _handler.GetHideCounterHandle();
        }
        else if (_handle is { } held)
        {
            _handle = null;
            held.Dispose();
        }
    }

    private bool IsSomethingHigh()
    {
        if (_inputManager!.InputsCount == 0) return false;
        foreach (IInput? held in _inputManager.InputData.Values)
        {
            if (held is Draggable thing && thing != null && thing.GameObject.FindBoxOfPictures().Max.Y >= _maxYPos) return true;
        }
        return false;
    }
}
