using Framework.UI;

namespace Framework.Core;

/// <summary>
/// A small present that waits in the corner of the screen after the child has chosen to collect the daily gift later. It hops now and then.
/// A tap opens the window with the gifts again.
/// </summary>
public class MenuCollectLater : BaseMenuItem, IPressHandler, IReleaseHandler
{
    private const float MINIMUM_SCALE_VALUE = 0.8f; // of a pressed present, and the width of one that hops
    private const float MAXIMUM_SCALE_VALUE = 1.2f; // the height of a present that hops
    private const float CLICK_SCALE_DURATION = 0.1f; // seconds
    private const float JUMP_TWEEN_DURATION = 0.5f; // seconds
    private const float JUMP_TWEEN_MIN_DELAY = 5; // seconds from one hop to the next
    private const float JUMP_TWEEN_MAX_DELAY = 10; // seconds
    private const float JUMP_TWEEN_MAX_Y = 25; // the height of a hop, in the canvas's units

    public AudioClip? giftPointerUpSound;

    private DailyGiftManager? _dailyGiftManager;
    private MenuCharacter? _peopleStrip;
    private bool _isHiddenByStrip; // the present comes back when the people strip closes
    private bool _isShowing;
    private bool _wasSetUp;
    private float? _restingHeight;

    /// <summary>
    /// Whether a gift waits to be collected. The present may be hidden all the same, such as in rooms where this gift isn't offered.
    /// </summary>
    public bool WasShown { get; set; }

    private RectTransform Rect => (RectTransform)Transform;

    private float RestingHeight => _restingHeight ??= Rect.AnchoredPosition.Y;

    protected override void Start()
    {
        if (!_isShowing) Hide();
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
        StartRepeatingJump();
        _isShowing = true;
    }

    public override void Hide()
    {
        SetUp();
        base.Hide();
        Transform.KillTweens();
        _isShowing = false;
    }

    public void OnPress(PointerEvent pointer) => Transform.LocalScale = new Vector3(MINIMUM_SCALE_VALUE);

    public void OnRelease(PointerEvent pointer)
    {
        SoundManager.GetSoundManager()?.Play(giftPointerUpSound); // not played at this object, which falls silent when it is hidden
        Transform.LocalScale = Vector3.One;
        _dailyGiftManager?.ShowCurrentDayGiftWindow();
        Hide();
    }

    // Show and Hide call this first, because they may be called before this object starts. Once it is hidden, it doesn't start any more.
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

    /// <summary>Lets the present hop after a while, and then again and again.</summary>
    private void StartRepeatingJump()
    {
        float delay = Chance.Range(JUMP_TWEEN_MIN_DELAY, JUMP_TWEEN_MAX_DELAY);
        var stretched = new Vector3(MINIMUM_SCALE_VALUE, MAXIMUM_SCALE_VALUE, 1);
        Transform.TweenScale(stretched, JUMP_TWEEN_DURATION - CLICK_SCALE_DURATION, delay).Eased(Ease.Linear);
        Rect.TweenAnchoredY(RestingHeight + JUMP_TWEEN_MAX_Y, JUMP_TWEEN_DURATION / 2, delay)
            .Eased(Ease.Linear).WhenComplete(MoveDown);
    }

    private void MoveDown()
    {
        Transform.TweenScale(1, 2 * JUMP_TWEEN_DURATION).Eased(Ease.OutBounce);
        Rect.TweenAnchoredY(RestingHeight, 2 * JUMP_TWEEN_DURATION).Eased(Ease.OutBounce).WhenComplete(StartRepeatingJump);
    }

    private void DailyGiftManager_OnCollectLater() => Show();

    private void DailyGiftManager_OnCollectTry() => HideForGood();

    private void DailyGiftManager_OnCollected() => HideForGood();

    private void HideForGood()
    {
        WasShown = _isHiddenByStrip = false;
        Hide();
    }

    private void MenuCharacter_OnOpened(int category)
    {
        if (!_isShowing) return;
        Hide();
        _isHiddenByStrip = true;
    }

    private void MenuCharacter_OnClosed(int category)
    {
        if (_isHiddenByStrip) Show();
        _isHiddenByStrip = false;
    }
}
