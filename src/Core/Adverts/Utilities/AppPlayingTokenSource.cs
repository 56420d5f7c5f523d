namespace Framework.Ads;

/// <summary>A cancellation that comes by itself when the game ends.</summary>
public sealed class AppPlayingTokenSource : IDisposable
{
    private static DestroyNotifyComponent? _tracker;

    private CancellationTokenSource? _source = new();
    private DestroyNotifyComponent? _comp;

    private AppPlayingTokenSource(DestroyNotifyComponent? comp)
    {
        _comp = comp;
        comp?.Destroyed += Cancel;
    }

    /// <summary>Cancelled already if the game has ended, or does not play.</summary>
    public CancellationToken Token
    {
        get
        {
            CancellationTokenSource source = Living("get token");
            if (_comp == null) source.Cancel();
            return source.Token;
        }
    }

    public static AppPlayingTokenSource Create() => new(Platform.Current.IsPlaying ? FindTracker() : null);

    public void Cancel()
    {
        CancellationTokenSource source = Living("cancel");
        StopListening();
        source.Cancel();
    }

    public void Dispose()
    {
        CancellationTokenSource source = Living("dispose");
        StopListening();
        source.Dispose();
        _source = null;
    }

    private static DestroyNotifyComponent FindTracker()
    {
        if (_tracker != null) return _tracker;
        _tracker = new GameObject("TrackAppRunning") { HideFlags = Object.NEVER_SAVE }.AddComponent<DestroyNotifyComponent>();
        Object.SurviveSceneLoads(_tracker);
        return _tracker;
    }

    private CancellationTokenSource Living(string wish) =>
        _source ?? throw new InvalidOperationException($"Cannot {wish} because object was already disposed!");

    private void StopListening()
    {
        _comp?.Destroyed -= Cancel;
        _comp = null;
    }

    [WhenGameEnds]
    private static void Reset() => _tracker = null;
}
