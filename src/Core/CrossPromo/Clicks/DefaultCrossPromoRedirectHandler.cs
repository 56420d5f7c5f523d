namespace Framework.Core;

/// <summary>
/// Opens the web page of a game that was tapped, and collects what is to be reported. To send the reports to an analytics service, write a
/// subclass that overrides the methods whose names begin with "Send", and pass it to
/// <see cref="CrossPromoSystem.SetRedirectHandlerType{T}"/>. Without that, they only write to the log.
/// </summary>
public partial class DefaultCrossPromoRedirectHandler : ICrossPromoRedirectHandler
{
    // How long the web page waits until the tap is written down. After that, the page opens all the same.
    private static readonly TimeSpan _longestWaitForTracker = TimeSpan.FromSeconds(2);

    private string _urlPropertyKey = "";
    private CrossPromoSystem _promoSystem = null!;
    private IInstallTracker _installTracker = null!;

    public virtual void Initialize(CrossPromoSystem system, CrossPromoSettings settings)
    {
        _promoSystem = system;
        _urlPropertyKey = settings.UrlPropertyKey;
        CrosspromoEvents.AddApplicationPauseListener(OnApplicationPause);
        _installTracker = new AndroidFileInterfaceInstallTracker();
        ReportOwnInstallAsync().Forget();
    }

    /// <summary>Opens the web page of a game that was tapped, and reports the tap.</summary>
    public virtual void Redirect(
        CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer) =>
        RedirectAsync(configuration, group, game, customizer).Forget();

    /// <summary>Reports that a game was tapped.</summary>
    /// <param name="sender">The view that showed the game, such as "verticalbanner.element".</param>
    protected virtual void SendClickEvent(GameInfo game, string sender, Customizer customizer) =>
        Debug.LogInfo("You should send click event to analytics!");

    private async Task RedirectAsync(
        CrossPromoConfiguration? configuration, GamesGroup group, ResolvedGameInfo game, Customizer customizer)
    {
        string? template = PromotionLink.FindTemplate(_urlPropertyKey, game.Reference, group, configuration);
        if (template is null)
        {
            Debug.LogError($"Group {group.GroupKey} and crosspromoconfig {configuration?.PublicName} " +
                $"is missing property: {_urlPropertyKey}");
            return;
        }

        string sender = customizer.FullPath();
        Debug.LogInfo($"Click sender:{sender} Game:{game.Info.BundleIdentifier}");
        await LeaveTrackEntryAsync(game.Info, customizer);

        string url = PromotionLink.Fill(template, game.Info, sender);
        Debug.LogInfo($"URL: {url}");
        Platform.OpenUrl(url); // before the reports, for which nobody should have to wait
        SendBatchesAsync().Forget();
        SendClickEvent(game.Info, sender, customizer);
    }

    /// <summary>Writes down the tap, so that the other game can report it once it is installed.</summary>
    private async Task LeaveTrackEntryAsync(GameInfo game, Customizer customizer)
    {
        InstallTrackEntry entry = CrossPromoUtils.CreateTrackEntry(game.BundleIdentifier, customizer);
        Task writing = _installTracker.AddInstallTrackEntry(entry);
        if (!writing.IsCompleted) await Task.WhenAny(writing, MainThread.Delay(_longestWaitForTracker));
    }
}
