namespace Framework.Core;

// Collects which games were shown, and has them reported together every few seconds. At the start, it also finds out whether a tap in
// another game of the family has led to the install of this one.
public partial class DefaultCrossPromoRedirectHandler
{
    private static readonly TimeSpan _timeBetweenReports = TimeSpan.FromSeconds(6);

    private readonly ImpressionBatcher _impressionBatcher = new();
    private Task? _nextReport; // waits for more games to be shown

    /// <summary>
    /// Notes that a game was shown, and has that reported within a few seconds. Does nothing until the games' short names are loaded.
    /// </summary>
    /// <param name="customizer">The view that has shown the game.</param>
    public virtual void Impression(CrossPromoConfiguration? configuration, GamesGroup group, GameInfo game, Customizer customizer)
    {
        if (_promoSystem.IdentifierShortner is not { } shortener) return;
        string sender = customizer.FullPath();
        int shownVersion = CrossPromoUtils.GetABIndex(customizer.GetFullCustomizations(), sender);
        if (shortener.TryGetShortIdentifier(game.BundleIdentifier, out string? shortName))
            _impressionBatcher.AddImpression(sender, shownVersion, shortName);
        else
            Debug.LogError($"Could not get short id for: {game.BundleIdentifier} !");

        bool isReportWaiting = _nextReport is { IsCompleted: false };
        if (isReportWaiting) return; // it will include this game
        _nextReport = ReportLaterAsync();
        _nextReport.Forget();
    }

    /// <summary>Waits until the analytics service has started.</summary>
    /// <returns>False if there is no such service. Then nothing is reported.</returns>
    protected virtual Task<bool> WaitAnalyticsReady() => Task.FromResult(true);

    /// <summary>Reports the games that one view has shown.</summary>
    protected virtual void SendImpression(BundledImpressionData impressions) =>
        Debug.LogInfo("You should send impression bunlde to analytics!");

    /// <summary>Reports the tap in another game that has led to the install of this one.</summary>
    protected virtual void SendInstallEvent(InstallTrackEntry entry) =>
        Debug.LogInfo("You should send install event to analytics!");

    private async Task ReportLaterAsync()
    {
        await MainThread.Delay(_timeBetweenReports);
        await SendBatchesAsync();
    }

    /// <summary>Reports all games that were shown since the last report.</summary>
    private async Task SendBatchesAsync()
    {
        if (await WaitAnalyticsReady())
        {
            foreach (BundledImpressionData impressions in _impressionBatcher.IterateImpressions())
                Guarded.Call(SendImpression, impressions);
        }
        _impressionBatcher.ClearImpressions(); // also if nothing could be reported, or they would pile up
    }

    private void OnApplicationPause(bool isPaused)
    {
        if (isPaused) SendBatchesAsync().Forget(); // the game may never go on
    }

    private async Task ReportOwnInstallAsync()
    {
        if (!await WaitAnalyticsReady()) return;
        InstallTrackEntry? entry = await _installTracker.TryGetInstallTrackEntry();
        if (entry is null) // the install doesn't come from a tap in another game
        {
            Debug.LogInfo("Null track entry ");
            return;
        }
        Debug.LogInfo($"This app installed from {entry.SenderApplication}");
        SendInstallEvent(entry);
    }
}
