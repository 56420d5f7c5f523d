namespace Engine;

/// <summary>Makes the offsets to which a <see cref="WobbleTween"/> swings.</summary>
internal static class WobbleSwings
{
    /// <summary>Makes the offsets of a punch: first the whole punch, then back and forth, less far each time.</summary>
    /// <param name="vibrato">Strokes a second.</param>
    /// <param name="elasticity">How far it swings to the other side: from 0 (not at all) to 1 (as far as the punch).</param>
    public static Vector3[] OfPunch(Vector3 punch, float seconds, int vibrato, float elasticity)
    {
        var swings = new Vector3[CountSwings(seconds, vibrato)];
        for (int i = 0; i < swings.Length; i++)
        {
            float side = i % 2 == 0 ? 1f : -Maths.Clamp01(elasticity);
            swings[i] = punch * FadeOut(i, swings.Length) * side;
        }
        return swings;
    }

    /// <summary>Makes the offsets of a shake: each goes roughly opposite to the one before.</summary>
    /// <param name="strength">The widest swing along each axis.</param>
    /// <param name="vibrato">Strokes a second.</param>
    /// <param name="randomness">By how many degrees, at most, an offset may miss the opposite direction.</param>
    /// <param name="fadesOut">Whether the offsets become smaller towards the end.</param>
    public static Vector3[] OfShake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var swings = new Vector3[CountSwings(seconds, vibrato)];
        float heading = 45f + 90f * Chance.Range(0, 4); // degrees: a diagonal, so that x and y both shake even without randomness
        for (int i = 0; i < swings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
            Vector2 direction = new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin)); // the larger of x and y is 1
            float miss = Chance.Range(-randomness, randomness); // degrees

            // Along z, the offsets only change sides. One that misses the opposite direction by more goes less far.
            float z = (i % 2 == 0 ? 1f : -1f) * MathF.Cos(float.DegreesToRadians(miss / 2f));
            swings[i] = strength * new Vector3(direction, z) * (fadesOut ? FadeOut(i, swings.Length) : 1f);
            heading += 180f + miss;
        }
        return swings;
    }

    // There is one swing less than strokes, because the last stroke leads back to the rest.
    private static int CountSwings(float seconds, int vibrato) => Math.Max((int)MathF.Round(seconds * vibrato) - 1, 1);

    /// <summary>Returns how strong a swing still is: 1 for the first, and less for each later one.</summary>
    private static float FadeOut(int swing, int swings) => 1f - (float)swing / swings;
}
