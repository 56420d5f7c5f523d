namespace Framework.Core;

/// <summary>Hears of each app that is shown and tapped.</summary>
public interface ICrossPromoRedirectHandler
{
    void Initialize(CrossPromoSystem system, CrossPromoSettings settings);

    /// <summary>Leads to where the app can be had.</summary>
    void Redirect(CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer);

    void Impression(CrossPromoConfiguration? configuration, GamesGroup group, GameInfo game, Customizer customizer);
}
