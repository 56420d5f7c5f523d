namespace Framework.Ads;

/// <summary>
/// Pauses the whole game until it is disposed of. Only asynchronous code goes on, so that it can wait for the end of the pause. Of several
/// pauses, the last one must end first, because each puts back what it has found. The game itself doesn't use this class yet.
/// </summary>
public sealed class GamePauser : IDisposable
{
    private LoopSystem? _loopBeforePause; // null when the pause is over

    private GamePauser(LoopSystem loopBeforePause) => _loopBeforePause = loopBeforePause;

    /// <summary>Starts the pause, which takes effect in the next frame.</summary>
    public static GamePauser Pause()
    {
        var pause = new GamePauser(FrameLoop.Current);
        LoopSystem pausedLoop = FrameLoop.Default;
        PlayerLoopSystemUtils.Cleanup(ref pausedLoop, keep: type => type == typeof(MainThread));
        FrameLoop.Current = pausedLoop;
        return pause;
    }

    /// <summary>Ends the pause.</summary>
    public void Dispose()
    {
        if (_loopBeforePause is { } loop) FrameLoop.Current = loop;
        _loopBeforePause = null;
    }
}
