namespace Support;

/// <summary>Makes silent sounds, for tests that ask only which sound plays, and for how long.</summary>
public static class Silence
{
    /// <summary>Samples a second, which are a hundred in each frame.</summary>
    public const int FREQUENCY = 3000;

    public static AudioClip Clip(string name, int seconds = 1) =>
        AudioClip.FromSamples(name, new float[FREQUENCY * seconds], channels: 1, FREQUENCY);
}
