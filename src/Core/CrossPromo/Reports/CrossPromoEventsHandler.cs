namespace Framework.Core;

/// <summary>Reports to the analytics service which promoted apps were shown, tapped and installed.</summary>
public class CrossPromoEventsHandler : DefaultCrossPromoRedirectHandler
{
    private static bool IsInitializing =>
        ServicesManager.Instance is { AnalyticsLoadState: ServicesManager.State.Initializing };

    /// <summary>Has every promotion of this game report so.</summary>
    [BeforeFirstScene]
    public static void SetupRedirectHandler() => CrossPromoSystem.SetRedirectHandlerType<CrossPromoEventsHandler>();

    protected override async Task<bool> WaitAnalyticsReady()
    {
        if (IsInitializing) await MainThread.Until(() => !IsInitializing);
        return ServicesManager.IsAnalyticsReady;
    }

    protected override void SendClickEvent(GameInfo game, string sender, Customizer customizer) => Send(
        "click", new("target_game", game.BundleIdentifier), new("placement", sender),
        new("ab", CrossPromoUtils.GetABIndex(customizer.GetFullCustomizations(), sender)));

    protected override void SendImpression(BundledImpressionData impressions) =>
        Send("impression", new("game_list", impressions.GetTargetString()), new("placement", impressions.Sender));

    protected override void SendInstallEvent(InstallTrackEntry entry) => Send(
        "install", new("sender_game", entry.SenderApplication), new("placement", entry.Sender),
        new("ab", CrossPromoUtils.GetABIndex(entry.Customizations, entry.Sender)));

    private static void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters) =>
        Platform.Current.Analytics.Send(name, parameters);
}
