namespace Framework.Core;

/// <summary>
/// A panel that unrolls at the side of the main menu. Its uppermost tile opens the page with all games of the family. Below is a tile for
/// each of a few games.
/// </summary>
public class VerticalBanner : BaseBanner
{
    private const string NAME_IN_REPORTS = "verticalbanner";

    // The panel unrolls a little too far, and then shrinks to its full height. The speeds are in full heights a second.
    private const float UNROLLING_SPEED = 4;
    private const float SHRINKING_SPEED = 0.5f;
    private const float OVERSHOOT = 1 / 15f; // of the full height
    private const float SECONDS_BETWEEN_TILES = 0.15f; // the tiles pop up one after another

    // Canvas units above, between and below the tiles.
    public float TopSpace = 30;
    public float Spacing = 20;
    public float BottomSpace = 30;

    [Saved] private VerticalBannerElement _elementPrefab = null!;
    [Saved] private RectTransform _parent = null!; // the panel
    [Saved] private VerticalBannerWebViewElement _webViewElementPrefab = null!;
    [Saved] private string _webViewTextureKey = "web_icon"; // the group's option with the picture of the uppermost tile

    private readonly Queue<VerticalBannerElement> _unusedTiles = [];
    private readonly List<VerticalBannerElement> _usedTiles = []; // from top to bottom
    private VerticalBannerWebViewElement? _allGamesTile; // the uppermost
    private Texture2D? _allGamesPicture;
    private Routine? _unrolling;

    /// <summary>The tile that opens the page with all games is tapped.</summary>
    public event Action<VerticalBanner>? ClickedOnWebViewElement;

    /// <summary>A game's tile is tapped.</summary>
    public event ClickedGameDelegate? ClickedGame;

    public void SetParts(RectTransform panel, VerticalBannerWebViewElement entryTile, VerticalBannerElement gameTile)
    {
        _parent = panel;
        _webViewElementPrefab = entryTile;
        _elementPrefab = gameTile;
    }

    protected override void Start()
    {
        _parent.GameObject.IsActiveSelf = false;
        base.Start();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Destroy(_allGamesPicture);
    }

    public override void Activate()
    {
        SendDisplayEvent(ShownGames.Count > 0);
        _parent.GameObject.IsActiveSelf = true;
        float height = ArrangeTiles();
        _unrolling = StartRoutine(IE_Unroll(height));
    }

    public override void Deactivate()
    {
        _parent.GameObject.IsActiveSelf = false;
        StopRoutine(_unrolling);
        foreach (VerticalBannerElement tile in _usedTiles)
        {
            tile.UnSetup();
            tile.GameObject.IsActiveSelf = false;
            _unusedTiles.Enqueue(tile);
        }
        _usedTiles.Clear();
    }

    protected override bool ShouldShow(GamesGroup group)
    {
        if (group.TryGetProperty<TextureAssetDynamicProperty>(_webViewTextureKey, out _)) return true;
        Debug.LogError($"You should define {_webViewTextureKey} on your side banner!");
        return false;
    }

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (info.TryGetIcon(out _, out _, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Game {info.PublicName} have no GameIconKey");
        return false;
    }

    /// <summary>Loads the picture of the uppermost tile, and downloads the games' icons.</summary>
    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        try
        {
            if (_allGamesPicture == null && group.TryGetProperty(_webViewTextureKey, out TextureAssetDynamicProperty? picture))
            {
                _allGamesPicture = await FileClient.CreateTextureFromKeyAsync(picture.Value!, nonReadable: true, cancellation);
                _allGamesTile?.Texture = _allGamesPicture; // the tile may be on the screen already, without a picture
            }
            foreach (ResolvedGameInfo game in ShownGames.ToArray()) // a copy, because the list may change during the downloads
            {
                if (game.Info.TryGetIcon(out string? key, out _, out _))
                    await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
            }
        }
        catch (InternetNotReachableException)
        {
            // The tiles show the pictures that were downloaded before.
        }
        catch (FormatException damage)
        {
            Debug.LogException(damage); // the uppermost tile has no picture, but the games are shown
        }
    }

