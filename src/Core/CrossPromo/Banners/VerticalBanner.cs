namespace Framework.Core;

/// <summary>A panel that unrolls at the side, with a tile that leads to all the games, and one for each of a few of them.</summary>
public class VerticalBanner : BaseBanner
{
    // Of its height, the first two each second.
    private const float GROWS = 4;
    private const float SETTLES = 0.5f;
    private const float OVERSHOOT = 1 / 15f;
    private const float BETWEEN_TILES = 0.15f; // seconds

    public float TopSpace = 30;
    public float Spacing = 20;
    public float BottomSpace = 30;

    [Saved] private VerticalBannerElement _elementPrefab = null!;
    [Saved] private RectTransform _parent = null!;
    [Saved] private VerticalBannerWebViewElement _webViewElementPrefab = null!;
    [Saved] private string _webViewTextureKey = "web_icon";

    private readonly Queue<VerticalBannerElement> _unusedElements = [];
    private readonly List<VerticalBannerElement> _usedElements = []; // from top to bottom
    private VerticalBannerWebViewElement? _webViewElementInstance;
    private Texture2D? _webViewTexture;
    private Routine? _unrolling;

    public event Action<VerticalBanner>? ClickedOnWebViewElement;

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
        Destroy(_webViewTexture);
    }

    public override void Activate()
    {
        SendDisplayEvent(ShownGames.Count > 0);
        _parent.GameObject.IsActiveSelf = true;
        VerticalBannerWebViewElement entry = _webViewElementInstance ??= CreateEntryTile();
        entry.RectTransform.AnchoredPosition = new Vector2(0, -TopSpace);
        entry.SetVisible(false);

        float y = TopSpace + entry.RectTransform.Size.Y;
        foreach (ResolvedGameInfo game in ShownGames)
        {
            VerticalBannerElement tile = GetElementInstance();
            tile.Setup(game, FileClient);
            tile.RectTransform.AnchoredPosition = new Vector2(0, -y - Spacing);
            y += Spacing + tile.RectTransform.Size.Y;
            _usedElements.Add(tile);
        }
        if (ShownGames.Count == 0) y += Spacing;
        _unrolling = StartRoutine(IE_Unroll(y + BottomSpace));
    }

    public override void Deactivate()
    {
        _parent.GameObject.IsActiveSelf = false;
        StopRoutine(_unrolling);
        foreach (VerticalBannerElement tile in _usedElements)
        {
            tile.UnSetup();
            tile.GameObject.IsActiveSelf = false;
            _unusedElements.Enqueue(tile);
        }
        _usedElements.Clear();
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

    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        try
        {
            if (_webViewTexture == null && group.TryGetProperty(_webViewTextureKey, out TextureAssetDynamicProperty? picture))
            {
                _webViewTexture = await FileClient.CreateTextureFromKeyAsync(picture.Value!, nonReadable: true, cancellation);
                _webViewElementInstance?.Texture = _webViewTexture; // it has been empty so far
            }
            foreach (ResolvedGameInfo game in ShownGames.ToArray())
            {
                if (game.Info.TryGetIcon(out string? key, out _, out _))
                    await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
            }
        }
        catch (InternetNotReachableException)
        {
            // The tiles load what they can.
        }
        catch (FormatException damage)
        {
            Debug.LogException(damage); // the games are no worse for it
        }
    }

    private static Customizer Wrap(Customizer tile) => new() { Name = "verticalbanner", Children = tile };

    private VerticalBannerWebViewElement CreateEntryTile()
    {
        VerticalBannerWebViewElement tile = Clone(_webViewElementPrefab, _parent);
        tile.Transform.LocalScale = Vector3.One;
        tile.Texture = _webViewTexture;
        tile.Clicked += ClickedWebView;
        return tile;
    }

    private VerticalBannerElement GetElementInstance()
    {
        if (_unusedElements.TryDequeue(out VerticalBannerElement? idle))
        {
            idle.GameObject.IsActiveSelf = true;
            return idle;
        }
        VerticalBannerElement tile = Clone(_elementPrefab, _parent);
        tile.Transform.LocalScale = Vector3.One;
        tile.Clicked += Clicked;
        tile.Impression += OnImpression;
        return tile;
    }

    private void ClickedWebView(VerticalBannerWebViewElement tile) => ClickedOnWebViewElement?.Invoke(this);

    private void Clicked(VerticalBannerElement tile, Customizer customizer) =>
        ClickedGame?.Invoke(Group, tile.ResolvedGameInfo, Wrap(customizer));

    private void OnImpression(VerticalBannerElement tile, Customizer customizer) =>
        DispatchImpressionGameEvent(tile.ResolvedGameInfo.Info, Wrap(customizer));

    private IEnumerator IE_Unroll(float height)
    {
        float widest = height * (1 + OVERSHOOT);
        float current = 0;
        _parent.SetSize(Axis.Vertical, 0);
        while (current < widest)
        {
            current = Math.Min(current + height * GROWS * Time.Delta, widest);
            _parent.SetSize(Axis.Vertical, current);
            if (current < widest) yield return null;
        }
        while (current > height)
        {
            current = Math.Max(current - height * SETTLES * Time.Delta, height);
            _parent.SetSize(Axis.Vertical, current);
            yield return null;
        }
        _webViewElementInstance!.SetVisible(true);
        foreach (VerticalBannerElement tile in _usedElements)
        {
            tile.SetVisible(true);
            yield return Wait.Seconds(BETWEEN_TILES);
        }
    }
}
