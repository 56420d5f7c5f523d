namespace Framework.Core;

// What was shown is reported in batches, for it is much; what was installed, once at the start.
public partial class DefaultCrossPromoRedirectHandler
{
    private static readonly TimeSpan _betweenBatches = TimeSpan.FromSeconds(6);

    private readonly ImpressionBatcher _impressionBatcher = new();
    private Task? _sendBatch; // the next batch, which waits for more to come

    public virtual void Impression(CrossPromoConfiguration? configuration, GamesGroup group, GameInfo game, Customizer customizer)
    {
        if (_promoSystem.IdentifierShortner is not { } shortner) return;
        string sender = customizer.FullPath();
        if (shortner.TryGetShortIdentifier(game.BundleIdentifier, out string? target))
            _impressionBatcher.AddImpression(sender, CrossPromoUtils.GetABIndex(customizer.GetFullCustomizations(), sender), target);
        else
            Debug.LogError($"Could not get short id for: {game.BundleIdentifier} !");

        if (_sendBatch is { IsCompleted: false }) return;
        _sendBatch = SendLaterAsync();
        _sendBatch.Forget();
    }

    /// <summary>Whether there is anybody to report to.</summary>
    protected virtual Task<bool> WaitAnalyticsReady() => Task.FromResult(true);

    protected virtual void SendImpression(BundledImpressionData impressions) =>
        Debug.LogInfo("You should send impression bunlde to analytics!");

    protected virtual void SendInstallEvent(InstallTrackEntry entry) =>
        Debug.LogInfo("You should send install event to analytics!");

    private async Task SendLaterAsync()
    {
        await MainThread.Delay(_betweenBatches);
        await SendBatchesAsync();
    }

    private async Task SendBatchesAsync()
    {
        if (await WaitAnalyticsReady())
        {
            foreach (BundledImpressionData impressions in _impressionBatcher.IterateImpressions())
                Guarded.Call(SendImpression, impressions);
        }
        _impressionBatcher.ClearImpressions();
    }

    private void OnApplicationPause(bool isPaused)
    {
        if (isPaused) SendBatchesAsync().Forget();
    }

    private async Task CheckInstallAsync()
    {
        if (!await WaitAnalyticsReady()) return;
        if (await _installTracker.TryGetInstallTrackEntry() is not { } entry)
        {
            Debug.LogInfo("Null track entry ");
            return;
        }
        Debug.LogInfo($"This app installed from {entry.SenderApplication}");
        SendInstallEvent(entry);
    }
}
