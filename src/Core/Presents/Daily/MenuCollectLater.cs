using Framework.UI;

namespace Framework.Core;

/// <summary>
/// A small present that waits in the corner of the screen after the child has chosen to collect the daily gift later. It hops now and then.
/// A tap opens the window with the gifts again.
/// </summary>
public class MenuCollectLater : BaseMenuItem, IPressHandler, IReleaseHandler
{
    private const float PRESSED_SCALE = 0.8f;

    // A hop begins after a rest of a random length. On its way up, the present gets narrow and tall.
    private const float MIN_REST_SECONDS = 5;
    private const float MAX_REST_SECONDS = 10;
    private const float RISING_SECONDS = 0.25f;
    private const float STRETCHING_SECONDS = 0.4f;
    private const float LANDING_SECONDS = 1;
    private const float HOP_HEIGHT = 25; // in the canvas's units
    private static readonly Vector3 _stretchedScale = new(0.8f, 1.2f, 1);

    public AudioClip? giftPointerUpSound;

    private DailyGiftManager? _dailyGiftManager;
    private MenuCharacter? _peopleStrip;
    private bool _isVisible;
    private bool _isHiddenByStrip; // the people strip is open, and the present comes back when it closes
    private bool _wasSetUp;
    private float? _restingHeight; // null until the present is first shown

    /// <summary>
    /// Whether a gift waits to be collected. The present is hidden all the same in rooms where this gift isn't offered, and while the child
    /// looks at the window with the gifts. As long as this is true, the <see cref="MenuManager"/> calls <see cref="Show"/> in each room.
    /// </summary>
    public bool WasShown { get; set; }

    private RectTransform Rect => (RectTransform)Transform;

    private float RestingHeight => _restingHeight ??= Rect.AnchoredPosition.Y;

    protected override void Start()
    {
        if (!_isVisible) Hide();
    }

    protected override void WhenDestroyed()
    {
        _dailyGiftManager?.OnCollectLater -= DailyGiftManager_OnCollectLater;
        _dailyGiftManager?.OnCollected -= DailyGiftManager_OnCollected;
        _dailyGiftManager?.OnCollectTry -= DailyGiftManager_OnCollectTry;
        _peopleStrip?.OnOpened -= MenuCharacter_OnOpened;
        _peopleStrip?.OnClosed -= MenuCharacter_OnClosed;
        Transform.KillTweens();
    }

    /// <summary>Notes that a gift waits, and shows the present if it may be seen now.</summary>
    public override void Show()
    {
        SetUp();
        WasShown = true;
        if (_dailyGiftManager is { IsOfferedHere: false }) return;
        if (_peopleStrip is { isOpen: true }) // the present would cover somebody's photograph
        {
            _isHiddenByStrip = true;
            return;
        }
        base.Show();
        Transform.KillTweens();
        Transform.LocalScale = Vector3.One;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = RestingHeight };
        HopAfterRest();
        _isVisible = true;
    }

    /// <summary>Hides the present. The gift still waits.</summary>
    public override void Hide()
    {
        SetUp();
        base.Hide();
        Transform.KillTweens();
        _isVisible = false;
    }

    public void OnPress(PointerEvent pointer) => Transform.LocalScale = new Vector3(PRESSED_SCALE);

    public void OnRelease(PointerEvent pointer)
    {
        SoundManager.GetSoundManager()?.Play(giftPointerUpSound); // not played at this object, which falls silent when it is hidden
        Transform.LocalScale = Vector3.One;
        _dailyGiftManager?.ShowCurrentDayGiftWindow();
        Hide();
    }

    /// <summary>
    /// Starts to listen to the gifts and to the people strip. Show and Hide call this, because <see cref="Start"/> isn't called while the
    /// present is hidden.
    /// </summary>
    private void SetUp()
    {
        if (_wasSetUp) return;
        _wasSetUp = true;
        _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>();
        _peopleStrip = ManagerRunner.Find<MenuManager>()?.menuCharacter;
        _dailyGiftManager?.OnCollectLater += DailyGiftManager_OnCollectLater;
        _dailyGiftManager?.OnCollected += DailyGiftManager_OnCollected;
        _dailyGiftManager?.OnCollectTry += DailyGiftManager_OnCollectTry;
        _peopleStrip?.OnOpened += MenuCharacter_OnOpened;
        _peopleStrip?.OnClosed += MenuCharacter_OnClosed;
    }

    /// <summary>Lets the present hop after a rest, and then again and again.</summary>
    private void HopAfterRest()
    {
        float rest = Chance.Range(MIN_REST_SECONDS, MAX_REST_SECONDS);
        Transform.TweenScale(_stretchedScale, STRETCHING_SECONDS, delay: rest).Eased(Ease.Linear);
        Rect.TweenAnchoredY(RestingHeight + HOP_HEIGHT, RISING_SECONDS, delay: rest).Eased(Ease.Linear).WhenComplete(Land);
    }

    private void Land()
    {
        Transform.TweenScale(1, LANDING_SECONDS).Eased(Ease.OutBounce);
        Rect.TweenAnchoredY(RestingHeight, LANDING_SECONDS).Eased(Ease.OutBounce).WhenComplete(HopAfterRest);
    }

    private void DailyGiftManager_OnCollectLater() => Show();

    private void DailyGiftManager_OnCollectTry() => StopWaiting();

    private void DailyGiftManager_OnCollected() => StopWaiting();

    /// <summary>Hides the present, because no gift waits any more.</summary>
    private void StopWaiting()
    {
        _isHiddenByStrip = false;
        WasShown = false;
        Hide();
    }

    private void MenuCharacter_OnOpened(int category)
    {
        if (!_isVisible) return;
        Hide();
        _isHiddenByStrip = true;
    }

    private void MenuCharacter_OnClosed(int category)
    {
        if (_isHiddenByStrip) Show();
        _isHiddenByStrip = false;
    }
}
