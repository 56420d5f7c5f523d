using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Makes what the speakers play. Once a tick the game lists what is to be heard; the device, on its own thread, asks for
/// samples whenever it likes. Neither waits for the other, and nothing is allocated.
/// </summary>
public sealed class Mixer
{
    public const int FREQUENCY = 48000;
    public const int CHANNELS = 2;

    private readonly TripleBuffer<VoiceList> _lists = new();
    private readonly Limiter _limiter = new();
    private volatile bool _isPaused;

    // A full list may start while a full list dies away.
    private readonly MixerVoice[] _voices = [.. Enumerable.Range(0, 2 * VoiceList.CAPACITY).Select(_ => new MixerVoice())];

    /// <summary>While paused, every sound is silent and keeps its place.</summary>
    internal bool IsPaused { get => _isPaused; set => _isPaused = value; }

    /// <summary>The empty list for the coming tick; <see cref="Publish"/> makes it heard.</summary>
    internal VoiceList BeginList()
    {
        _lists.Draft.Clear();
        return _lists.Draft;
    }

    internal void Publish() => _lists.Publish();

    /// <summary>Writes the next samples, left and right in turn, within −1…1. For one thread at a time.</summary>
    public void Fill(Span<float> samples)
    {
        if (_lists.TryTake(out VoiceList? list)) Follow(list);

        samples.Clear();
        Span<Vector2> mix = MemoryMarshal.Cast<float, Vector2>(samples);
        var isPaused = _isPaused;
        foreach (MixerVoice voice in _voices)
        {
            if (!voice.IsFree) voice.MixInto(mix, isPaused);
        }
        _limiter.Apply(mix);
    }

    private void Follow(VoiceList list)
    {
        foreach (MixerVoice voice in _voices) voice.IsRequested = false;
        foreach (ref readonly VoiceRequest order in list.Requests)
        {
            if (Find(order.Id) is { } playing) playing.Update(order);
            else Array.Find(_voices, static voice => voice.IsFree)?.Begin(order);
        }
    }

    private MixerVoice? Find(long id)
    {
        foreach (MixerVoice voice in _voices)
        {
            if (voice.Id == id) return voice;
        }
        return null;
    }
}
