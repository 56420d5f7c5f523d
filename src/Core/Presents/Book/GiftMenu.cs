using Framework.UI;

namespace Framework.Core;

/// <summary>
/// The sticker book, with a page for each game of the family. The child gets a new sticker of the running game on each day, and turns the
/// pages with two arrows. This file has the book and its pages. The other part of the class gives and saves the stickers.
/// </summary>
public partial class GiftMenu : Behaviour
{
    private const float ARROW_PULSE_SECONDS = 0.3f;

    // The size of the stickers on a page that has the full height of the screen. On a narrow screen, the page is smaller, and the stickers
    // shrink a little: by this share of their size for each unit by which the screen is too narrow.
    private const float STICKER_SCALE = 0.5f;
    private const float STICKER_SHRINK_PER_UNIT = 0.001f;

    // Where the middle of each arrow is, from the lower corner of the book on its side, in the canvas's units.
    private static readonly Vector2 _nextPosition = new(-55, 60);
    private static readonly Vector2 _previousPosition = new(55, 60);

    [NotSaved] public GiftShow? showoff; // shows each new sticker
    public float delayAfterStart = 15; // seconds after which the child may get the first sticker
    public float margin = 1; // how much smaller the pages are than the room for them, in the canvas's units
    public List<ItemSet> itemSets = []; // the stickers of each page
    public string gameName = ""; // of the running game; set by Init
    public AudioClip? bookOpen;
    public AudioClip? bookClose;
    public AudioClip? bookStick; // a sticker gets into its place
    public Button butNext = null!; // the arrow to the next page
    public Button butPrev = null!; // the arrow to the previous page
    public AudioClip? butAudio; // a page turns
    public float buttonScaleStrength; // how large an arrow gets when it pulses; its usual size is 1
    public GameObject comingSoon = null!; // covers the page of a game that isn't finished yet
    public bool isOpen;

    private readonly Color _disabledArrowColor = Color.White.WithAlpha(0.5f);
    private int _pageIndex; // the page that the open book shows
    private int _gameIndex = -1; // the page of the running game; -1 if there is none

    // Set by Init, but only if there is a page for the running game. Without one, the book never opens.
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

    /// <summary>Sets the closed book up for the running game.</summary>
    /// <param name="giftShow">The template of the show with which a new sticker comes.</param>
    public virtual void Init(MenuMain menuMain, GiftShow giftShow)
    {
        Name = "Gift Menu [Set Not Found]";
        FindManagers(); // this also sets gameName
        CloseBookInstant();

        _gameIndex = itemSets.FindIndex(set => set.gameName == gameName);
        _pageIndex = _gameIndex;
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
        showoff = CopyShow(giftShow);
        Rescale();
        CallLater(nameof(StartGiftTimer), delayAfterStart);
    }

    public virtual void OpenBook(bool silent)
    {
        if (isOpen || OwnSet is null) return;
        isOpen = true;
        GameObject.IsActiveSelf = true;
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

    /// <summary>Closes the book without a sound.</summary>
    public virtual void CloseBookInstant()
    {
        isOpen = false;
        GameObject.IsActiveSelf = false;
        OpenViews.Remove(this);
    }

    public virtual void Next() => TurnPages(butNext, by: +1);

    public virtual void Previous() => TurnPages(butPrev, by: -1);

    /// <summary>Shows another page.</summary>
    /// <param name="page">The index of the page in <see cref="itemSets"/>.</param>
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

    private void FindManagers()
    {
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _roomManager = _managerRunner.GetManager<RoomManager>()!;
        _menuManager = _managerRunner.GetManager<MenuManager>()!;
        _managerRunner.OnFocus += StartGiftTimer;
        _managerRunner.GetManager<DailyGiftManager>()?.OnWindowShow += CloseBookInstant; // the book would cover the window of daily gifts
        gameName = _managerRunner.GetManager<SaveManager>()!.GameName;
    }

    private GiftShow CopyShow(GiftShow template)
    {
        GiftShow copy = Clone(template, Transform.Parent);
        copy.Name = "Gift Showoff";
        copy.Transform.LocalScale = Vector3.One;
        copy.GameObject.IsActiveSelf = false;
        return copy;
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

    /// <summary>Makes an arrow grow and shrink back.</summary>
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
        Vector2 pageSize = picture * MathF.Min(available.X / picture.X, available.Y / picture.Y);

        float widthAtFullHeight = available.Y * picture.X / picture.Y;
        float missingWidth = MathF.Max(widthAtFullHeight - available.X, 0);
        float stickerScale = (1 - STICKER_SHRINK_PER_UNIT * missingWidth) * STICKER_SCALE;

        foreach (ItemSet set in itemSets)
        {
            ((RectTransform)set.page.Transform).SizeDelta = pageSize - new Vector2(margin);
            foreach (GiftItem item in set.items) item.OrNone()?.Transform.LocalScale = new Vector2(stickerScale).WithZ(0);
        }
    }
}
