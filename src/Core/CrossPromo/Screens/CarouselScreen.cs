namespace Framework.Core;

/// <summary>
/// Shows large pictures of several games, one on each page. A child turns the pages by dragging them, by two arrows, or by the dots below.
/// A page that was dragged only part of the way slides on to the nearest place.
/// </summary>
/// <remarks>Call <see cref="Setup"/> first, and then <see cref="Show"/>.</remarks>
public class CarouselScreen : CrossPromoScreen
{
    private const float LEAST_SHARE_OF_SPEED = 0.25f; // with which a page begins to slide after a drag
    private const float ARRIVED_DISTANCE = 0.5f; // canvas units: a page that moves less in a frame is in its place

    [Saved] private Button _previous = null!;
    [Saved] private Button _next = null!;
    [Saved] private CarouselScreenElement _elementPrefab = null!;
    [Saved] private ScrollView _scrollRect = null!;
    [Saved] private Transform _tabsParentTransform = null!; // a tab is the dot of a page
    [Saved] private CarouselTabItem _tabPrefab = null!;
    [Saved] private float _snapSpeed = 1500; // canvas units a second

    // The pages from left to right, and the dot of each.
    private readonly List<CarouselScreenElement> _pages = [];
    private readonly List<CarouselTabItem> _tabs = [];
    private readonly List<GameInfo> _seenGames = [];

    private float _pageWidth; // canvas units
    private float _allPagesWidth;
    private int _activeIndex; // of the page whose dot is marked: the one nearest to the middle, as each frame without a drag finds it

    // The page to which an arrow or a dot leads, or with which the screen opens. Null once that page is in its place. A finger that drags
    // the pages cancels the request, and they then slide to the nearest place. The arrows count from the requested page, if there is one,
    // so that two quick taps lead two pages on.
    private int? _requestedIndex;

    public IFileClient FileClient { get; private set; } = null!;

    public GamesGroup Group { get; private set; } = null!;

    /// <summary>The games in the order of their pages.</summary>
    public List<ResolvedGameInfo> ShownGames { get; private set; } = [];

    /// <summary>The game whose page is seen first. Null for the first page.</summary>
    public GameInfo? TargetGame { get; private set; }

    private RectTransform Content => _scrollRect.Content!; // holds all pages, and moves to the left and right

    public void SetParts(
        ScrollView pages, CarouselScreenElement page, Transform tabs, CarouselTabItem tab, Button previous, Button next)
    {
        _scrollRect = pages;
        _elementPrefab = page;
        _tabsParentTransform = tabs;
        _tabPrefab = tab;
        _previous = previous;
        _next = next;
    }

    /// <summary>Chooses the games. Call this before <see cref="Show"/>.</summary>
    public void Setup(IFileClient fileClient, GamesGroup group, List<ResolvedGameInfo> shownGames, GameInfo? targetGame)
    {
        FileClient = fileClient;
        Group = group;
        ShownGames = shownGames;
        TargetGame = targetGame;
        int targetIndex = shownGames.FindIndex(game => game.Info == targetGame); // -1 if it isn't there
        _activeIndex = Math.Max(targetIndex, 0);
        _requestedIndex = _activeIndex;
    }

    protected override void Start()
    {
        base.Start();
        _previous.Clicked.AddListener(PreviousClicked);
        _next.Clicked.AddListener(NextClicked);
    }

    protected override void Update(float seconds)
    {
        if (_pages.Count == 0) return;
        if (_scrollRect.IsDragging)
        {
            _requestedIndex = null;
            return;
        }

        int closestIndex = GetClosestIndex();
        if (closestIndex != _activeIndex)
        {
            _activeIndex = closestIndex;
            UpdateActiveIndex(closestIndex);
        }
        SlideTowards(_requestedIndex ?? closestIndex, seconds);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _previous.OrNone()?.Clicked.RemoveListener(PreviousClicked);
        _next.OrNone()?.Clicked.RemoveListener(NextClicked);
    }

    /// <summary>Adds the pages of the games that <see cref="Setup"/> has chosen.</summary>
    /// <param name="fileClient">Not used.</param>
    /// <param name="configuration">Not used.</param>
    public override void Show(IFileClient fileClient, CrossPromoConfiguration? configuration)
    {
        _pageWidth = _scrollRect.Viewport.Size.X;
        _allPagesWidth = _pageWidth * ShownGames.Count;
        CentreAcross(Content);
        Content.SetSize(Axis.Horizontal, _allPagesWidth);
        for (int index = 0; index < ShownGames.Count; index++)
        {
            AddPage(index, ShownGames[index]);
            AddTab();
        }
        if (ShownGames.Count == 0) return;

        if (_requestedIndex is { } firstIndex)
            Content.AnchoredPosition = Content.AnchoredPosition with { X = -GetPositionFromIndex(firstIndex) };
        UpdateActiveIndex(_activeIndex);
    }

