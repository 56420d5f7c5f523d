namespace Engine;

/// <summary>Whether a save copies the samples of a clip.</summary>
public enum AudioLoadType
{
    /// <summary>Its samples travel with a saved thing, to apps that lack the sound.</summary>
    DecompressOnLoad = 0,

    /// <summary>Never copied into a save: music, and what every app can make from its recipe.</summary>
    Streaming = 1,
}

/// <summary>A sound to play: given samples, or a recipe that is rendered when someone first wants to hear or read it.</summary>
public sealed class AudioClip : Object
{
    private AudioClip(string name, SampleBuffer buffer, AudioLoadType loadType, bool varies = false)
    {
        Name = name;
        Buffer = buffer;
        LoadType = loadType;
        Varies = varies;
    }

    public AudioLoadType LoadType { get; }

    /// <summary>Whether it is a little higher or lower each time.</summary>
    public bool Varies { get; }

    public int Channels => Buffer.Channels;
    public int Frequency => Buffer.Frequency;

    /// <summary>Of one channel.</summary>
    public int SampleCount => Buffer.Frames;

    /// <summary>In seconds.</summary>
    public float Length => (float)SampleCount / Frequency;

    /// <summary>Whether its samples can be read without a wait.</summary>
    public bool IsReady => Buffer.SamplesIfReady is not null;

    internal SampleBuffer Buffer { get; }

    /// <summary>A clip of a copy of these interleaved samples, held to −1…1 and to 16 bits.</summary>
    public static AudioClip FromSamples(string name, ReadOnlySpan<float> samples, int channels, int frequency,
        AudioLoadType loadType = AudioLoadType.DecompressOnLoad)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(channels);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(frequency);
        if (samples.Length % channels != 0)
            throw new ArgumentException($"'{name}': {samples.Length} samples don't fill {channels} channels.", nameof(samples));

        return new(name, new SampleBuffer(samples, channels, frequency), loadType);
    }

    public static AudioClip FromRecipe(string name, SoundRecipe recipe, AudioLoadType loadType = AudioLoadType.Streaming) =>
        new(name, recipe.Buffer, loadType, recipe.Varies);

    /// <summary>
    /// For whoever reads along while it plays: a worker makes the samples, and they are kept. A game without speakers makes them now,
    /// for nobody there would notice the pause.
    /// </summary>
    public void Prepare()
    {
        if (Audio.Mixer is null) Buffer.Prepare();
        else Buffer.RequestSamples();
    }

    /// <summary>Fills the buffer with interleaved samples from an offset, counted in one channel; zeros past the end.</summary>
    public void ReadSamples(Span<float> buffer, int offset = 0) => Buffer.Read(buffer, (long)offset * Channels);
}
