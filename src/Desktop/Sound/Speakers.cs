namespace Desktop;

/// <summary>
/// Plays what the game's mixer makes. A thread of its own opens the sound card, and opens the card again if the sounds stop, because the
/// card was unplugged or Linux's sound server was restarted.
/// </summary>
public sealed class Speakers : IDisposable
{
    // A card that has asked for no samples in this time is opened again. A sound server needs most of it to start: if the game were
    // faster, it would take the card away from the server.
    private const int SILENCE_MILLISECONDS = 5000;

    private const int CLOSING_MILLISECONDS = SILENCE_MILLISECONDS;

    private readonly ManualResetEventSlim _isDisposed = new();
    private readonly TaskCompletionSource<bool> _hasCard = new();
    private readonly Thread _thread;

    private Speakers()
    {
        _thread = new Thread(PlayUntilDisposed) { Name = SoundCardThreads.NAME, IsBackground = true };
        _thread.Start();
    }

    public Mixer Mixer { get; } = new();

    /// <summary>Starts to play, and returns null on a computer without a sound card.</summary>
    public static Speakers? Open()
    {
        var speakers = new Speakers();
        return speakers._hasCard.Task.GetAwaiter().GetResult() ? speakers : null;
    }

    public void Dispose()
    {
        _isDisposed.Set();
        _thread.Join(CLOSING_MILLISECONDS); // if the sound server hangs, the game ends nevertheless
    }

    private void PlayUntilDisposed()
    {
        bool hasCard = SoundCard.TryOpen(Mixer);
        _hasCard.SetResult(hasCard);
        if (!hasCard) return;

        while (!_isDisposed.Wait(SILENCE_MILLISECONDS))
        {
            if (SoundCard.HasAskedSinceLastCall()) continue;
            SoundCard.Close();
            SoundCard.TryOpen(Mixer);
        }
        SoundCard.Close();
    }
}
