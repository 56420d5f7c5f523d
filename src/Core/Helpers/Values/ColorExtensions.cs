namespace Framework.Utility;

/// <summary>Keeping colours in range, and telling them apart as conditions do.</summary>
public static class ColorExtensions
{
    public static Color Clamp(this Color color) => Color.FromVector(Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One));

    /// <summary>Whether two colours are the same to two decimals.</summary>
    public static bool Compare(this Color a, Color b) => Same(a.R, b.R) && Same(a.G, b.G) && Same(a.B, b.B) && Same(a.A, b.A);

    private static bool Same(float a, float b) => a.Simplify(2) == b.Simplify(2);
}
