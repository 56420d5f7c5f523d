namespace Framework.Core;

/// <summary>One wide picture after the other.</summary>
public class HorizontalBanner : RotatingBanner
{
    public RawImage rawImageBanner = null!;
    public Image backgroundImage = null!;
    public Button smallBannerButton = null!;

    protected override string TextureProperty => "horizontal_banner_icon";

    protected override string AnalyticsKey => "horizontalbanner";

    protected override void Start()
    {
        smallBannerButton.Clicked.AddListener(Clicked);
        SetShown(false);
        rawImageBanner.Replace(null);
        base.Start();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        smallBannerButton.OrNone()?.Clicked.RemoveListener(Clicked);
    }

    protected override bool TryGetTexture(GameInfo game, out string? key) => game.TryGetHorizontalBanner(out key, out _, out _);

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (TryGetTexture(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Option {TextureProperty} not defined on game {info.PublicName}!");
        Deactivate();
        return false;
    }

    protected override void UseShownGames()
    {
        _activeGameIndex = 0;
        base.UseShownGames();
    }

    protected override void SetShown(bool isShown) =>
        rawImageBanner.GameObject.IsActiveSelf = backgroundImage.GameObject.IsActiveSelf = isShown;

    protected override void Show(Texture2D? texture) => rawImageBanner.Replace(texture);

    protected override void DisposeOldBannerData(bool destroyCurrent) => rawImageBanner.Replace(null);
}
