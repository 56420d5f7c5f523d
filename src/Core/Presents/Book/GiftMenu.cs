using Framework.UI;

namespace Framework.Core;

/// <summary>
/// The sticker book, with a page for each game of the family. The child gets a new sticker of the running game on each day, and turns the
/// pages with two arrows.
/// </summary>
public partial class GiftMenu : Behaviour
{
    private const float ARROW_PULSE_SECONDS = 0.3f;

    // The size of the stickers on a page that has its full height. On a narrow screen, they shrink a little as the page gets lower.
    private const float STICKER_SCALE = 0.5f;
    private const float STICKER_SHRINK_PER_UNIT = 0.001f; // a share of that size

    // Where the middle of each arrow is, from the lower corner of the book on its side, in the canvas's units.
    private static readonly Vector2 _nextPosition = new(-55, 60);
    private static readonly Vector2 _previousPosition = new(55, 60);

    [NotSaved] public GiftShow? showoff; // shows each new sticker
    public float delayAfterStart = 15; // seconds after which the child may get the first sticker
    public float margin = 1; // how much smaller the pages are than the room for them, in the canvas's units
    public List<ItemSet> itemSets = []; // the stickers of each page
    public string gameName = ""; // of the running game
    public AudioClip? bookOpen;
    public AudioClip? bookClose;
    public AudioClip? bookStick; // a sticker gets into its place
    public Button butNext = null!;
    public Button butPrev = null!;
    public AudioClip? butAudio; // a page turns
    public float buttonScaleStrength; // the size of an arrow when it pulses
    public GameObject comingSoon = null!; // covers the page of a game that isn't finished yet
    public bool isOpen;

    private readonly Color _disabledArrowColor = Color.White.WithAlpha(0.5f);
    private int _pageIndex;
    private int _gameIndex = -1; // the page of the running game; -1 if there is none
    private Image _nextImage = null!;
    private Image _previousImage = null!;
    private Transform _bookButton = null!; // of the round menu; a new sticker flies there while the book is closed
    private ManagerRunner? _managerRunner;
    private RoomManager _roomManager = null!;
    private MenuManager _menuManager = null!;

    /// <summary>The stickers of the running game.</summary>
    private ItemSet? OwnSet => itemSets.ElementAtOrDefault(_gameIndex);

    protected override void WhenDestroyed()
    {
        _managerRunner?.OnFocus -= StartGiftTimer;
        _managerRunner?.GetManager<DailyGiftManager>()?.OnWindowShow -= CloseBookInstant;
    }

    /// <param name="giftShow">A template.</param>
    public virtual void Init(MenuMain menuMain, GiftShow giftShow)
    {
        Name = "Gift Menu [Set Not Found]";
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _roomManager = _managerRunner.GetManager<RoomManager>()!;
        _menuManager = _managerRunner.GetManager<MenuManager>()!;
        _managerRunner.OnFocus += StartGiftTimer;
        _managerRunner.GetManager<DailyGiftManager>()?.OnWindowShow += CloseBookInstant; // the book would cover the window of daily gifts
        gameName = _managerRunner.GetManager<SaveManager>()!.GameName;
        CloseBookInstant();

        _pageIndex = _gameIndex = itemSets.FindIndex(set => set.gameName == gameName);
        if (OwnSet is null)
        {
            Debug.LogWarning(itemSets.Count == 0
                ? $"The GiftItem's ItemSet is not set up for {gameName}"
                : $"No GiftItem set found for the game names {gameName}", this);
            return;
        }

        Name = $"Gift Menu [Set: {gameName}]";
        _nextImage = SetUpArrow(butNext, Next, _nextPosition);
        _previousImage = SetUpArrow(butPrev, Previous, _previousPosition);
        Load();
        _bookButton = menuMain.stickerBookButton?.Transform ?? menuMain.Transform;

        showoff = Clone(giftShow, Transform.Parent);
        showoff.Name = "Gift Showoff";
        showoff.Transform.LocalScale = Vector3.One;
        showoff.GameObject.IsActiveSelf = false;
        Rescale();
        CallLater(nameof(StartGiftTimer), delayAfterStart);
    }

