using Framework.UI;

namespace Framework.Core;

// Opens the web pages from which games can be installed, after a question that only a grown-up can answer.
public partial class GamesData
{
    private AppRedirectHandler? _redirectHandler;

    /// <summary>
    /// Opens the page from which a game can be installed, after a question that only a grown-up can answer. Nothing happens if the game
    /// isn't listed.
    /// </summary>
    public void ShowParentalControl(int gameId) => OpenPage(FindAppById(gameId));

    /// <inheritdoc cref="ShowParentalControl(int)"/>
    public void ShowParentalControl(string bundleIdentifier) => OpenPage(FindAppByIdentifier(bundleIdentifier));

    private void OpenPage(GameInfo? game)
    {
        if (game is not null) OpenPageAsync(game).Forget();
    }

    private async Task OpenPageAsync(GameInfo game)
    {
        _redirectHandler ??= new AppRedirectHandler(_settings.UrlPropertyKey);
        if (!_redirectHandler.KnowsPages(_appConfigTracker?.Configuration, GamesGroup))
        {
            // The host's documents say where the pages are. They have never come, which means that there was no internet so far.
            UIScreenManager.Instance?.ShowNoInternetConnectionPopup();
            return;
        }

        ParentalViewSystem parentalQuestion = CrossPromoSystem.Instance.ParentalViewSystem;
        if (parentalQuestion.IsVisible) return;
        bool isAnsweredRight = await parentalQuestion.Show();
        if (!isAnsweredRight) return;

        CrossPromoConfiguration? configuration = _appConfigTracker?.Configuration; // a newer one may have come during the question
        if (_redirectHandler.ShouldUse(configuration, GamesGroup, game))
            _redirectHandler.Redirect(configuration, GamesGroup, game, new Customizer());
    }
}
