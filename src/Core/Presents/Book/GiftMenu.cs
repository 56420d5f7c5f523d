using Framework.UI;

namespace Framework.Core;

/// <summary>The sticker book, with a page for each game of the family.</summary>
public partial class GiftMenu : Behaviour
{
    private const float ARROW_PULSE = 0.3f; // seconds
    private const float STICKER_SCALE = 0.5f;
    private const float STICKER_SHRINK_PER_UNIT = 0.001f;

    private static readonly Vector2 _nextPosition = new(-55, 60);
    private static readonly Vector2 _previousPosition = new(55, 60);

    [NotSaved] public GiftShow? showoff;
    public float delayAfterStart = 15; // seconds until the first look at the calendar
    public float margin = 1;
    public List<ItemSet> itemSets = [];
    public string gameName = "";
    public AudioClip? bookOpen;
    public AudioClip? bookClose;
    public AudioClip? bookStick;
    public Button butNext = null!;
    public Button butPrev = null!;
    public AudioClip? butAudio;
    public float buttonScaleStrength;
    public GameObject comingSoon = null!;
    public bool isOpen;

    private readonly Color inactiveColor = Color.White.WithAlpha(0.5f);
    private int pageIndex;
    private int gameIndex = -1;
    private Image imgNext = null!;
    private Image imgPrev = null!;
    private Transform giftButtonTransform = null!;
    private ManagerRunner? managerRunner;
    private RoomManager roomManager = null!;
    private MenuManager menuManager = null!;

    private ItemSet? OwnSet => itemSets.ElementAtOrDefault(gameIndex);

    protected override void WhenDestroyed()
    {
        managerRunner?.OnFocus -= StartGiftTimer;
        managerRunner?.GetManager<DailyGiftManager>()?.OnWindowShow -= CloseBookInstant;
    }

    public virtual void Init(MenuMain menuMain, GiftShow giftShow)
    {
        Name = "Gift Menu [Set Not Found]";
        managerRunner = ManagerRunner.FindManagerRunner()!;
        roomManager = managerRunner.GetManager<RoomManager>()!;
        menuManager = managerRunner.GetManager<MenuManager>()!;
        managerRunner.OnFocus += StartGiftTimer;
        managerRunner.GetManager<DailyGiftManager>()?.OnWindowShow += CloseBookInstant; // the book would lie over that window
        gameName = managerRunner.GetManager<SaveManager>()!.GameName;
        CloseBookInstant();

        pageIndex = gameIndex = itemSets.FindIndex(set => set.gameName == gameName);
        if (OwnSet is null)
        {
            Debug.LogWarning(itemSets.Count == 0
                ? $"The GiftItem's ItemSet is not set up for {gameName}"
                : $"No GiftItem set found for the game names {gameName}", this);
            return;
        }

        Name = $"Gift Menu [Set: {gameName}]";
        imgNext = SetUpArrow(butNext, Next, _nextPosition);
        imgPrev = SetUpArrow(butPrev, Previous, _previousPosition);
        Load();
        giftButtonTransform = menuMain.stickerBookButton?.Transform ?? menuMain.Transform;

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
        menuManager.menuMain?.Close(0, force: false, silent: true);
        menuManager.menuCharacter?.Hide(force: false);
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

    public virtual void Next() => Leaf(butNext, by: +1);

    public virtual void Previous() => Leaf(butPrev, by: -1);

    public void PageChanged(int page)
    {
        if (page == pageIndex) return;
        pageIndex = page;
        Refresh();
    }

    public virtual void Refresh()
    {
        foreach ((int index, ItemSet set) in itemSets.Index())
        {
            if (index == pageIndex) set.page.Show(set);
            else set.page.Hide();
        }
        comingSoon.IsActiveSelf = itemSets[pageIndex].availability == ItemSet.Availability.ComingSoon;
        butNext.IsInteractable = pageIndex < itemSets.Count - 1;
        butPrev.IsInteractable = pageIndex > 0;
        imgNext.Color = butNext.IsInteractable ? Color.White : inactiveColor;
        imgPrev.Color = butPrev.IsInteractable ? Color.White : inactiveColor;
    }

    private static Image SetUpArrow(Button arrow, Action click, Vector2 position)
    {
        arrow.Clicked.AddListener(click);
        Image image = arrow.GetRequiredComponent<Image>();
        image.RectTransform.AnchoredPosition = position;
        return image;
    }

    private static void Play(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip);

    private void Leaf(Button arrow, int by)
    {
        PageArrowAnimation(arrow);
        Play(butAudio);
        PageChanged(Math.Clamp(pageIndex + by, 0, itemSets.Count - 1));
    }

    private void PageArrowAnimation(Button arrow)
    {
        Transform pulsing = arrow.Transform;
        pulsing.KillTweens();
        pulsing.LocalScale = Vector3.One;
        pulsing.TweenScale(buttonScaleStrength, ARROW_PULSE).Eased(menuManager.defaultAnimationWoble)
            .WhenComplete(() => pulsing.LocalScale = Vector3.One);
    }

    // The pages are as large as the book allows, in the shape of the first one's picture.
    private void Rescale()
    {
        Vector2 room = GetComponentAbove<RectTransform>(includeInactive: true)!.Size;
        Vector2 picture = itemSets[0].page.GetRequiredComponent<Image>().Sprite!.Rect.Size;
        float excess = MathF.Max(room.Y * picture.X / picture.Y - room.X, 0);
        Vector2 page = picture * MathF.Min(room.X / picture.X, room.Y / picture.Y);
        float sticker = (1 - STICKER_SHRINK_PER_UNIT * excess) * STICKER_SCALE;

        foreach (ItemSet set in itemSets)
        {
            ((RectTransform)set.page.Transform).SizeDelta = page - new Vector2(margin);
            foreach (GiftItem item in set.items) item.OrNone()?.Transform.LocalScale = new Vector3(sticker, sticker, 0);
        }
    }
}
