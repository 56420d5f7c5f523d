namespace Engine;

/// <summary>The sound of a room: dull echoes between several pairs of walls, smeared so that no single one is heard.</summary>
internal static class Reverb
{
    private const float WALL_KEEPS = 0.78f;
    private const float WALL_BRIGHTNESS = 0.55f;
    private const float SMEAR = 0.5f;
    private const float FLOOR = 1e-12f; // keeps dying echoes above the tiny numbers that processors are slow with

    // In frames; primes, so that the echoes never fall together.
    private static readonly int[] _walls = [809, 929, 1031, 1129, 1249, 1373];
    private static readonly int[] _smears = [401, 251, 163];

    public static void Apply(float[] samples, float share)
    {
        var room = new float[samples.Length];
        foreach (var delay in _walls) AddEchoes(samples, room, delay);
        foreach (var delay in _smears) Smear(room, delay);
        for (var i = 0; i < samples.Length; i++) samples[i] += room[i] * share / 3;
    }

    private static void AddEchoes(float[] samples, float[] room, int delay)
    {
        var line = new float[delay];
        var dulled = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            ref var echo = ref line[i % delay];
            dulled += (echo - dulled) * WALL_BRIGHTNESS;
            room[i] += dulled;
            echo = samples[i] + dulled * WALL_KEEPS + FLOOR;
        }
    }

    private static void Smear(float[] room, int delay)
    {
        var line = new float[delay];
        for (var i = 0; i < room.Length; i++)
        {
            var earlier = line[i % delay];
            line[i % delay] = room[i] + earlier * SMEAR;
            room[i] = earlier - line[i % delay] * SMEAR;
        }
    }
}
