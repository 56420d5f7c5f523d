namespace Framework.Core;

/// <summary>Large pictures of some games, one a page. A finger, the arrows and the tabs turn the pages.</summary>
public class CarouselScreen : CrossPromoScreen
{
    // Its square is the least share of the snap speed; canvas units in a frame.
    private const float SLOWEST = 0.5f;
    private const float ARRIVED = 0.5f;

    [Saved] private Button _previous = null!;
    [Saved] private Button _next = null!;
    [Saved] private CarouselScreenElement _elementPrefab = null!;
    [Saved] private ScrollView _scrollRect = null!;
    [Saved] private Transform _tabsParentTransform = null!;
    [Saved] private CarouselTabItem _tabPrefab = null!;
    [Saved] private float _snapSpeed = 1500; // canvas units a second

    private readonly List<CarouselScreenElement> _elements = [];
    private readonly List<CarouselTabItem> _tabInstances = [];
    private readonly List<GameInfo> _impressions = [];
    private float _containerWidth;
    private float _containedWidth;
    private int? _forcedIndex; // where a button has sent it
    private int _activeIndex;

    public IFileClient FileClient { get; private set; } = null!;

    public GamesGroup Group { get; private set; } = null!;

    public List<ResolvedGameInfo> ShownGames { get; private set; } = [];

    /// <summary>The game that it opens with.</summary>
    public GameInfo? TargetGame { get; private set; }

    private RectTransform Content => _scrollRect.Content!;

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

    public void Setup(IFileClient fileClient, GamesGroup group, List<ResolvedGameInfo> shownGames, GameInfo? targetGame)
    {
        FileClient = fileClient;
        Group = group;
        ShownGames = shownGames;
        TargetGame = targetGame;
        _activeIndex = Math.Max(shownGames.FindIndex(game => game.Info == targetGame), 0);
        _forcedIndex = _activeIndex;
    }

    protected override void Start()
    {
        base.Start();
        _previous.Clicked.AddListener(PreviousClicked);
        _next.Clicked.AddListener(NextClicked);
    }

    protected override void Update(float seconds)
    {
        if (_elements.Count == 0) return;
        if (_scrollRect.IsDragging)
        {
            _forcedIndex = null;
            return;
        }
        int closest = GetClosestIndex();
        if (closest != _activeIndex) UpdateActiveIndex(_activeIndex = closest);
        float target = -GetPositionFromIndex(_forcedIndex ?? closest);
        float x = Content.AnchoredPosition.X;
        float nearness = Math.Clamp(1 - MathF.Abs(x - target) / (_containerWidth * 0.5f), SLOWEST, 1);
        float speed = _forcedIndex is null ? nearness * nearness * _snapSpeed : _snapSpeed;
        float move = Math.Clamp(target - x, -speed * seconds, speed * seconds);
        Content.AnchoredPosition += new Vector2(move, 0);
        if (MathF.Abs(move) < ARRIVED) _forcedIndex = null;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _previous.OrNone()?.Clicked.RemoveListener(PreviousClicked);
        _next.OrNone()?.Clicked.RemoveListener(NextClicked);
    }

    public override void Show(IFileClient fileClient, CrossPromoConfiguration? configuration)
    {
        _containerWidth = _scrollRect.Viewport.Size.X;
        _containedWidth = _containerWidth * ShownGames.Count;
        CentreAcross(Content);
        Content.SetSize(Axis.Horizontal, _containedWidth);
        foreach ((int index, ResolvedGameInfo game) in ShownGames.Index())
        {
            AddPage(index, game);
            AddTab();
        }
        if (ShownGames.Count == 0) return;
        if (_forcedIndex is { } forced) Content.AnchoredPosition = Content.AnchoredPosition with { X = -GetPositionFromIndex(forced) };
        UpdateActiveIndex(_activeIndex);
    }

    public int GetClosestIndex()
    {
        float x = Content.AnchoredPosition.X;
        return _elements.Count == 0 ? 0 : Enumerable.Range(0, _elements.Count).MinBy(index => MathF.Abs(x + GetPositionFromIndex(index)));
    }

    /// <summary>Where a page lies in the content.</summary>
    public float GetPositionFromIndex(int index) => _containerWidth * index - (_containedWidth - _containerWidth) * 0.5f;

    public void UpdateActiveIndex(int index)
    {
        foreach ((int place, CarouselTabItem tab) in _tabInstances.Index()) tab.SetEnabled(place == index);
        _previous.IsInteractable = index != 0;
        _next.IsInteractable = index + 1 != _elements.Count;
        GameInfo game = ShownGames[index].Info;
        if (_impressions.Contains(game)) return;
        _impressions.Add(game);
        Report(Group, game, _elements[index].GetCusomizer(game));
    }

    public void NextClicked()
    {
        int current = _forcedIndex ?? GetClosestIndex();
        if (current < _elements.Count - 1) _forcedIndex = current + 1;
    }

    public void PreviousClicked()
    {
        int current = _forcedIndex ?? GetClosestIndex();
        if (current >= 1) _forcedIndex = current - 1;
    }

    public void ClickedTab(CarouselTabItem tab)
    {
        int index = _tabInstances.IndexOf(tab);
        if (index >= 0) _forcedIndex = index;
    }

    public void DownloadClicked(CarouselScreenElement page, Customizer customizer) => Report(Group, page.TargetGame, customizer);

    private static void CentreAcross(RectTransform rect)
    {
        rect.AnchorMin = new Vector2(0.5f, 0);
        rect.AnchorMax = new Vector2(0.5f, 1);
        rect.Pivot = new Vector2(0.5f);
    }

    private void AddPage(int index, ResolvedGameInfo game)
    {
        CarouselScreenElement page = Clone(_elementPrefab, Content);
        _elements.Add(page);
        var rect = (RectTransform)page.Transform;
        CentreAcross(rect);
        rect.LocalScale = Vector3.One;
        rect.SizeDelta = new Vector2(_containerWidth, 0);
        rect.AnchoredPosition = new Vector2(GetPositionFromIndex(index), 0);
        page.DownloadClicked += DownloadClicked;
        page.Setup(FileClient, game);
    }

    private void AddTab()
    {
        CarouselTabItem tab = Clone(_tabPrefab, _tabsParentTransform);
        tab.Transform.LocalScale = Vector3.One;
        tab.Clicked += ClickedTab;
        _tabInstances.Add(tab);
    }
}
