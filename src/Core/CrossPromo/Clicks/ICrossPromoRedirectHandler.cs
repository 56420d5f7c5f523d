namespace Framework.Core;

/// <summary>Opens the web pages of promoted games, and learns what was shown and tapped.</summary>
public interface ICrossPromoRedirectHandler
{
    void Initialize(CrossPromoSystem system, CrossPromoSettings settings);

    /// <summary>A game that isn't installed was tapped: opens the web page where it can be had.</summary>
    /// <param name="customizer">Where the game was shown.</param>
    void Redirect(CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer);

    /// <summary>A game was shown.</summary>
    /// <param name="customizer">Where the game was shown.</param>
    void Impression(CrossPromoConfiguration? configuration, GamesGroup group, GameInfo game, Customizer customizer);
}
