namespace Engine;

/// <summary>The part of a picture that a filled image shows, as triangles in a square from (0, 0) to (1, 1).</summary>
internal readonly record struct ImageFill(FillMethod Method, FillOrigin Origin, bool IsClockwise, float Amount)
{
    /// <summary>Room for the longest fan: its hub, eight points round the edge and the one that ends it.</summary>
    public const int MAX_CORNERS = 10;

    private const float EIGHTH = MathF.PI / 4;

    /// <summary>The corners of a fan of triangles, its hub first.</summary>
    public Span<Vector2> Fan(Span<Vector2> corners) =>
        Method is FillMethod.Horizontal or FillMethod.Vertical ? Bar(corners) : Sector(corners);

    private Span<Vector2> Bar(Span<Vector2> corners)
    {
        Axis axis = Method == FillMethod.Horizontal ? Axis.Horizontal : Axis.Vertical;
        var start = Origin == (axis == Axis.Horizontal ? FillOrigin.Right : FillOrigin.Top) ? 1 - Amount : 0;
        corners[0] = Vector2.Zero.With(axis, start);
        corners[1] = Vector2.One.With(axis, start);
        corners[2] = Vector2.One.With(axis, start + Amount);
        corners[3] = Vector2.Zero.With(axis, start + Amount);
        return corners[..4];
    }

    // Worked out for the bottom, round a hub at (0, 0) in a square that reaches 1 each way, and then moved into place.
    private Span<Vector2> Sector(Span<Vector2> corners)
    {
        var (from, eighths, hub, reach) = Method switch
        {
            FillMethod.Radial90 => (0, 2, Vector2.Zero, Vector2.One),
            FillMethod.Radial180 => (0, 4, new Vector2(0.5f, 0), new Vector2(0.5f, 1)),
            _ => (-2, 8, new Vector2(0.5f), new Vector2(0.5f)),
        };
        var swept = Amount * eighths;
        var count = 0;
        corners[count++] = Turned(hub);
        for (var step = 0; step < swept + 1; step++)
        {
            var along = Math.Min(step, swept);
            var (sin, cos) = MathF.SinCos((from + (IsClockwise ? eighths - along : along)) * EIGHTH);
            corners[count++] = Turned(hub + new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin)) * reach);
        }
        return corners[..count];
    }

    private Vector2 Turned(Vector2 point)
    {
        for (var i = 0; i < (int)Origin; i++) point = new Vector2(1 - point.Y, point.X);
        return point;
    }
}
