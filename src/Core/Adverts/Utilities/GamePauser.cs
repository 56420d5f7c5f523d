namespace Framework.Ads;

/// <summary>Has the whole game stand still, except for work that awaits something, until it is disposed of.</summary>
public sealed class GamePauser : IDisposable
{
    private LoopSystem? _loop; // the one before the pause

    private GamePauser(LoopSystem loop) => _loop = loop;

    public static GamePauser Pause()
    {
        var pause = new GamePauser(FrameLoop.Current);
        LoopSystem still = FrameLoop.Default;
        PlayerLoopSystemUtils.Cleanup(ref still, keep: type => type == typeof(MainThread));
        FrameLoop.Current = still;
        return pause;
    }

    public void Dispose()
    {
        if (_loop is { } loop) FrameLoop.Current = loop;
        _loop = null;
    }
}
