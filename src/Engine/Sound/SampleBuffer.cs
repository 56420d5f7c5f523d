namespace Engine;

/// <summary>A sound's samples in 16 bits, shared between threads; their measures are known before they are made.</summary>
internal sealed class SampleBuffer
{
    /// <summary>What one step of a kept sample is worth, on the scale of −1 to 1.</summary>
    public const float STEP = 1f / short.MaxValue;

    private readonly Lazy<short[]> _samples;
    private int _isOrdered;

    public SampleBuffer(ReadOnlySpan<float> samples, int channels, int frequency) =>
        (_samples, Frames, Channels, Frequency) = (new(Narrow(samples)), samples.Length / channels, channels, frequency);

    public SampleBuffer(Func<float[]> make, int frames, int frequency) =>
        (_samples, Frames, Channels, Frequency) = (new(() => Narrow(make())), frames, 1, frequency);

    public int Frames { get; }
    public int Channels { get; }
    public int Frequency { get; }

    /// <summary>The interleaved samples, or none while they are not made yet. Never waits.</summary>
    public short[]? Ready => _samples.IsValueCreated ? _samples.Value : null;

    /// <summary>Fills the buffer with interleaved samples from that one on, made now if need be; zeros past the ends.</summary>
    public void Read(Span<float> buffer, long start)
    {
        short[] samples = _samples.Value;
        buffer.Clear();
        long end = Math.Min(start + buffer.Length, samples.Length);
        for (long i = Math.Max(start, 0); i < end; i++) buffer[(int)(i - start)] = samples[i] / (float)short.MaxValue;
    }

    /// <summary>Has a worker make the samples.</summary>
    public void Order()
    {
        if (_samples.IsValueCreated || Interlocked.Exchange(ref _isOrdered, 1) == 1) return;
        ThreadPool.QueueUserWorkItem(static buffer => buffer.Prepare(), this, preferLocal: false);
    }

    /// <summary>Makes the samples on this thread; a sound that can't be made is logged and stays silent.</summary>
    public void Prepare()
    {
        try
        {
            _ = _samples.Value;
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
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
