namespace Framework.Core;

/// <summary>A corner banner for games that also have a large picture, which a tap leads to.</summary>
public class CarouselBanner : CornerBanner
{
    [Saved] private string _abCarouselBannerTextureProperty = "carousel_banner";

    protected override string AnalyticsKey => "carousel";

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (TryGetCarouselTexture(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Game {info.PublicName} have no {_abCarouselBannerTextureProperty} ");
        return false;
    }

    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        Task icons = base.PrepareAsync(group, cancellation);
        foreach (ResolvedGameInfo game in ShownGames.ToArray())
        {
            if (TryGetCarouselTexture(game.Info, out string? key)) await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
        }
        await icons;
    }

    private bool TryGetCarouselTexture(GameInfo game, out string? key) =>
        game.TryGetAbTexture(_abCarouselBannerTextureProperty, out key, out _, out _);
}
