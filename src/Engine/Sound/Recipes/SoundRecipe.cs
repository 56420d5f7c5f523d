namespace Engine;

/// <summary>How loud a sound's loudest tenth of a second is, in decibels below full scale.</summary>
public enum Loudness
{
    Bold = -15,
    Normal = -18,
    Soft = -23,
    Faint = -30,

    /// <summary>For what never stops, such as rain and clocks.</summary>
    Hushed = -36,
}

/// <summary>How a sound is made. Its length is known at once; its samples are made once, when first needed.</summary>
public sealed class SoundRecipe
{
    private SoundRecipe(double seconds, bool loops, Loudness loudness, bool varies, Action<Tape> record)
    {
        var frames = Tape.Frames(seconds);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(frames, nameof(seconds));
        Loops = loops;
        Loudness = loudness;
        Varies = varies;
        Buffer = new SampleBuffer(Render, frames, Tape.FREQUENCY);

        float[] Render()
        {
            var tape = new Tape(frames, loops);
            record(tape);
            return Mastering.Finish(tape.Samples, frames, loops, loudness);
        }
    }

    public float Length => (float)Buffer.Frames / Tape.FREQUENCY;
    public bool Loops { get; }
    public Loudness Loudness { get; }

    /// <inheritdoc cref="AudioClip.Varies"/>
    public bool Varies { get; }

    internal SampleBuffer Buffer { get; }

    /// <summary>A sound that rises from silence and returns to it.</summary>
    /// <param name="varies">For what is heard so often that it would tire the ear.</param>
    public static SoundRecipe Once(double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal, bool varies = false) =>
        new(seconds, loops: false, loudness, varies, record);

    /// <summary>A sound whose end runs into its beginning: what rings past the end is heard at the start.</summary>
    public static SoundRecipe Loop(double seconds, Action<Tape> record, Loudness loudness = Loudness.Soft) =>
        new(seconds, loops: true, loudness, varies: false, record);

    /// <summary>One channel at <see cref="Tape.FREQUENCY"/>, made now if need be.</summary>
    public float[] ReadSamples()
    {
        var samples = new float[Buffer.Frames];
        Buffer.Read(samples, 0);
        return samples;
    }

    /// <summary>Makes the samples of these sounds, one after another, on a worker.</summary>
    public static Task WarmUp(IEnumerable<SoundRecipe> recipes) => Task.Run(() =>
    {
        foreach (SoundRecipe recipe in recipes) recipe.Buffer.Prepare();
    });
}