    /// <returns>The index of the page that is nearest to the middle, or 0 if there are no pages.</returns>
    public int GetClosestIndex()
    {
        if (_pages.Count == 0) return 0;
        float contentX = Content.AnchoredPosition.X;
        return Enumerable.Range(0, _pages.Count).MinBy(index => MathF.Abs(contentX + GetPositionFromIndex(index)));
    }

    /// <returns>The x of a page's middle, in canvas units from the middle of all pages.</returns>
    public float GetPositionFromIndex(int index) => _pageWidth * index - (_allPagesWidth - _pageWidth) * 0.5f;

    /// <summary>
    /// Marks the dot of the page that is now in the middle, and switches off an arrow that would lead beyond the first or the last page. If
    /// the page is seen for the first time, this is reported.
    /// </summary>
    public void UpdateActiveIndex(int index)
    {
        for (int i = 0; i < _tabs.Count; i++) _tabs[i].SetEnabled(i == index);
        _previous.IsInteractable = index != 0;
        _next.IsInteractable = index + 1 != _pages.Count;

        GameInfo game = ShownGames[index].Info;
        if (_seenGames.Contains(game)) return;
        _seenGames.Add(game);
        RaiseImpression(Group, game, _pages[index].GetCusomizer(game));
    }

    public void NextClicked()
    {
        int index = _requestedIndex ?? GetClosestIndex();
        if (index < _pages.Count - 1) _requestedIndex = index + 1;
    }

    public void PreviousClicked()
    {
        int index = _requestedIndex ?? GetClosestIndex();
        if (index >= 1) _requestedIndex = index - 1;
    }

    public void ClickedTab(CarouselTabItem tab)
    {
        int index = _tabs.IndexOf(tab);
        if (index >= 0) _requestedIndex = index;
    }

    /// <summary>Passes on a tap on the button that leads to a page's game.</summary>
    public void DownloadClicked(CarouselScreenElement page, Customizer customizer) =>
        RaiseClickedGame(Group, page.TargetGame, customizer);

    /// <summary>Makes a rectangle as high as its parent, and lets its x count from the parent's middle.</summary>
    private static void CentreAcross(RectTransform rect)
    {
        rect.AnchorMin = new Vector2(0.5f, 0);
        rect.AnchorMax = new Vector2(0.5f, 1);
        rect.Pivot = new Vector2(0.5f);
    }

    /// <summary>Moves all pages for one frame, so that one of them comes nearer to the middle.</summary>
    private void SlideTowards(int index, float seconds)
    {
        float targetX = -GetPositionFromIndex(index);
        float distance = targetX - Content.AnchoredPosition.X;
        float speed = _requestedIndex is null ? SpeedAfterDragging(distance) : _snapSpeed;
        float move = Math.Clamp(distance, -speed * seconds, speed * seconds);
        Content.AnchoredPosition += new Vector2(move, 0);
        if (MathF.Abs(move) < ARRIVED_DISTANCE) _requestedIndex = null;
    }

    /// <summary>A page that a finger has let go begins slowly, and gets faster as it comes nearer to its place.</summary>
    private float SpeedAfterDragging(float distance)
    {
        float nearness = MathF.Max(0, 1 - MathF.Abs(distance) / (_pageWidth * 0.5f)); // 1 in its place, 0 half a page away
        return MathF.Max(nearness * nearness, LEAST_SHARE_OF_SPEED) * _snapSpeed;
    }

    private void AddPage(int index, ResolvedGameInfo game)
    {
        CarouselScreenElement page = Clone(_elementPrefab, Content);
        _pages.Add(page);
        var rect = (RectTransform)page.Transform;
        CentreAcross(rect);
        rect.LocalScale = Vector3.One;
        rect.SizeDelta = new Vector2(_pageWidth, 0);
        rect.AnchoredPosition = new Vector2(GetPositionFromIndex(index), 0);
        page.DownloadClicked += DownloadClicked;
        page.Setup(FileClient, game);
    }

    private void AddTab()
    {
        CarouselTabItem tab = Clone(_tabPrefab, _tabsParentTransform);
        tab.Transform.LocalScale = Vector3.One;
        tab.Clicked += ClickedTab;
        _tabs.Add(tab);
    }
}
