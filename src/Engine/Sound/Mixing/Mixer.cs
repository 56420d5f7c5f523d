using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Makes the samples that the speakers play. Two threads use it: once a tick, the game publishes a list of all that is to be heard, and the
/// sound device asks for samples whenever it needs some. Neither thread waits for the other, and nothing here allocates memory.
/// </summary>
public sealed class Mixer
{
    public const int FREQUENCY = 48000; // frames a second; a frame is one sample for each speaker
    public const int CHANNELS = 2;

    private readonly TripleBuffer<VoiceList> _lists = new();
    private readonly Limiter _limiter = new();
    private volatile bool _isPaused;

    // Twice as many as a list can hold: while all sounds of a new list begin, all those of the old one may still fade out.
    private readonly MixerVoice[] _voices = [.. Enumerable.Range(0, 2 * VoiceList.CAPACITY).Select(_ => new MixerVoice())];

    /// <summary>While paused, every sound is silent and keeps its position.</summary>
    internal bool IsPaused { get => _isPaused; set => _isPaused = value; }

    /// <summary>Returns the empty list for this tick. It counts once <see cref="Publish"/> is called.</summary>
    internal VoiceList BeginList()
    {
        _lists.Draft.Clear();
        return _lists.Draft;
    }

    internal void Publish() => _lists.Publish();

    /// <summary>
    /// Fills the span with the next samples, from −1 to 1, left and right taking turns. Called on the sound device's thread, and never on
    /// two threads at once.
    /// </summary>
    public void Fill(Span<float> samples)
    {
        if (_lists.TryTake(out VoiceList? newList)) UpdateVoices(newList);

        samples.Clear();
        Span<Vector2> mix = MemoryMarshal.Cast<float, Vector2>(samples);
        bool isPaused = _isPaused; // read once, so that all voices agree
        foreach (MixerVoice voice in _voices)
        {
            if (!voice.IsFree) voice.MixInto(mix, isPaused);
        }
        _limiter.Apply(mix);
    }

    private void UpdateVoices(VoiceList list)
    {
        foreach (MixerVoice voice in _voices) voice.IsRequested = false;
        foreach (ref readonly VoiceRequest request in list.Requests)
        {
            if (FindVoice(request.Id) is { } playing) playing.Update(request);
            else Array.Find(_voices, static voice => voice.IsFree)?.Begin(request);
        }
    }

    private MixerVoice? FindVoice(long id)
    {
        foreach (MixerVoice voice in _voices)
        {
            if (voice.Id == id) return voice;
        }
        return null;
    }
}