    public virtual void OpenBook(bool silent)
    {
        if (isOpen || OwnSet is null) return;
        GameObject.IsActiveSelf = isOpen = true;
        OpenViews.Add(this, () => CloseBook(silent: false));
        PageArrowAnimation(butNext);
        PageArrowAnimation(butPrev);
        if (!silent) Play(bookOpen);
        Refresh();
        _menuManager.menuMain?.Close(duration: 0, force: false, silent: true);
        _menuManager.menuCharacter?.Hide(force: false);
        Rescale();
    }

    public virtual void CloseBook(bool silent)
    {
        if (!isOpen) return;
        CloseBookInstant();
        if (!silent) Play(bookClose);
    }

    public virtual void CloseBookInstant()
    {
        GameObject.IsActiveSelf = isOpen = false;
        OpenViews.Remove(this);
    }

    public virtual void Next() => TurnPages(butNext, by: +1);

    public virtual void Previous() => TurnPages(butPrev, by: -1);

    public void PageChanged(int page)
    {
        if (page == _pageIndex) return;
        _pageIndex = page;
        Refresh();
    }

    /// <summary>Shows the current page with its stickers, and switches off an arrow that leads nowhere.</summary>
    public virtual void Refresh()
    {
        foreach ((int index, ItemSet set) in itemSets.Index())
        {
            if (index == _pageIndex) set.page.Show(set);
            else set.page.Hide();
        }
        comingSoon.IsActiveSelf = itemSets[_pageIndex].availability == ItemSet.Availability.ComingSoon;
        butNext.IsInteractable = _pageIndex < itemSets.Count - 1;
        butPrev.IsInteractable = _pageIndex > 0;
        _nextImage.Color = butNext.IsInteractable ? Color.White : _disabledArrowColor;
        _previousImage.Color = butPrev.IsInteractable ? Color.White : _disabledArrowColor;
    }

    private static Image SetUpArrow(Button arrow, Action click, Vector2 position)
    {
        arrow.Clicked.AddListener(click);
        Image image = arrow.GetRequiredComponent<Image>();
        image.RectTransform.AnchoredPosition = position;
        return image;
    }

    private static void Play(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip);

    private void TurnPages(Button arrow, int by)
    {
        PageArrowAnimation(arrow);
        Play(butAudio);
        PageChanged(Math.Clamp(_pageIndex + by, 0, itemSets.Count - 1));
    }

    private void PageArrowAnimation(Button arrow)
    {
        Transform pulsing = arrow.Transform;
        pulsing.KillTweens();
        pulsing.LocalScale = Vector3.One;
        pulsing.TweenScale(buttonScaleStrength, ARROW_PULSE_SECONDS).Eased(_menuManager.defaultAnimationWoble)
            .WhenComplete(() => pulsing.LocalScale = Vector3.One);
    }

    /// <summary>Makes all pages as large as the screen allows, in the proportions of the first page's picture.</summary>
    private void Rescale()
    {
        Vector2 available = GetComponentAbove<RectTransform>(includeInactive: true)!.Size;
        Vector2 picture = itemSets[0].page.GetRequiredComponent<Image>().Sprite!.Rect.Size;
        Vector2 page = picture * MathF.Min(available.X / picture.X, available.Y / picture.Y);

        float widthAtFullHeight = available.Y * picture.X / picture.Y;
        float missingWidth = MathF.Max(widthAtFullHeight - available.X, 0);
        float sticker = (1 - STICKER_SHRINK_PER_UNIT * missingWidth) * STICKER_SCALE;

        foreach (ItemSet set in itemSets)
        {
            ((RectTransform)set.page.Transform).SizeDelta = page - new Vector2(margin);
            foreach (GiftItem item in set.items) item.OrNone()?.Transform.LocalScale = new Vector3(sticker, sticker, 0);
        }
    }
}
