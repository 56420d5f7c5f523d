namespace Engine;

/// <summary>
/// Turns the points of a <see cref="StrokeRenderer"/> into quads, once for each time that it is drawn. It lays ribs across the band, one
/// after another, and fills the space between each two. Both edges fade out over one pixel, as the graphics card would draw them jagged.
/// </summary>
/// <remarks>This is a struct, so that drawing allocates no memory. It changes while it draws, and is used only once.</remarks>
/// <param name="facing">The direction in which the flat side of the band faces.</param>
internal struct Ribbon(GeometrySink sink, StrokeRenderer stroke, Color tint, Vector3 facing)
{
    private const float MAX_MITRE = 2; // half widths from the centre to the tip of a pointed corner; sharper ones are cut off
    private const int MAX_ROUNDNESS = 32; // ribs in a corner or an end
    private const float BACKWARDS = -0.99f; // the cosine of a turn by nearly 180 degrees, after which the band leads back over itself

    private Rib? _previous;
    private float _length; // of the whole band

    // The point at which ribs are laid now, and how they look there.
    private Vector3 _center;
    private float _halfWidth;
    private float _u; // the texture coordinate along the band
    private ByteColor _color;

    public void Draw(ReadOnlySpan<Vector3> points)
    {
        if (points.Length < 2) return;
        bool isClosed = stroke.IsClosed && points.Length > 2;
        int last = isClosed ? points.Length : points.Length - 1; // a closed band ends at its first point
        for (int i = 0; i < last; i++) _length += Vector3.Distance(points[i], PointAt(points, i + 1));

        float travelled = 0;
        for (int i = 0; i <= last; i++)
        {
            Vector3 point = PointAt(points, i);
            Vector3 arriving = point - PointAt(points, i - 1);
            Vector3 leaving = PointAt(points, i + 1) - point;
            MoveTo(point, travelled);
            travelled += leaving.Length();

            // A closed band begins with the last rib of its first corner, and lays the others when it comes back there.
            bool isCorner = isClosed || (i > 0 && i < last);
            if (isCorner) AddCorner(arriving, leaving, onlyLastRib: i == 0);
            else AddEnd(i == 0 ? leaving : arriving, isStart: i == 0);
        }
    }

    /// <summary>Returns a point of the band. After the last point comes the first again, and before the first the last.</summary>
    private static Vector3 PointAt(ReadOnlySpan<Vector3> points, int index) => points[(index + points.Length) % points.Length];

    /// <summary>Sets where the next ribs are laid, and how they look there.</summary>
    /// <param name="travelled">How far the point is from the start of the band, along the band.</param>
    private void MoveTo(Vector3 point, float travelled)
    {
        float share = travelled / _length;
        _center = point;
        _halfWidth = MathF.Max(0, stroke.WidthAt(share)) / 2;
        _u = stroke.TextureMode == LineTextureMode.Tile ? travelled : share;

        // A band that is thinner than a pixel is drawn one pixel wide, but fainter.
        Color color = Color.Lerp(stroke.StartColor, stroke.EndColor, share) * tint;
        float widthInPixels = 2 * _halfWidth * sink.PixelsPerUnit;
        _color = (ByteColor)(color with { A = color.A * MathF.Min(1, widthInPixels) });
    }

    /// <summary>Lays the ribs of a straight or rounded end. Those of a round one get shorter towards the tip.</summary>
    private void AddEnd(Vector3 direction, bool isStart)
    {
        Vector3 left = LeftOf(direction);
        Vector3 outwards = Vector3.Normalize(direction) * (isStart ? -1 : 1);
        int steps = (Math.Clamp(stroke.CapVertices, 0, MAX_ROUNDNESS) + 1) / 2;
        for (int step = 0; step <= steps; step++)
        {
            int stepsTowardsTip = isStart ? steps - step : step; // the start is drawn from its tip, the end towards it
            float angle = steps == 0 ? 0 : stepsTowardsTip * MathF.PI / 2 / steps; // 0 straight across the band, a quarter turn at the tip
            var (sin, cos) = MathF.SinCos(angle);
            AddRib(outwards * sin + left * cos, outwards * sin - left * cos);
        }
    }

