namespace Framework.Core;

/// <summary>
/// A <see cref="CornerBanner"/> from which a tap leads to a <see cref="CarouselScreen"/>. It shows only games that have a large picture for
/// that.
/// </summary>
public class CarouselBanner : CornerBanner
{
    [Saved] private string _abCarouselBannerTextureProperty = "carousel_banner"; // the large picture's key in a game's description

    protected override string AnalyticsKey => "carousel";

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (TryGetLargePicture(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Game {info.PublicName} have no {_abCarouselBannerTextureProperty} ");
        return false;
    }

    /// <summary>Downloads the large pictures one after another. Meanwhile, the small ones for the corner are downloaded as well.</summary>
    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        Task smallPictures = base.PrepareAsync(group, cancellation);
        foreach (ResolvedGameInfo game in ShownGames.ToArray()) // a copy, because the list may change during the downloads
        {
            if (TryGetLargePicture(game.Info, out string? key)) await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
        }
        await smallPictures;
    }

    /// <param name="key">The key of the picture on the web host.</param>
    private bool TryGetLargePicture(GameInfo game, out string? key) =>
        game.TryGetAbTexture(_abCarouselBannerTextureProperty, out key, out _, out _);
}
