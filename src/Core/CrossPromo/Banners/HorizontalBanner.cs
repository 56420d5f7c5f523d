namespace Framework.Core;

/// <summary>A wide banner in which pictures of other games take turns.</summary>
public class HorizontalBanner : RotatingBanner
{
    public RawImage rawImageBanner = null!; // shows the picture
    public Image backgroundImage = null!; // the frame around it
    public Button smallBannerButton = null!; // covers the whole banner

    protected override string TextureProperty => GameInfoExtensions.HORIZONTAL_BANNER;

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

    protected override bool TryGetPictureKey(GameInfo game, out string? key) => game.TryGetHorizontalBanner(out key, out _, out _);

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (TryGetPictureKey(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Option {TextureProperty} not defined on game {info.PublicName}!");
        return false;
    }

    protected override void UseShownGames()
    {
        Turns.SetActiveGame(0); // a tap on the frame before any picture is loaded leads to the first game
        base.UseShownGames();
    }

    protected override void SetShown(bool isShown)
    {
        backgroundImage.GameObject.IsActiveSelf = isShown;
        rawImageBanner.GameObject.IsActiveSelf = isShown;
    }

    protected override void Show(Texture2D? texture) => rawImageBanner.Replace(texture);

    /// <summary>Destroys the picture on the screen. This banner keeps no pictures of former games.</summary>
    /// <param name="destroyCurrent">Not used.</param>
    protected override void DisposeOldBannerData(bool destroyCurrent) => rawImageBanner.Replace(null);
}
