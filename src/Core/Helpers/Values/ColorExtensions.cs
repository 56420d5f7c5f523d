namespace Framework.Utility;

/// <summary>Compares and limits colours.</summary>
public static class ColorExtensions
{
    /// <summary>Returns the colour with each of its four parts limited to the range from 0 to 1.</summary>
    public static Color Clamp(this Color color) => Color.FromVector(Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One));

    /// <summary>
    /// Returns whether two colours are equal when their parts are rounded to two decimals. So two that differ by very little may be on
    /// different sides of the rounding.
    /// </summary>
    public static bool Compare(this Color a, Color b) =>
        AreEqual(a.R, b.R) && AreEqual(a.G, b.G) && AreEqual(a.B, b.B) && AreEqual(a.A, b.A);

    private static bool AreEqual(float a, float b) => a.Simplify(decimals: 2) == b.Simplify(decimals: 2);
}
