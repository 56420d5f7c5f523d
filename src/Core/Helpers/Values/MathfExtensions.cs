namespace Framework.Utility;

/// <summary>Rounds numbers and vectors to a given count of decimals, so that they can be compared.</summary>
public static class MathfExtensions
{
    /// <summary>
    /// Rounds a number. If it lies exactly in the middle, it is rounded to the even neighbour: 0.125 with two decimals gives 0.12.
    /// </summary>
    public static float Simplify(this float f, int decimals)
    {
        float scale = MathF.Pow(10, decimals);
        return MathF.Round(f * scale) / scale;
    }

    public static Vector2 Simplify(this Vector2 v, int decimals) => new(v.X.Simplify(decimals), v.Y.Simplify(decimals));

    public static Vector3 Simplify(this Vector3 v, int decimals) => new(v.XY().Simplify(decimals), v.Z.Simplify(decimals));
}
