namespace Support;

/// <summary>Sounds for tests that ask only which one plays, and for how long.</summary>
public static class Silence
{
    /// <summary>Samples a second: a hundred to each frame.</summary>
    public const int FREQUENCY = 3000;

    public static AudioClip Clip(string name, int seconds = 1) =>
        AudioClip.FromSamples(name, new float[FREQUENCY * seconds], channels: 1, FREQUENCY);
}
