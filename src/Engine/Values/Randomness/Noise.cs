namespace Engine;

/// <summary>
/// Random values that change smoothly from place to place, like the heights of hills. The same place always has the same value.
/// </summary>
/// <remarks>
/// This is gradient noise. The plane is divided into squares with sides of length 1. Each corner has a random direction, in which the
/// ground rises there. The value at a point is a mixture of the heights that the four corners around it would give it.
/// </remarks>
public static class Noise
{
    /// <summary>Returns the value at a point, from 0 to 1. There is about one hill per unit.</summary>
    public static float At(float x, float y)
    {
        int left = (int)MathF.Floor(x);
        int bottom = (int)MathF.Floor(y);
        int right = left + 1;
        int top = bottom + 1;

        // Where the point lies in its square, from 0 to 1.
        float across = x - left;
        float up = y - bottom;

        float lowerLeft = HeightFromCorner(left, bottom, across, up);
        float lowerRight = HeightFromCorner(right, bottom, across - 1, up);
        float upperLeft = HeightFromCorner(left, top, across, up - 1);
        float upperRight = HeightFromCorner(right, top, across - 1, up - 1);
        float lower = float.Lerp(lowerLeft, lowerRight, SmoothStep(across));
        float upper = float.Lerp(upperLeft, upperRight, SmoothStep(across));
        float height = float.Lerp(lower, upper, SmoothStep(up)); // between ±√½
        return Maths.Clamp01(0.5f + height / MathF.Sqrt(2));
    }

    /// <summary>Returns a factor that begins and ends so gently that no edges show between the squares.</summary>
    private static float SmoothStep(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>Returns the height of a point if the ground rose evenly in the direction of a corner.</summary>
    /// <param name="x">How far the point lies to the right of the corner.</param>
    /// <param name="y">How far the point lies above the corner.</param>
    private static float HeightFromCorner(int cornerX, int cornerY, float x, float y)
    {
        // The large numbers only mix the bits, so that neighbouring corners get very different directions.
        uint hash = (uint)cornerX * 0x9E3779B1 ^ (uint)cornerY * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        uint upperBits = hash >> 8; // 24 bits, which a float can hold exactly
        float angle = upperBits * (MathF.Tau / (1 << 24));
        (float sin, float cos) = MathF.SinCos(angle);
        return cos * x + sin * y;
    }
}
