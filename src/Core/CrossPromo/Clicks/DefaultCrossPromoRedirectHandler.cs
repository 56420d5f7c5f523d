namespace Framework.Core;

/// <summary>Opens the page of a tapped app, once the tap is written down for that app to find.</summary>
public partial class DefaultCrossPromoRedirectHandler : ICrossPromoRedirectHandler
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2); // a grown-up has just solved the sum

    private string _urlPropertyKey = "";
    private CrossPromoSystem _promoSystem = null!;
    private IInstallTracker _installTracker = null!;

    public virtual void Initialize(CrossPromoSystem system, CrossPromoSettings settings)
    {
        _promoSystem = system;
        _urlPropertyKey = settings.UrlPropertyKey;
        CrosspromoEvents.AddApplicationPauseListener(OnApplicationPause);
        _installTracker = new AndroidFileInterfaceInstallTracker();
        CheckInstallAsync().Forget();
    }

    public virtual void Redirect(
        CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer) =>
        RedirectAsync(configuration, group, game, customizer).Forget();

    protected virtual void SendClickEvent(GameInfo game, string sender, Customizer customizer) =>
        Debug.LogInfo("You should send click event to analytics!");

    private async Task RedirectAsync(
        CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer)
    {
        if (PromotionLink.FindTemplate(_urlPropertyKey, game.Reference, group, configuration) is not { } template)
        {
            Debug.LogError($"Group {group.GroupKey} and crosspromoconfig {configuration?.PublicName} " +
                $"is missing property: {_urlPropertyKey}");
            return;
        }

        string sender = customizer.FullPath();
        Debug.LogInfo($"Click sender:{sender} Game:{game.Info.BundleIdentifier}");

        Task written = _installTracker.AddInstallTrackEntry(CrossPromoUtils.CreateTrackEntry(game.Info.BundleIdentifier, customizer));
        if (!written.IsCompleted) await Task.WhenAny(written, MainThread.Delay(_patience));

        string url = PromotionLink.Fill(template, game.Info, sender);
        Debug.LogInfo($"URL: {url}");
        Platform.OpenUrl(url);
        SendBatchesAsync().Forget();
        SendClickEvent(game.Info, sender, customizer);
    }
}
