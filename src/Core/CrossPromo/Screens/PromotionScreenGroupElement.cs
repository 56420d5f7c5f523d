namespace Framework.Core;

/// <summary>A section of the page of all games: a title, and below it a grid with a tile for each game.</summary>
public class PromotionScreenGroupElement : Behaviour
{
    private const int MILLISECONDS_BETWEEN_TILES = 100; // so that not all tiles load their pictures at once
    private const int TOP_PADDING = 40; // canvas units

    private static readonly GridSize _largeTiles = new(Columns: 4, TileSize: 230, Gap: 60, BottomPadding: 40);
    private static readonly GridSize _smallTiles = new(Columns: 5, TileSize: 185, Gap: 50, BottomPadding: 25);

    [Saved] private GridLayoutGroup _itemsParent = null!;
    [Saved] private Text? _titleText;
    [Saved] private PromotionScreenGameElement _viewGameElement = null!; // the template of the tiles

    // Keys of options that the web host can give to the section.
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order"; // whether the games are shuffled
    [Saved] private string _titleTranslationProperty = "translationKey"; // the key of the title's text in the Translator
    [Saved] private string _iconSizeProperty = "isLarge"; // whether the tiles are large

    private readonly TimeSlicer _slicer = new(MILLISECONDS_BETWEEN_TILES);
    private CancellationTokenSource? _titleLoading;

    /// <summary>A tile is tapped.</summary>
    public event Action<PromotionScreenGroupElement, PromotionScreenGameElement, Customizer>? Clicked;

    /// <summary>A tile is seen for the first time.</summary>
    public event Action<PromotionScreenGroupElement, PromotionScreenGameElement, Customizer>? Impression;

    public GamesGroup Group { get; private set; } = null!;

    public void SetParts(GridLayoutGroup tiles, Text title, PromotionScreenGameElement tile)
    {
        _itemsParent = tiles;
        _titleText = title;
        _viewGameElement = tile;
    }

    protected override void WhenDestroyed() => _titleLoading?.Cancel();

    /// <summary>
    /// Adds the title and the tiles. They stay empty until their texts and pictures are loaded. Call this once for each section.
    /// </summary>
    public void Initialize(GamesGroup group, IFileClient fileClient)
    {
        Group = group;
        if (_titleText != null) ShowTitleAsync(_titleText).Forget();
        List<GameInfoReference> games = [.. group.Items];
        group.CheckRandomize(games, _randomizeItemsPropertyKey);
        bool hasLargeTiles = group.TryGetProperty(_iconSizeProperty, out BooleanDynamicProperty? isLarge) && isLarge.Value;
        ArrangeGrid(hasLargeTiles ? _largeTiles : _smallTiles);
        foreach (GameInfoReference game in games) AddTile(game, fileClient);
    }

    private void ArrangeGrid(GridSize size)
    {
        _itemsParent.ConstraintCount = size.Columns;
        _itemsParent.CellSize = new Vector2(size.TileSize);
        _itemsParent.Spacing = new Vector2(size.Gap);
        _itemsParent.Padding.Top = TOP_PADDING;
        _itemsParent.Padding.Bottom = size.BottomPadding;
    }

    private void AddTile(GameInfoReference game, IFileClient fileClient)
    {
        PromotionScreenGameElement tile = Clone(_viewGameElement, _itemsParent.Transform);
        tile.Transform.LocalScale = Vector3.One;
        tile.Clicked += (clicked, customizer) => Clicked?.Invoke(this, clicked, customizer);
        tile.Impression += (shown, customizer) => Impression?.Invoke(this, shown, customizer);
        tile.Initialize(_slicer, Group, game, fileClient);
    }

    private async Task ShowTitleAsync(Text title)
    {
        if (Group.TextOf(_titleTranslationProperty) is not { } key)
        {
            title.Value = "MISSING_TRANSLATION_KEY";
            return;
        }
        title.Value = "";
        if (TranslationSystem.Instance is not { } translations) return;
        _titleLoading = new CancellationTokenSource();
        CancellationToken cancellation = _titleLoading.Token;
        try
        {
            string? translation = await translations.Translator.GetTranslationAsync(Platform.Current.Language, key, cancellation);
            title.Value = translation ?? "";
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The section stays without a title.
        }
    }

    /// <summary>The measures of the grid, in canvas units.</summary>
    private sealed record GridSize(int Columns, float TileSize, float Gap, int BottomPadding);
}
