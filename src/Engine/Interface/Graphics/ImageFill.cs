namespace Engine;

/// <summary>
/// Works out which part of a picture a filled <see cref="Image"/> shows, such as three quarters of a pie. The picture counts as a square
/// from (0, 0), its lower left corner, to (1, 1).
/// </summary>
/// <param name="Amount">The share of the picture that is shown, from 0 to 1.</param>
internal readonly record struct ImageFill(FillMethod Method, FillOrigin Origin, bool IsClockwise, float Amount)
{
    /// <summary>
    /// The most corners that a part can have, when nearly a whole pie is shown: its centre, the first point at the edge, and one more for
    /// each eighth of a turn.
    /// </summary>
    public const int MAX_CORNERS = 10;

    private const float EIGHTH_TURN = MathF.PI / 4;

    /// <summary>
    /// Works out the corners of the part. It consists of the triangles between the first corner and each two neighbours among the others.
    /// </summary>
    /// <param name="corners">Room for <see cref="MAX_CORNERS"/>.</param>
    /// <returns>The beginning of that room, with the corners.</returns>
    public Span<Vector2> GetCorners(Span<Vector2> corners) =>
        Method is FillMethod.Horizontal or FillMethod.Vertical ? GetBar(corners) : GetSector(corners);

    private Span<Vector2> GetBar(Span<Vector2> corners)
    {
        Axis axis = Method == FillMethod.Horizontal ? Axis.Horizontal : Axis.Vertical;
        FillOrigin farSide = axis == Axis.Horizontal ? FillOrigin.Right : FillOrigin.Top;
        float start = Origin == farSide ? 1 - Amount : 0;
        corners[0] = Vector2.Zero.With(axis, start);
        corners[1] = Vector2.One.With(axis, start);
        corners[2] = Vector2.One.With(axis, start + Amount);
        corners[3] = Vector2.Zero.With(axis, start + Amount);
        return corners[..4];
    }

    /// <summary>
    /// Gets a piece of pie. Its hub lies in a corner of the picture, in the middle of an edge or at the centre. All of it is worked out for
    /// <see cref="FillOrigin.Bottom"/>, and then turned to the other sides.
    /// </summary>
    private Span<Vector2> GetSector(Span<Vector2> corners)
    {
        Pie pie = Method switch
        {
            FillMethod.Radial90 => new(FirstAngle: 0, WholeAngle: 2, Hub: Vector2.Zero, Reach: Vector2.One),
            FillMethod.Radial180 => new(FirstAngle: 0, WholeAngle: 4, Hub: new(0.5f, 0), Reach: new(0.5f, 1)),
            _ => new(FirstAngle: -2, WholeAngle: 8, Hub: new(0.5f), Reach: new(0.5f)),
        };
        float filledAngle = Amount * pie.WholeAngle;
        corners[0] = TurnToOrigin(pie.Hub);
        int count = 1;

        // One corner for each eighth that is filled, which includes those of the picture. The last one may lie beyond the filled part, and
        // is moved back to its end.
        for (int eighth = 0; eighth < filledAngle + 1; eighth++)
        {
            float angle = Math.Min(eighth, filledAngle);
            if (IsClockwise) angle = pie.WholeAngle - angle;
            var (sin, cos) = MathF.SinCos((pie.FirstAngle + angle) * EIGHTH_TURN);

            // Moves the point outwards, from the circle round the hub to the square around that circle.
            Vector2 onSquare = new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin));
            corners[count] = TurnToOrigin(pie.Hub + onSquare * pie.Reach);
            count++;
        }
        return corners[..count];
    }

    /// <summary>
    /// Turns a point about the picture's centre, by a quarter counter-clockwise for each step from the bottom to the origin. The values of
    /// <see cref="FillOrigin"/> count these steps.
    /// </summary>
    private Vector2 TurnToOrigin(Vector2 point)
    {
        for (int i = 0; i < (int)Origin; i++) point = new Vector2(1 - point.Y, point.X);
        return point;
    }

    /// <summary>The whole pie of which a piece is shown. Angles are in eighths of a turn, counter-clockwise from the right.</summary>
    /// <param name="Hub">The point in which all pieces meet.</param>
    /// <param name="Reach">How far the picture extends from the hub.</param>
    private readonly record struct Pie(int FirstAngle, int WholeAngle, Vector2 Hub, Vector2 Reach);
}
