namespace Content.Household;

/// <summary>Makes mirrors that show the person in front of them.</summary>
internal static class LookingGlasses
{
    private const int CORNERS = 32; // so many that the outline looks round

    /// <summary>
    /// Makes an oval part of a mirror reflect people. This has to be an empty thing, which was added after the mirror's plain glass and
    /// before its frame. The result belongs in a static readonly field, where the game finds it.
    /// </summary>
    /// <param name="mark">The name with which that part is <see cref="Piece.FindableAs"/>.</param>
    /// <param name="halfWidth">Distance in pixels from the middle of the oval to its left and right edge.</param>
    /// <param name="halfHeight">Distance in pixels from the middle of the oval to its upper and lower edge.</param>
    public static Fitting Oval(string mark, float halfWidth, float halfHeight) => Fitting.AtEachVisit<LookingGlass>(mark, (glass, _) =>
        glass.Outline = [.. Enumerable.Range(0, CORNERS).Select(i => Corner(MathF.Tau * i / CORNERS, halfWidth, halfHeight))]);

    private static Vector2 Corner(float angle, float halfWidth, float halfHeight) =>
        Board.Offset(halfWidth * MathF.Cos(angle), halfHeight * MathF.Sin(angle));
}
