namespace Content.Household;

/// <summary>Makes mirrors that show the person in front of them.</summary>
internal static class LookingGlasses
{
    private const int CORNERS = 32; // so many that the outline looks round

    /// <summary>
    /// Makes the fitting that lets an oval part of a mirror reflect people. That part is an empty group, which is added between the
    /// mirror's plain glass and its frame, and is <see cref="Piece.CompletedBy"/> this fitting. Like every <see cref="Fitting"/>, the
    /// result must be in a static readonly field.
    /// </summary>
    /// <param name="mark">A name that is saved with the part, and that no other part has.</param>
    /// <param name="halfWidth">Distance in pixels from the middle of the oval to its left and right edge.</param>
    /// <param name="halfHeight">Distance in pixels from the middle of the oval to its upper and lower edge.</param>
    public static Fitting Oval(string mark, float halfWidth, float halfHeight) => Fitting.AtEachVisit<LookingGlass>(mark, (glass, _) =>
        glass.Outline = [.. Enumerable.Range(0, CORNERS).Select(i => Corner(MathF.Tau * i / CORNERS, halfWidth, halfHeight))]);

    private static Vector2 Corner(float angle, float halfWidth, float halfHeight) =>
        Board.Offset(halfWidth * MathF.Cos(angle), halfHeight * MathF.Sin(angle));
}
