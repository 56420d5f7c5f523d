namespace Framework.Core;

/// <summary>Reports to the analytics service which promoted games were shown, tapped and installed.</summary>
public class CrossPromoEventsHandler : DefaultCrossPromoRedirectHandler
{
    private static bool IsServiceStarting =>
        ServicesManager.Instance is { AnalyticsLoadState: ServicesManager.State.Initializing };

    /// <summary>Makes <see cref="CrossPromoSystem"/> use this class. The engine calls this before the first scene.</summary>
    [BeforeFirstScene]
    public static void SetupRedirectHandler() => CrossPromoSystem.SetRedirectHandlerType<CrossPromoEventsHandler>();

    protected override async Task<bool> WaitAnalyticsReady()
    {
        if (IsServiceStarting) await MainThread.Until(() => !IsServiceStarting);
        return ServicesManager.IsAnalyticsReady;
    }

    protected override void SendClickEvent(GameInfo game, string sender, Customizer customizer)
    {
        int shownVersion = CrossPromoUtils.GetABIndex(customizer.GetFullCustomizations(), sender);
        Send("click", new("target_game", game.BundleIdentifier), new("placement", sender), new("ab", shownVersion));
    }

    protected override void SendImpression(BundledImpressionData impressions) =>
        Send("impression", new("game_list", impressions.GetTargetString()), new("placement", impressions.Sender));

    protected override void SendInstallEvent(InstallTrackEntry entry)
    {
        int shownVersion = CrossPromoUtils.GetABIndex(entry.Customizations, entry.Sender);
        Send("install", new("sender_game", entry.SenderApplication), new("placement", entry.Sender), new("ab", shownVersion));
    }

    private static void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters) =>
        Platform.Current.Analytics.Send(name, parameters);
}
