namespace Engine;

/// <summary>The samples of a sound, shared between threads; their measures are known before they are made.</summary>
internal sealed class SampleBuffer
{
    private readonly Lazy<float[]> _samples;
    private int _isOrdered;

    public SampleBuffer(float[] samples, int channels, int frequency) =>
        (_samples, Frames, Channels, Frequency) = (new(samples), samples.Length / channels, channels, frequency);

    public SampleBuffer(Func<float[]> make, int frames, int frequency) =>
        (_samples, Frames, Channels, Frequency) = (new(make), frames, 1, frequency);

    public int Frames { get; }
    public int Channels { get; }
    public int Frequency { get; }

    /// <summary>The interleaved samples, or none while they are not made yet. Never waits.</summary>
    public float[]? Ready => _samples.IsValueCreated ? _samples.Value : null;

    /// <summary>The interleaved samples, made now if need be.</summary>
    public float[] Demand() => _samples.Value;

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
            Demand();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }
}
