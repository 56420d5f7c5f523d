namespace Engine;

/// <summary>How loud the loudest tenth of a second of a sound is, in decibels: 0 would be the loudest that there is.</summary>
public enum Loudness
{
    Bold = -15,
    Normal = -18,
    Soft = -23,
    Faint = -30,

    /// <summary>For sounds that never stop, such as rain and clocks.</summary>
    Hushed = -36,
}

/// <summary>
/// Describes how a sound is made, with code that records it on a <see cref="Tape"/>. That code runs when the sound is first needed. The
/// length is known from the start.
/// </summary>
public sealed class SoundRecipe
{
    private SoundRecipe(double seconds, bool loops, Loudness loudness, bool varies, Action<Tape> record)
    {
        int frames = Tape.Frames(seconds);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(frames, nameof(seconds));
        Loops = loops;
        Loudness = loudness;
        Varies = varies;
        Buffer = new SampleBuffer(MakeSamples, frames, Tape.FREQUENCY);

        float[] MakeSamples()
        {
            var tape = new Tape(frames, loops);
            record(tape);
            return Mastering.Finish(tape.Samples, frames, loops, loudness);
        }
    }

    /// <summary>In seconds.</summary>
    public float Length => (float)Buffer.Frames / Tape.FREQUENCY;

    public bool Loops { get; }
    public Loudness Loudness { get; }

    /// <inheritdoc cref="AudioClip.Varies"/>
    public bool Varies { get; }

    internal SampleBuffer Buffer { get; }

    /// <summary>Returns a sound that begins and ends with silence.</summary>
    /// <param name="varies">
    /// Whether it sounds a little different each time, for sounds that are heard so often that they would annoy.
    /// </param>
    public static SoundRecipe Once(double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal, bool varies = false) =>
        new(seconds, loops: false, loudness, varies, record);

    /// <summary>Returns a sound that goes round without a seam: what still rings at its end is heard at its beginning.</summary>
    public static SoundRecipe Loop(double seconds, Action<Tape> record, Loudness loudness = Loudness.Soft) =>
        new(seconds, loops: true, loudness, varies: false, record);

    /// <summary>Returns the samples of the sound's only channel, at <see cref="Tape.FREQUENCY"/>. Makes them now if necessary.</summary>
    public float[] ReadSamples()
    {
        var samples = new float[Buffer.Frames];
        Buffer.Read(samples, 0);
        return samples;
    }

    /// <summary>Has a worker make the samples of these sounds, one after another, before they are needed.</summary>
    public static Task WarmUp(IEnumerable<SoundRecipe> recipes) => Task.Run(() =>
    {
        foreach (SoundRecipe recipe in recipes) recipe.Buffer.Prepare();
    });
}