    /// <summary>Lays one rib across a pointed corner, or several that fan out around a rounded or very sharp one.</summary>
    /// <param name="arriving">The piece of the band before the corner.</param>
    /// <param name="leaving">The piece after it.</param>
    private void AddCorner(Vector3 arriving, Vector3 leaving, bool onlyLastRib)
    {
        const float LEAST_DIVISOR = 0.001f; // for a turn by 180 degrees, whose edges never meet

        Vector3 leftBefore = LeftOf(arriving);
        Vector3 leftAfter = LeftOf(leaving);
        float cosine = Vector3.Dot(leftBefore, leftAfter); // of the turn

        // From the centre to where the left edges of both pieces meet, in half widths. The right edges meet on the opposite side.
        Vector3 mitre = (leftBefore + leftAfter) / MathF.Max(1 + cosine, LEAST_DIVISOR);
        int roundness = Math.Clamp(stroke.CornerVertices, 0, MAX_ROUNDNESS);
        bool isPointed = roundness == 0 && cosine >= BACKWARDS && mitre.Length() <= MAX_MITRE;
        if (isPointed) AddRib(mitre, -mitre);
        else AddFan(arriving, leaving, leftBefore, cosine, mitre, roundness, onlyLastRib);
    }

    /// <summary>
    /// Lays the ribs of a rounded or cut-off corner. All of them begin where the inner edges of both pieces meet, and fan out around the
    /// outside. If a piece is too short for its inner edge to get there, the ribs turn about the centre instead.
    /// </summary>
    private void AddFan(
        Vector3 arriving, Vector3 leaving, Vector3 leftBefore, float cosine, Vector3 mitre, int roundness, bool onlyLastRib)
    {
        // How much of each piece its inner edge loses at the corner, in units of the world.
        float shortening = MathF.Sqrt(MathF.Max(0, mitre.LengthSquared() - 1)) * _halfWidth;
        bool innerEdgesMeet = cosine >= BACKWARDS && shortening <= MathF.Min(arriving.Length(), leaving.Length());
        bool turnsLeft = Vector3.Dot(leftBefore, leaving) > 0;
        Vector3 outside = turnsLeft ? -leftBefore : leftBefore;
        Vector3 ahead = Vector3.Normalize(arriving);
        float angle = MathF.Acos(Math.Clamp(cosine, -1, 1));
        int steps = roundness + 1; // from the first rib to the last
        for (int step = onlyLastRib ? steps : 0; step <= steps; step++)
        {
            var (sin, cos) = MathF.SinCos(angle * step / steps);
            Vector3 outer = outside * cos + ahead * sin;
            Vector3 inner = -outer;
            if (innerEdgesMeet) inner = turnsLeft ? mitre : -mitre;
            if (turnsLeft) AddRib(inner, outer);
            else AddRib(outer, inner);
        }
    }

    /// <summary>Returns the direction to the left edge of a piece of the band, with a length of 1.</summary>
    private readonly Vector3 LeftOf(Vector3 direction)
    {
        var left = Vector3.Cross(facing, direction);
        bool hasLeft = left.LengthSquared() > 1e-12f; // not if the band runs straight towards the eye
        return hasLeft ? Vector3.Normalize(left) : Vector3.UnitY;
    }

    /// <summary>Lays a rib, and fills the space between it and the one before.</summary>
    /// <param name="left">The left end, in half widths from the centre.</param>
    /// <param name="right">The right end, likewise.</param>
    private void AddRib(Vector3 left, Vector3 right)
    {
        float pixel = 1 / sink.PixelsPerUnit;
        float solid = MathF.Max(0, _halfWidth - pixel / 2); // up to here the band has its full colour
        float rim = solid + pixel; // and here it has faded out
        ByteColor clear = _color with { A = 0 };
        var rib = new Rib(
            new Vertex(_center + left * rim, new Vector2(_u, 1), clear),
            new Vertex(_center + left * solid, new Vector2(_u, 1), _color),
            new Vertex(_center + right * solid, new Vector2(_u, 0), _color),
            new Vertex(_center + right * rim, new Vector2(_u, 0), clear));
        if (_previous is { } previous)
        {
            sink.AddQuad(previous.LeftRim, previous.Left, rib.Left, rib.LeftRim);
            sink.AddQuad(previous.Left, previous.Right, rib.Right, rib.Left);
            sink.AddQuad(previous.Right, previous.RightRim, rib.RightRim, rib.Right);
        }

        _previous = rib;
    }

    private readonly record struct Rib(Vertex LeftRim, Vertex Left, Vertex Right, Vertex RightRim);
}
