namespace Framework.Utility;

/// <summary>Rounding to decimals, so that numbers can be compared.</summary>
public static class MathfExtensions
{
    /// <summary>Rounded to that many decimals; a tie goes to the even neighbour.</summary>
    public static float Simplify(this float f, int decimals)
    {
        float scale = MathF.Pow(10, decimals);
        return MathF.Round(f * scale) / scale;
    }

    public static Vector2 Simplify(this Vector2 v, int decimals) => new(v.X.Simplify(decimals), v.Y.Simplify(decimals));

    public static Vector3 Simplify(this Vector3 v, int decimals) => new(v.XY().Simplify(decimals), v.Z.Simplify(decimals));
}
