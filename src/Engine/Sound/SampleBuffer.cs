namespace Engine;

/// <summary>
/// A sound's samples in 16 bits, shared between threads. Those of a recipe are made when they are wanted, and let go after a while
/// unheard; their measures are known all the time.
/// </summary>
internal sealed class SampleBuffer
{
    /// <summary>What one step of a kept sample is worth, on the scale of −1 to 1.</summary>
    public const float SAMPLE_SCALE = 1f / short.MaxValue;

    // Each change of rooms releases once, and a child often goes straight back.
    private const int RELEASES_OUTLASTED = 2;

    private static readonly List<SampleBuffer> _made = []; // those that can be made again

    private readonly Func<float[]>? _make;
    private readonly Lock _making = new();
    private volatile short[]? _samples;
    private volatile int _releasesUnheard;
    private int _isOrdered;

    public SampleBuffer(ReadOnlySpan<float> samples, int channels, int frequency)
    {
        _samples = Narrow(samples);
        Frames = samples.Length / channels;
        Channels = channels;
        Frequency = frequency;
    }

    public SampleBuffer(Func<float[]> make, int frames, int frequency)
    {
        _make = make;
        Frames = frames;
        Channels = 1;
        Frequency = frequency;
    }

    public int Frames { get; }
    public int Channels { get; }
    public int Frequency { get; }

    /// <summary>The interleaved samples, or none while they are not made yet. Never waits.</summary>
    public short[]? SamplesIfReady => _samples;

    /// <summary>Lets go of what was not heard in this room or the last.</summary>
    public static void ReleaseUnheard()
    {
        lock (_made) _made.RemoveAll(static buffer => buffer.ForgetIfUnheard());
    }

    /// <summary>Fills the buffer with interleaved samples from that one on, made now if need be; zeros past the ends.</summary>
    public void Read(Span<float> buffer, long start)
    {
        short[] samples = Make();
        buffer.Clear();
        long end = Math.Min(start + buffer.Length, samples.Length);
        for (long i = Math.Max(start, 0); i < end; i++) buffer[(int)(i - start)] = samples[i] / (float)short.MaxValue;
    }

    /// <summary>It is being heard: has a worker make the samples, if need be.</summary>
    public void RequestSamples()
    {
        _releasesUnheard = 0;
        if (_samples is not null || Interlocked.Exchange(ref _isOrdered, 1) == 1) return;
        ThreadPool.QueueUserWorkItem(static buffer => buffer.Prepare(), this, preferLocal: false);
    }

    /// <summary>Makes the samples on this thread; a sound that can't be made is logged and stays silent.</summary>
    public void Prepare()
    {
        try
        {
            Make();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    private short[] Make()
    {
        if (_samples is { } ready) return ready;
        lock (_making)
        {
            if (_samples is { } made) return made;
            short[] samples = Narrow(_make!());
            _releasesUnheard = 0;
            _samples = samples;
            lock (_made) _made.Add(this);
            return samples;
        }
    }

    private bool ForgetIfUnheard()
    {
        if (++_releasesUnheard <= RELEASES_OUTLASTED) return false;
        _samples = null;
        _isOrdered = 0;
        return true;
    }

    private static short[] Narrow(ReadOnlySpan<float> samples)
    {
        // Pinned: among the large arrays that come and go, these would keep the gaps between them from being given back.
        short[] kept = GC.AllocateUninitializedArray<short>(samples.Length, pinned: true);
        for (int i = 0; i < kept.Length; i++)
            kept[i] = float.IsNaN(samples[i]) ? default : (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return kept;
    }
}
