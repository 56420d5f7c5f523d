namespace Content.Household;

/// <summary>The glass of mirrors that show who stands before them.</summary>
internal static class LookingGlasses
{
    private const int CORNERS = 32;

    /// <summary>For the thing in a mirror, between its plain glass and its frame, that is marked so.</summary>
    /// <param name="width">From its middle to its edge, as its height.</param>
    public static Fitting Oval(string mark, float width, float height) => Fitting.Of<LookingGlass>(mark, (glass, _) =>
        glass.Outline = [.. Enumerable.Range(0, CORNERS).Select(i => Corner(MathF.Tau * i / CORNERS, width, height))]);

    private static Vector2 Corner(float angle, float width, float height) =>
        Board.Offset(width * MathF.Cos(angle), height * MathF.Sin(angle));
}
