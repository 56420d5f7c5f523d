namespace Framework.Ads;

/// <summary>
/// Gives a <see cref="CancellationToken"/> that is cancelled when the game ends. Work that runs in the background stops in time by this.
/// </summary>
public sealed class AppPlayingTokenSource : IDisposable
{
    private static DestroyNotifyComponent? _sharedTracker; // belongs to an object that is destroyed only when the game ends

    private CancellationTokenSource? _source = new(); // null after this was disposed of
    private DestroyNotifyComponent? _tracker; // null when nothing is left to listen for

    private AppPlayingTokenSource(DestroyNotifyComponent? tracker)
    {
        _tracker = tracker;
        tracker?.Destroyed += Cancel;
    }

    /// <summary>The token. It is cancelled from the start if no game is running.</summary>
    public CancellationToken Token
    {
        get
        {
            CancellationTokenSource source = GetSourceTo("get token");
            if (_tracker == null) source.Cancel();
            return source.Token;
        }
    }

    public static AppPlayingTokenSource Create() => new(Platform.Current.IsPlaying ? GetSharedTracker() : null);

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

    /// <param name="purpose">What the error says couldn't be done, if this was disposed of already.</param>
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
