using Framework.UI;

namespace Framework.Core;

/// <summary>The present that hops in a corner after the child said "later". A tap brings the popup back.</summary>
public class MenuCollectLater : BaseMenuItem, IPressHandler, IReleaseHandler
{
    private const float MINIMUM_SCALE_VALUE = 0.8f;
    private const float MAXIMUM_SCALE_VALUE = 1.2f;
    private const float CLICK_SCALE_DURATION = 0.1f; // seconds
    private const float JUMP_TWEEN_DURATION = 0.5f; // seconds
    private const float JUMP_TWEEN_MIN_DELAY = 5; // seconds
    private const float JUMP_TWEEN_MAX_DELAY = 10; // seconds
    private const float JUMP_TWEEN_MAX_Y = 25; // canvas units

    public AudioClip? giftPointerUpSound;

    private DailyGiftManager? _dailyGiftManager;
    private MenuCharacter? _menuCharacter;
    private bool _hiddenByMenuCharacter;
    private bool _isShowing;
    private bool _wasSetUp;
    private float? _restingHeight;

    /// <summary>A gift is waiting, so the button belongs on the screen whenever the child plays where it is offered.</summary>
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
        _menuCharacter?.OnOpened -= MenuCharacter_OnOpened;
        _menuCharacter?.OnClosed -= MenuCharacter_OnClosed;
        Transform.KillTweens();
    }

    public override void Show()
    {
        SetUp();
        WasShown = true;
        if (_dailyGiftManager is { IsOfferedHere: false }) return;
        if (_menuCharacter is { isOpen: true }) // it would lie on somebody's picture
        {
            _hiddenByMenuCharacter = true;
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
        SoundManager.GetSoundManager()?.Play(giftPointerUpSound); // not from here: a hidden thing is silent
        Transform.LocalScale = Vector3.One;
        _dailyGiftManager?.ShowCurrentDayGiftWindow();
        Hide();
    }

    // The first room's preset may hide the button before its own first frame, which then never comes.
    private void SetUp()
    {
        if (_wasSetUp) return;
        _wasSetUp = true;
        _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>();
        _menuCharacter = ManagerRunner.Find<MenuManager>()?.menuCharacter;
        _dailyGiftManager?.OnCollectLater += DailyGiftManager_OnCollectLater;
        _dailyGiftManager?.OnCollected += DailyGiftManager_OnCollected;
        _dailyGiftManager?.OnCollectTry += DailyGiftManager_OnCollectTry;
        _menuCharacter?.OnOpened += MenuCharacter_OnOpened;
        _menuCharacter?.OnClosed += MenuCharacter_OnClosed;
    }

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

    private void DailyGiftManager_OnCollectTry() => DailyGiftManager_OnCollected();

    private void DailyGiftManager_OnCollected()
    {
        WasShown = _hiddenByMenuCharacter = false;
        Hide();
    }

    private void MenuCharacter_OnOpened(int category)
    {
        if (!_isShowing) return;
        Hide();
        _hiddenByMenuCharacter = true;
    }

    private void MenuCharacter_OnClosed(int category)
    {
        if (_hiddenByMenuCharacter) Show();
        _hiddenByMenuCharacter = false;
    }
}
