namespace Framework.Ads;

/// <summary>
/// Gives a <see cref="CancellationToken"/> that is cancelled when the game ends, so that work in the background can stop in time.
/// </summary>
public sealed class AppPlayingTokenSource : IDisposable
{
    private static DestroyNotifyComponent? _sharedTracker; // belongs to an object that is destroyed only when the game ends

    private CancellationTokenSource? _source = new(); // null after this was disposed of
    private DestroyNotifyComponent? _tracker; // null when this has stopped listening

    /// <param name="tracker">Tells when the game ends.</param>
    private AppPlayingTokenSource(DestroyNotifyComponent tracker)
    {
        _tracker = tracker;
        tracker.Destroyed += Cancel;
    }

    public CancellationToken Token => GetSourceTo("get token").Token;

    public static AppPlayingTokenSource Create() => new(GetSharedTracker());

    /// <summary>Cancels the token before the game ends.</summary>
    public void Cancel()
    {
        CancellationTokenSource source = GetSourceTo("cancel");
        StopListening();
        source.Cancel();
    }

    public void Dispose()
    {
        CancellationTokenSource source = GetSourceTo("dispose");
        StopListening();
        source.Dispose();
        _source = null;
    }

    private static DestroyNotifyComponent GetSharedTracker()
    {
        if (_sharedTracker != null) return _sharedTracker;
        var carrier = new GameObject("TrackAppRunning") { HideFlags = Object.NEVER_SAVE };
        _sharedTracker = carrier.AddComponent<DestroyNotifyComponent>();
        Object.SurviveSceneLoads(_sharedTracker);
        return _sharedTracker;
    }

    /// <summary>Returns the source, or throws an exception if this was disposed of already.</summary>
    /// <param name="purpose">What couldn't be done then, for the text of the exception.</param>
    private CancellationTokenSource GetSourceTo(string purpose) =>
        _source ?? throw new InvalidOperationException($"Cannot {purpose} because object was already disposed!");

    private void StopListening()
    {
        _tracker?.Destroyed -= Cancel;
        _tracker = null;
    }

    [WhenGameEnds]
    private static void Reset() => _sharedTracker = null;
}
