namespace Framework.Core;

/// <summary>A section of the page: a title, and a tile for each game.</summary>
public class PromotionScreenGroupElement : Behaviour
{
    private const int SLOT = 100; // milliseconds between the tiles' loads

    [Saved] private GridLayoutGroup _itemsParent = null!;
    [Saved] private Text? _titleText;
    [Saved] private PromotionScreenGameElement _viewGameElement = null!;
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order";
    [Saved] private string _titleTranslationProperty = "translationKey";
    [Saved] private string _iconSizeProperty = "isLarge";

    private readonly TimeSlicer _slicer = new(SLOT);
    private CancellationTokenSource? _cancellationTokenSource;

    public event Action<PromotionScreenGroupElement, PromotionScreenGameElement, Customizer>? Clicked;
    public event Action<PromotionScreenGroupElement, PromotionScreenGameElement, Customizer>? Impression;

    public GamesGroup Group { get; private set; } = null!;

    public void SetParts(GridLayoutGroup tiles, Text title, PromotionScreenGameElement tile)
    {
        _itemsParent = tiles;
        _titleText = title;
        _viewGameElement = tile;
    }

    protected override void WhenDestroyed() => _cancellationTokenSource?.Cancel();

    public void Initialize(GamesGroup group, IFileClient fileClient)
    {
        Group = group;
        if (_titleText != null) ShowTitleAsync(_titleText).Forget();
        List<GameInfoReference> games = [.. group.Items];
        group.CheckRandomize(games, _randomizeItemsPropertyKey);
        ArrangeGrid(group.TryGetProperty(_iconSizeProperty, out BooleanDynamicProperty? isLarge) && isLarge.Value);
        foreach (GameInfoReference game in games)
        {
            PromotionScreenGameElement tile = Clone(_viewGameElement, _itemsParent.Transform);
            tile.Transform.LocalScale = Vector3.One;
            tile.Clicked += (clicked, customizer) => Clicked?.Invoke(this, clicked, customizer);
            tile.Impression += (shown, customizer) => Impression?.Invoke(this, shown, customizer);
            tile.Initialize(_slicer, group, game, fileClient);
        }
    }

    private void ArrangeGrid(bool isLarge)
    {
        (_itemsParent.ConstraintCount, float cell, float gap, int bottom) = isLarge ? (4, 230, 60, 40) : (5, 185, 50, 25);
        _itemsParent.CellSize = new Vector2(cell);
        _itemsParent.Spacing = new Vector2(gap);
        _itemsParent.Padding.Top = 40;
        _itemsParent.Padding.Bottom = bottom;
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
        CancellationToken cancellation = (_cancellationTokenSource = new CancellationTokenSource()).Token;
        try
        {
            title.Value = await translations.Translator.GetTranslationAsync(Platform.Current.Language, key, cancellation) ?? "";
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The section stays without a title.
        }
    }
}
