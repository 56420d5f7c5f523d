namespace Framework.Core;

/// <summary>Opens the page from which an app of the family can be had.</summary>
public class AppRedirectHandler(string urlPropertyKey)
{
    public int Order => 1000;

    public bool ShouldUse(CrossPromoConfiguration? configuration, GamesGroup? group, GameInfo entry) => true;

    /// <summary>Whether the host has ever said where such pages are.</summary>
    public bool KnowsPages(CrossPromoConfiguration? configuration, GamesGroup? group) => FindTemplate(configuration, group) is not null;

    public void Redirect(CrossPromoConfiguration? configuration, GamesGroup? group, GameInfo entry, Customizer customizer)
    {
        if (FindTemplate(configuration, group) is { } template)
            Platform.OpenUrl(PromotionLink.Fill(template, entry, customizer.FullPath()));
        else
            Debug.LogFrameworkError(
                $"Group {group?.GroupKey} and app config {configuration?.PublicName} is missing property: {urlPropertyKey}");
    }

    private string? FindTemplate(CrossPromoConfiguration? configuration, GamesGroup? group) =>
        PromotionLink.FindTemplate(urlPropertyKey, group, configuration);
}
