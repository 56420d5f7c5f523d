namespace Framework.Core;

/// <summary>
/// Opens the web page from which a game of the family can be installed. The host's documents contain a template for the addresses of these
/// pages, into which the identifier of the game is put.
/// </summary>
/// <param name="urlPropertyKey">The name of the template in the host's documents.</param>
public class AppRedirectHandler(string urlPropertyKey)
{
    public int Order => 1000; // not used: there is only one handler

    /// <summary>Returns whether this handler can open the page of a game. That is always true.</summary>
    public bool ShouldUse(CrossPromoConfiguration? configuration, GamesGroup? group, GameInfo entry) => true;

    /// <summary>Whether the template is known. Before the host has ever answered, it isn't.</summary>
    public bool KnowsPages(CrossPromoConfiguration? configuration, GamesGroup? group) => FindTemplate(configuration, group) is not null;

    /// <summary>Opens the page of a game. If the template is missing, this is only logged.</summary>
    /// <param name="entry">The game.</param>
    /// <param name="customizer">Names the part of this game from which the page is opened. The address contains that, too.</param>
    public void Redirect(CrossPromoConfiguration? configuration, GamesGroup? group, GameInfo entry, Customizer customizer)
    {
        if (FindTemplate(configuration, group) is { } template)
        {
            Platform.OpenUrl(PromotionLink.Fill(template, entry, sender: customizer.FullPath()));
            return;
        }
        Debug.LogFrameworkError(
            $"Group {group?.GroupKey} and app config {configuration?.PublicName} is missing property: {urlPropertyKey}");
    }

    /// <summary>Returns the template of the group. If the group has none, returns that of the whole document.</summary>
    private string? FindTemplate(CrossPromoConfiguration? configuration, GamesGroup? group) =>
        PromotionLink.FindTemplate(urlPropertyKey, group, configuration);
}
