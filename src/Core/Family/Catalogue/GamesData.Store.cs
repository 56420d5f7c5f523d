using Framework.UI;

namespace Framework.Core;

// A child can find an app that is not installed, but only a grown-up gets to its page.
public partial class GamesData
{
    private AppRedirectHandler? _redirectHandler;

    /// <summary>Asks a grown-up, and then opens the app's page. Nothing happens for an app that is not listed.</summary>
    public void ShowParentalControl(int gameId) => LeadToPage(FindAppById(gameId));

    /// <inheritdoc cref="ShowParentalControl(int)"/>
    public void ShowParentalControl(string bundleIdentifier) => LeadToPage(FindAppByIdentifier(bundleIdentifier));

    private void LeadToPage(GameInfo? game)
    {
        if (game is not null) LeadToPageAsync(game).Forget();
    }

    private async Task LeadToPageAsync(GameInfo game)
    {
        _redirectHandler ??= new AppRedirectHandler(_settings.UrlPropertyKey);
        if (!_redirectHandler.KnowsPages(_appConfigTracker?.Configuration, GamesGroup))
        {
            UIScreenManager.Instance?.ShowNoInternetConnectionPopup(); // rather than a sum that leads nowhere
            return;
        }

        ParentalViewSystem gate = CrossPromoSystem.Instance.ParentalViewSystem;
        if (gate.IsVisible || !await gate.Show()) return;
        CrossPromoConfiguration? configuration = _appConfigTracker?.Configuration;
        if (_redirectHandler.ShouldUse(configuration, GamesGroup, game))
            _redirectHandler.Redirect(configuration, GamesGroup, game, new Customizer());
    }
}
