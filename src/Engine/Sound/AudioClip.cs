namespace Engine;

/// <summary>Whether a save copies the samples of a clip.</summary>
public enum AudioLoadType
{
    /// <summary>The samples are saved with a thing that plays the clip, for games that don't have this sound themselves.</summary>
    DecompressOnLoad = 0,

    /// <summary>The samples are never saved: for music, and for what every game can make from a recipe.</summary>
    Streaming = 1,
}

/// <summary>
/// A sound that an <see cref="AudioSource"/> can play. It has either given samples, or a recipe from which the samples are made when they
/// are first needed.
/// </summary>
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

    /// <summary>Whether the clip sounds a little higher or lower each time.</summary>
    public bool Varies { get; }

    public int Channels => Buffer.Channels;

    /// <summary>Samples a second, in each channel.</summary>
    public int Frequency => Buffer.Frequency;

    /// <summary>The number of samples in each channel.</summary>
    public int SampleCount => Buffer.Frames;

    /// <summary>In seconds.</summary>
    public float Length => (float)SampleCount / Frequency;

    /// <summary>Whether the samples exist already, so that reading them takes no time.</summary>
    public bool IsReady => Buffer.SamplesIfReady is not null;

    internal SampleBuffer Buffer { get; }

    /// <summary>Makes a clip from a copy of these samples.</summary>
    /// <param name="samples">
    /// Values from −1 to 1, which the clip rounds to 16 bits. Channels take turns, beginning with the left one.
    /// </param>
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
    /// Has the samples made, for code that reads them while the clip plays. A worker makes them. Without speakers they are made at once,
    /// because then nobody notices the pause.
    /// </summary>
    public void Prepare()
    {
        if (Audio.Mixer is null) Buffer.Prepare();
        else Buffer.RequestSamples();
    }

    /// <summary>Fills the buffer with samples, channels taking turns. What lies past the end of the clip becomes 0.</summary>
    /// <param name="offset">The first sample to read, counted in one channel.</param>
    public void ReadSamples(Span<float> buffer, int offset = 0) => Buffer.Read(buffer, (long)offset * Channels);
}