    /// <summary>Says for reports that a tile of this panel has shown a game.</summary>
    private static Customizer OnThisPanel(Customizer tile) => new() { Name = NAME_IN_REPORTS, Children = tile };

    /// <summary>Places the tiles below each other. They stay invisible until the panel has unrolled.</summary>
    /// <returns>The height that the panel needs.</returns>
    private float ArrangeTiles()
    {
        _allGamesTile ??= CreateAllGamesTile();
        _allGamesTile.RectTransform.AnchoredPosition = new Vector2(0, -TopSpace);
        _allGamesTile.SetVisible(false);
        float bottom = TopSpace + _allGamesTile.RectTransform.Size.Y; // of the last tile, counted from the panel's top

        foreach (ResolvedGameInfo game in ShownGames)
        {
            VerticalBannerElement tile = TakeGameTile();
            tile.Setup(game, FileClient);
            float top = bottom + Spacing;
            tile.RectTransform.AnchoredPosition = new Vector2(0, -top);
            bottom = top + tile.RectTransform.Size.Y;
            _usedTiles.Add(tile);
        }
        if (ShownGames.Count == 0) bottom += Spacing; // a panel with a single tile gets more room below it
        return bottom + BottomSpace;
    }

    private VerticalBannerWebViewElement CreateAllGamesTile()
    {
        VerticalBannerWebViewElement tile = Clone(_webViewElementPrefab, _parent);
        tile.Transform.LocalScale = Vector3.One;
        tile.Texture = _allGamesPicture;
        tile.Clicked += AllGamesTile_Clicked;
        return tile;
    }

    /// <summary>Returns an unused tile, or a new one if all are in use.</summary>
    private VerticalBannerElement TakeGameTile()
    {
        if (_unusedTiles.TryDequeue(out VerticalBannerElement? unused))
        {
            unused.GameObject.IsActiveSelf = true;
            return unused;
        }
        VerticalBannerElement tile = Clone(_elementPrefab, _parent);
        tile.Transform.LocalScale = Vector3.One;
        tile.Clicked += GameTile_Clicked;
        tile.Impression += GameTile_Impression;
        return tile;
    }

    private void AllGamesTile_Clicked(VerticalBannerWebViewElement tile) => ClickedOnWebViewElement?.Invoke(this);

    private void GameTile_Clicked(VerticalBannerElement tile, Customizer customizer) =>
        ClickedGame?.Invoke(Group, tile.ResolvedGameInfo, OnThisPanel(customizer));

    private void GameTile_Impression(VerticalBannerElement tile, Customizer customizer) =>
        DispatchImpressionGameEvent(tile.ResolvedGameInfo.Info, OnThisPanel(customizer));

    private IEnumerator IE_Unroll(float fullHeight)
    {
        float largestHeight = fullHeight * (1 + OVERSHOOT);
        float height = 0;
        _parent.SetSize(Axis.Vertical, 0);
        while (height < largestHeight)
        {
            height = Math.Min(height + fullHeight * UNROLLING_SPEED * Time.Delta, largestHeight);
            _parent.SetSize(Axis.Vertical, height);
            if (height < largestHeight) yield return null; // else the panel begins to shrink in this frame
        }
        while (height > fullHeight)
        {
            height = Math.Max(height - fullHeight * SHRINKING_SPEED * Time.Delta, fullHeight);
            _parent.SetSize(Axis.Vertical, height);
            yield return null;
        }

        _allGamesTile!.SetVisible(true);
        foreach (VerticalBannerElement tile in _usedTiles)
        {
            tile.SetVisible(true);
            yield return Wait.Seconds(SECONDS_BETWEEN_TILES);
        }
    }
}
