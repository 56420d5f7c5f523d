namespace Framework.Core;

/// <summary>The popup with the seven days, out of which today's gift bursts. Its first child is the panel.</summary>
public partial class DailyGiftMenu : Behaviour
{
    public const string LOCALIZATION_KEY = "daily_gifts_label_today";
    public const string DAY_KEY_PREFIX = "daily_gifts_label_day_";

    private const float SHOW_SCALE_SPEED = 0.7f; // seconds
    private const float SHOWOFF_SPEED = 1.3f; // seconds
    private const float HIDE_SPEED = SHOW_SCALE_SPEED / 2; // seconds

    public Sprite? currentIconBG;
    public Sprite? lockedIconBG; // by default the first icon's background
    public bool isShown;
    public Transform giftParent = null!; // of the seven icons, in the order of their days
    public Button? collectButton;
    public Button? collectLaterButton;

    private Sprite? _iconSprite;
    private Sprite? _backgroundSprite;
    private Icon[] _icons = [];
    private float _iconScale;
    private float _maxAlpha;
    private DailyGiftManager _dailyGiftManager = null!;
    private SoundManager? _soundManager;
    private RoomManager? _roomManager;
    private Image _backgroundImage = null!;
    private Transform _contentTransform = null!;
    private Transform? _showGiftTransform;

    private SoundManagerData? Clips => _soundManager?.soundManagerData;

    private Icon? Today => _icons.ElementAtOrDefault(_dailyGiftManager.GiftIndex + 1);

    protected override void Start()
    {
        _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>()!;
        _soundManager = SoundManager.GetSoundManager();
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        Listen(collectButton, Collect, "No Accept Button found in DailyGiftMenu!");
        Listen(collectLaterButton, CollectLater, "No Accept Later Button found in DailyGiftMenu!");
        ReadIcons();

        _backgroundImage = GetRequiredComponent<Image>();
        _maxAlpha = _backgroundImage.Color.A;
        _contentTransform = Transform.GetChild(0);
        HideImmediate();
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    /// <param name="index">The last day, from 0, that has a check mark.</param>
    public void Show(int index)
    {
        if (isShown) return;
        StandStill();
        foreach ((int day, Icon icon) in _icons.Index()) Dress(icon, day, isChecked: day <= index);

        _backgroundImage.RectTransform.Stretch();
        _backgroundImage.TweenAlpha(_maxAlpha, SHOW_SCALE_SPEED);
        _contentTransform.LocalScale = Vector3.Zero;
        _contentTransform.TweenScale(1, SHOW_SCALE_SPEED).Eased(Ease.OutElastic, amplitude: 0.2f).WhenComplete(ShowGift);
        Play(Clips?.dailyGiftPopup);
        GameObject.IsActiveSelf = isShown = true;
    }

    public void Hide()
    {
        StandStill();
        _backgroundImage.TweenAlpha(0, HIDE_SPEED);
        _contentTransform.TweenScale(0, HIDE_SPEED).WhenComplete(HideImmediate);
    }

    public void HideImmediate()
    {
        StandStill();
        _backgroundImage.Color = _backgroundImage.Color.WithAlpha(0);
        _contentTransform.LocalScale = Vector3.Zero;
        GameObject.IsActiveSelf = isShown = false;
    }

    public void Collect()
    {
        _dailyGiftManager.TryToCollectGift();
        Play(Clips?.dailyGiftCollect);
        Hide();
    }

    public void CollectLater()
    {
        _dailyGiftManager.TryToCollectGiftLater();
        Hide();
    }

    private void Listen(Button? button, Action click, string errorWithout)
    {
        if (button != null) button.Clicked.AddListener(click);
        else Debug.LogError(errorWithout, this);
    }

    private void ReadIcons()
    {
        _icons = [.. giftParent.Children.Take(DailyGiftManagerData.DAY_COUNT).Select(day => new Icon(day))];
        foreach (Icon icon in _icons) icon.Shine.GameObject.IsActiveSelf = false;

        Icon first = _icons[0];
        _iconSprite = first.Picture.Sprite;
        _backgroundSprite = first.Background.Sprite;
        _iconScale = first.Picture.Transform.LocalScale.X;
        lockedIconBG = lockedIconBG.OrNone() ?? _backgroundSprite;
    }

    private void Dress(Icon icon, int day, bool isChecked)
    {
        DailyGiftManagerData data = _dailyGiftManager.data;
        Gift? gift = data.GetDailyGift(day);
        if (icon == Today && gift?.reference is { GameObject: null } && !data.triggerInAllRooms)
        {
            Debug.Log("Daily Gift not found on the Triggered Scene! "
                + "Make sure the referenced game objects are active on the scene!");
        }

        bool isKnown = day <= _dailyGiftManager.GiftIndex;
        string label = DAY_KEY_PREFIX + (day + 1);
        icon.Show(isKnown ? _backgroundSprite : lockedIconBG, isKnown ? gift?.icon : _iconSprite, _iconScale, label);
        icon.Check.GameObject.IsActiveSelf = isChecked;
    }

    // A copy of today's icon performs, in front of its neighbours.
    private void ShowGift()
    {
        if (Today is not { } today)
        {
            ShowFinished();
            return;
        }
        Sprite? gift = _dailyGiftManager.data.GetDailyGift(_dailyGiftManager.GiftIndex + 1)?.icon;
        today.Show(currentIconBG, gift, _iconScale, LOCALIZATION_KEY);

        _showGiftTransform = Clone(today.Background.Transform, giftParent.Parent, keepWorld: true);
        new Icon(_showGiftTransform).Burst(SHOWOFF_SPEED).WhenComplete(ShowFinished);
        Play(Clips?.dailyGiftReveal);
        today.IsDrawn = false;
    }

    private void ShowFinished()
    {
        EndReveal();
        SetButtons(usable: true);
    }

    private void EndReveal()
    {
        foreach (Icon icon in _icons) icon.IsDrawn = true;
        DestroyNow(GameObject.Of(_showGiftTransform));
    }

    private void StandStill()
    {
        SetButtons(usable: false);
        _contentTransform.KillTweens();
        _backgroundImage.KillTweens();
        EndReveal();
    }

    private void SetButtons(bool usable)
    {
        collectButton?.IsInteractable = usable;
        collectLaterButton?.IsInteractable = usable;
    }

    private void Play(AudioClip? clip) => _soundManager?.Play(clip);

    private void RoomManager_OnRoomBeforeSave(Room room) => HideImmediate();
}
