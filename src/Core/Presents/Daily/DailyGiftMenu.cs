namespace Framework.Core;

/// <summary>
/// The window with the week's gifts, which opens once a day. It has a card for each day. Today's gift is revealed, and the child chooses
/// whether to collect it now or later.
/// </summary>
/// <remarks>The first child of this object is the panel, which grows as the window opens. The object itself darkens the screen.</remarks>
public partial class DailyGiftMenu : Behaviour
{
    /// <summary>The key of the word "today" in the language files.</summary>
    public const string LOCALIZATION_KEY = "daily_gifts_label_today";

    /// <summary>The key of a day's label in the language files, but for the day's number, from 1.</summary>
    public const string DAY_KEY_PREFIX = "daily_gifts_label_day_";

    private const float OPENING_SECONDS = 0.7f;
    private const float REVEAL_SECONDS = 1.3f;
    private const float CLOSING_SECONDS = OPENING_SECONDS / 2;

    public Sprite? currentIconBG; // the background of today's card
    public Sprite? lockedIconBG; // the background of days to come; if it isn't set, all days have the same
    public bool isShown;
    public Transform giftParent = null!; // of the seven cards, in the order of their days
    public Button? collectButton;
    public Button? collectLaterButton;

    // How the first card looked at the start. Days to come get its picture, and days that are over its background.
    private Sprite? _wrappedGift;
    private Sprite? _usualBackground;
    private float _pictureScale; // of each card's picture

    private Icon[] _icons = []; // the seven cards
    private float _maxAlpha; // of the dark background
    private DailyGiftManager _dailyGiftManager = null!;
    private SoundManager? _soundManager;
    private RoomManager? _roomManager;
    private Image _backgroundImage = null!;
    private Transform _panel = null!;
    private Transform? _revealedCard; // a copy of today's card, which exists while the gift is revealed

    private SoundManagerData? Clips => _soundManager?.soundManagerData;

    private int LastCollectedDay => _dailyGiftManager.GiftIndex; // -1 before the first gift

    private int TodayIndex => LastCollectedDay + 1;

    /// <summary>Today's card, or null once all gifts of the week were collected.</summary>
    private Icon? Today => _icons.ElementAtOrDefault(TodayIndex);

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
        _panel = Transform.GetChild(0);
        HideImmediate();
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    /// <summary>Opens the window and reveals today's gift.</summary>
    /// <param name="index">
    /// The last day that gets a check mark, from 0, or -1 for none. The game marks all gifts that were collected.
    /// </param>
    public void Show(int index)
    {
        if (isShown) return;
        Reset();
        foreach ((int day, Icon icon) in _icons.Index()) ShowDay(icon, day, isChecked: day <= index);

        _backgroundImage.RectTransform.Stretch();
        _backgroundImage.TweenAlpha(_maxAlpha, OPENING_SECONDS);
        _panel.LocalScale = Vector3.Zero;
        _panel.TweenScale(1, OPENING_SECONDS).Eased(Ease.OutElastic, amplitude: 0.2f).WhenComplete(RevealGift);
        Play(Clips?.dailyGiftPopup);
        isShown = true;
        GameObject.IsActiveSelf = true;
    }

    /// <summary>Lets the window shrink until it is gone.</summary>
    public void Hide()
    {
        Reset();
        _backgroundImage.TweenAlpha(0, CLOSING_SECONDS);
        _panel.TweenScale(0, CLOSING_SECONDS).WhenComplete(HideImmediate);
    }

    public void HideImmediate()
    {
        Reset();
        _backgroundImage.Color = _backgroundImage.Color.WithAlpha(0);
        _panel.LocalScale = Vector3.Zero;
        isShown = false;
        GameObject.IsActiveSelf = false;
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
        _wrappedGift = first.Picture.Sprite;
        _usualBackground = first.Background.Sprite;
        _pictureScale = first.Picture.Transform.LocalScale.X;
        lockedIconBG = lockedIconBG.OrNone() ?? _usualBackground;
    }

    /// <summary>Gives a card its pictures. A gift that the child hasn't got yet is still wrapped.</summary>
    private void ShowDay(Icon icon, int day, bool isChecked)
    {
        Gift? gift = _dailyGiftManager.data.GetDailyGift(day);
        if (icon == Today) CheckIsInRoom(gift);

        bool isCollected = day <= LastCollectedDay;
        Sprite? background = isCollected ? _usualBackground : lockedIconBG;
        Sprite? picture = isCollected ? gift?.icon : _wrappedGift;
        icon.Show(background, picture, _pictureScale, labelKey: DAY_KEY_PREFIX + (day + 1));
        icon.Check.GameObject.IsActiveSelf = isChecked;
    }

    /// <summary>Logs if today's gift isn't in the current room, although the window opens only in the room of the gift.</summary>
    private void CheckIsInRoom(Gift? gift)
    {
        if (_dailyGiftManager.data.triggerInAllRooms || gift?.reference is not { GameObject: null }) return;
        Debug.Log("Daily Gift not found on the Triggered Scene! "
            + "Make sure the referenced game objects are active on the scene!");
    }

    /// <summary>Reveals today's gift on a copy of its card, which lies in front of all other cards.</summary>
    private void RevealGift()
    {
        if (Today is not { } today)
        {
            ShowFinished();
            return;
        }
        Sprite? gift = _dailyGiftManager.data.GetDailyGift(TodayIndex)?.icon;
        today.Show(currentIconBG, gift, _pictureScale, LOCALIZATION_KEY);

        _revealedCard = Clone(today.Background.Transform, giftParent.Parent, keepWorld: true);
        new Icon(_revealedCard).Reveal(REVEAL_SECONDS).WhenComplete(ShowFinished);
        Play(Clips?.dailyGiftReveal);
        today.SetDrawn(false);
    }

    private void ShowFinished()
    {
        EndReveal();
        SetButtons(areUsable: true);
    }

    /// <summary>Removes the copy of today's card, if there is one, and shows the card itself again.</summary>
    private void EndReveal()
    {
        foreach (Icon icon in _icons) icon.SetDrawn(true);
        DestroyNow(GameObject.Of(_revealedCard));
    }

    /// <summary>Stops all movements, and ends the reveal. The buttons can't be used until the next reveal has ended.</summary>
    private void Reset()
    {
        SetButtons(areUsable: false);
        _panel.KillTweens();
        _backgroundImage.KillTweens();
        EndReveal();
    }

    private void SetButtons(bool areUsable)
    {
        collectButton?.IsInteractable = areUsable;
        collectLaterButton?.IsInteractable = areUsable;
    }

    private void Play(AudioClip? clip) => _soundManager?.Play(clip);

    private void RoomManager_OnRoomBeforeSave(Room room) => HideImmediate();
}
