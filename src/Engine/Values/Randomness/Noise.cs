namespace Engine;

/// <summary>Smooth chance: near places get near values.</summary>
public static class Noise
{
    /// <summary>Gradient noise from 0 to 1, with about one hill a unit.</summary>
    public static float At(float x, float y)
    {
        int left = (int)MathF.Floor(x);
        int bottom = (int)MathF.Floor(y);
        float across = x - left;
        float up = y - bottom;
        float below = float.Lerp(Slope(left, bottom, across, up), Slope(left + 1, bottom, across - 1, up), Fade(across));
        float above = float.Lerp(
            Slope(left, bottom + 1, across, up - 1), Slope(left + 1, bottom + 1, across - 1, up - 1), Fade(across));
        return Maths.Clamp01(0.5f + float.Lerp(below, above, Fade(up)) / MathF.Sqrt(2));
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Slope(int cornerX, int cornerY, float x, float y)
    {
        uint hash = (uint)cornerX * 0x9E3779B1 ^ (uint)cornerY * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        (float sin, float cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return cos * x + sin * y;
    }
}
