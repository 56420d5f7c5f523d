namespace Engine;

/// <summary>
/// The samples of one sound, kept in 16 bits. Samples that come from a recipe are made when they are first needed, released when nothing
/// has played them for a while, and made again later. The length of the sound is known all the time.
/// </summary>
/// <remarks>
/// The game's thread requests samples and releases them, and workers make them. The mixer's thread only takes what is ready. An array that
/// somebody has taken stays valid after its release.
/// </remarks>
internal sealed class SampleBuffer
{
    /// <summary>Multiplying a kept sample by this gives a value from −1 to 1.</summary>
    public const float SAMPLE_SCALE = 1f / short.MaxValue;

    // Every change of rooms releases once. A sound outlasts two changes, because children often go straight back.
    private const int RELEASES_OUTLASTED = 2;

    // All buffers that have samples now and could make them again. Only used under its own lock.
    private static readonly List<SampleBuffer> _releasable = [];

    private readonly Func<float[]>? _makeSamples; // null if the samples were given; those are never released
    private readonly Lock _making = new(); // held by the thread that makes the samples
    private volatile short[]? _samples; // null while they are not made
    private volatile int _releasesSinceHeard; // how often unused sounds were released since this one was last heard

    // 1 from the first request on, until the samples are released. If they can't be made, it stays 1, so that nobody tries again.
    private int _isRequested;

    /// <summary>Keeps a copy of given samples.</summary>
    /// <param name="samples">Values from −1 to 1, the channels taking turns.</param>
    /// <param name="frequency">Samples a second in each channel.</param>
    public SampleBuffer(ReadOnlySpan<float> samples, int channels, int frequency)
    {
        _samples = ConvertTo16Bits(samples);
        Frames = samples.Length / channels;
        Channels = channels;
        Frequency = frequency;
    }

    /// <summary>Makes the samples later.</summary>
    /// <param name="makeSamples">Returns as many samples as there are frames, for one channel. Called on any thread.</param>
    public SampleBuffer(Func<float[]> makeSamples, int frames, int frequency)
    {
        _makeSamples = makeSamples;
        Frames = frames;
        Channels = 1;
        Frequency = frequency;
    }

    /// <summary>The number of samples in each channel.</summary>
    public int Frames { get; }

    public int Channels { get; }
    public int Frequency { get; }

    /// <summary>The samples, the channels taking turns, or null while they are not made. Never waits.</summary>
    public short[]? SamplesIfReady => _samples;

    /// <summary>Releases the samples of all sounds that nothing has played for some changes of rooms.</summary>
    public static void ReleaseUnheard()
    {
        lock (_releasable) _releasable.RemoveAll(static buffer => buffer.ReleaseIfUnheard());
    }

    /// <summary>Fills the target with samples, made now if necessary. What lies before or after the sound becomes 0.</summary>
    /// <param name="start">
    /// The index of the first sample to read. Unlike <see cref="Frames"/>, this counts the samples of all channels.
    /// </param>
    public void Read(Span<float> target, long start)
    {
        short[] samples = GetOrMakeSamples();
        target.Clear();
        long end = Math.Min(start + target.Length, samples.Length);

        // This divides exactly. A multiplication by SAMPLE_SCALE would round, and copies of the sound in 16 bits would differ from it.
        for (long i = Math.Max(start, 0); i < end; i++) target[(int)(i - start)] = samples[i] / (float)short.MaxValue;
    }

    /// <summary>Called in each tick in which the sound is heard: has a worker make the samples if there are none.</summary>
    public void RequestSamples()
    {
        _releasesSinceHeard = 0;
        if (_samples is not null) return;

        bool wasRequested = Interlocked.Exchange(ref _isRequested, 1) == 1;
        if (!wasRequested) ThreadPool.QueueUserWorkItem(static buffer => buffer.Prepare(), this, preferLocal: false);
    }

    /// <summary>Makes the samples on this thread if there are none. If that fails, it is logged, and the sound stays silent.</summary>
    public void Prepare()
    {
        try
        {
            GetOrMakeSamples();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    private short[] GetOrMakeSamples()
    {
        if (_samples is { } ready) return ready;
        lock (_making)
        {
            if (_samples is { } justMade) return justMade; // by another thread, while this one waited for the lock
            short[] samples = ConvertTo16Bits(_makeSamples!());
            _releasesSinceHeard = 0;
            _samples = samples;
            lock (_releasable) _releasable.Add(this);
            return samples;
        }
    }

    private bool ReleaseIfUnheard()
    {
        _releasesSinceHeard++;
        if (_releasesSinceHeard <= RELEASES_OUTLASTED) return false;
        _samples = null;
        _isRequested = 0;
        return true;
    }

    private static short[] ConvertTo16Bits(ReadOnlySpan<float> samples)
    {
        // Pinned arrays lie in memory of their own. Among other large arrays, which come and go, they would keep freed memory in use.
        short[] converted = GC.AllocateUninitializedArray<short>(samples.Length, pinned: true);
        for (int i = 0; i < converted.Length; i++)
            converted[i] = float.IsNaN(samples[i]) ? default : (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return converted;
    }
}
