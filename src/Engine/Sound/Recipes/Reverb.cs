namespace Engine;

/// <summary>
/// Adds the echoes of a room to a sound. Several echoes run side by side, as between pairs of walls, and each gets duller and quieter every
/// time. Then all of them are smeared, so that no single echo is heard.
/// </summary>
internal static class Reverb
{
    private const float ECHO_LEVEL = 0.78f; // of an echo, compared with the one before
    private const float ECHO_BRIGHTNESS = 0.55f; // 1 would keep all high pitches
    private const float SMEARING = 0.5f;
    private const float ROOM_DIVISOR = 3; // brings the sum of all echoes down to about the level of one
    private const float NEARLY_SILENT = 1e-12f; // keeps dying echoes above the tiny numbers with which processors are slow

    // In frames. They are prime numbers, so that echoes of different walls hardly ever coincide.
    private static readonly int[] _wallDelays = [809, 929, 1031, 1129, 1249, 1373];
    private static readonly int[] _smearDelays = [401, 251, 163];

    /// <param name="share">How loud the echoes are, from 0 to 1.</param>
    public static void Apply(float[] samples, float share)
    {
        float[] room = new float[samples.Length];
        foreach (int delay in _wallDelays) AddEchoes(samples, room, delay);
        foreach (int delay in _smearDelays) Smear(room, delay);
        for (int i = 0; i < samples.Length; i++) samples[i] += room[i] * share / ROOM_DIVISOR;
    }

    /// <summary>Adds echoes of the samples to the room. (A comb filter that also dulls.)</summary>
    private static void AddEchoes(float[] samples, float[] room, int delay)
    {
        float[] delayLine = new float[delay];
        float dulled = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            ref float echo = ref delayLine[i % delay];
            dulled += (echo - dulled) * ECHO_BRIGHTNESS;
            room[i] += dulled;
            echo = samples[i] + dulled * ECHO_LEVEL + NEARLY_SILENT;
        }
    }

    /// <summary>Spreads each moment over later ones, and leaves all pitches as loud as they are. (An all-pass filter.)</summary>
    private static void Smear(float[] room, int delay)
    {
        float[] delayLine = new float[delay];
        for (int i = 0; i < room.Length; i++)
        {
            float delayed = delayLine[i % delay];
            float input = room[i] + delayed * SMEARING;
            delayLine[i % delay] = input;
            room[i] = delayed - input * SMEARING;
        }
    }
}
