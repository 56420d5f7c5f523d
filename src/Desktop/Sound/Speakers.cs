namespace Desktop;

/// <summary>Play what the mixer makes. If the sound card or Linux's sound server is gone, they play on once it is back.</summary>
public sealed class Speakers : IDisposable
{
    // Milliseconds without a sample. A server that starts anew has its card by then, which we would else take from it.
    private const int PATIENCE = 5000;

    private readonly ManualResetEventSlim _isOver = new();
    private readonly TaskCompletionSource<bool> _hasCard = new();
    private readonly Thread _keeper;

    private Speakers()
    {
        _keeper = new Thread(Keep) { Name = CardThreads.NAME, IsBackground = true };
        _keeper.Start();
    }

    public Mixer Mixer { get; } = new();

    /// <summary>The speakers, or none on a machine without a sound card.</summary>
    public static Speakers? Open()
    {
        var speakers = new Speakers();
        return speakers._hasCard.Task.GetAwaiter().GetResult() ? speakers : null;
    }

    public void Dispose()
    {
        _isOver.Set();
        _keeper.Join(PATIENCE); // a server that hangs must not keep the window open
    }

    private void Keep()
    {
        _hasCard.SetResult(SoundCard.TryOpen(Mixer));
        if (!_hasCard.Task.Result) return;
        while (!_isOver.Wait(PATIENCE))
        {
            if (SoundCard.HasAsked()) continue;
            SoundCard.Close();
            SoundCard.TryOpen(Mixer);
        }
        SoundCard.Close();
    }
}
