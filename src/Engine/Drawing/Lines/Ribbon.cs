namespace Engine;

/// <summary>
/// Turns the points of a stroke into quads. It lays ribs across the band, one after another, and fills the space between each
/// two; both edges fade out over one pixel, since the card draws them jagged otherwise.
/// </summary>
internal struct Ribbon(GeometrySink sink, StrokeRenderer stroke, Color tint, Vector3 facing)
{
    private const float LONGEST_MITRE = 2; // in half widths
    private const int MAX_ROUNDNESS = 32;

    private Rib? _previous;
    private float _length;

    // Where the next ribs are laid.
    private Vector3 _center;
    private float _halfWidth;
    private float _u;
    private ByteColor _color;

    public void Draw(ReadOnlySpan<Vector3> points)
    {
        if (points.Length < 2) return;
        bool isClosed = stroke.IsClosed && points.Length > 2;
        int last = isClosed ? points.Length : points.Length - 1;
        for (int i = 0; i < last; i++) _length += Vector3.Distance(points[i], points[(i + 1) % points.Length]);

        float travelled = 0;
        for (int i = 0; i <= last; i++)
        {
            Vector3 point = points[i % points.Length];
            Vector3 arriving = point - points[(i + points.Length - 1) % points.Length];
            Vector3 leaving = points[(i + 1) % points.Length] - point;
            MoveTo(point, travelled);
            travelled += leaving.Length();

            if (isClosed || (i > 0 && i < last)) AddCorner(arriving, leaving, onlyItsEnd: i == 0);
            else AddEnd(i == 0 ? leaving : arriving, isStart: i == 0);
        }
    }

    private void MoveTo(Vector3 point, float travelled)
    {
        float share = travelled / _length;
        _center = point;
        _halfWidth = MathF.Max(0, stroke.WidthAt(share)) / 2;
        _u = stroke.TextureMode == LineTextureMode.Tile ? travelled : share;

        // Thinner than a pixel, it is drawn a pixel wide and that much fainter.
        Color color = Color.Lerp(stroke.StartColor, stroke.EndColor, share) * tint;
        _color = (ByteColor)(color with { A = color.A * MathF.Min(1, 2 * _halfWidth * sink.PixelsPerUnit) });
    }

    private void AddEnd(Vector3 direction, bool isStart)
    {
        Vector3 left = LeftOf(direction);
        Vector3 outwards = Vector3.Normalize(direction) * (isStart ? -1 : 1);
        int steps = (Math.Clamp(stroke.CapVertices, 0, MAX_ROUNDNESS) + 1) / 2;
        for (int step = 0; step <= steps; step++)
        {
            float angle = steps == 0 ? 0 : (isStart ? steps - step : step) * MathF.PI / 2 / steps;
            var (sin, cos) = MathF.SinCos(angle);
            AddRib(outwards * sin + left * cos, outwards * sin - left * cos);
        }
    }

    private void AddCorner(Vector3 arriving, Vector3 leaving, bool onlyItsEnd)
    {
        var (before, after) = (LeftOf(arriving), LeftOf(leaving));
        Vector3 mitre = (before + after) / MathF.Max(1 + Vector3.Dot(before, after), 0.001f);
        bool turnsBack = Vector3.Dot(before, after) < -0.99f;
        int steps = Math.Clamp(stroke.CornerVertices, 0, MAX_ROUNDNESS);
        if (steps == 0 && !turnsBack && mitre.Length() <= LONGEST_MITRE)
        {
            AddRib(mitre, -mitre);
            return;
        }

        // The ribs fan out round the outside from where the inner edges meet, unless those end before they do.
        float reach = MathF.Sqrt(MathF.Max(0, mitre.LengthSquared() - 1)) * _halfWidth;
        bool edgesMeet = !turnsBack && reach <= MathF.Min(arriving.Length(), leaving.Length());
        bool turnsLeft = Vector3.Dot(before, leaving) > 0;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(before, after), -1, 1));
        var (outside, ahead) = (turnsLeft ? -before : before, Vector3.Normalize(arriving));
        for (int step = onlyItsEnd ? steps + 1 : 0; step <= steps + 1; step++)
        {
            var (sin, cos) = MathF.SinCos(angle * step / (steps + 1));
            Vector3 outer = outside * cos + ahead * sin;
            Vector3 inner = !edgesMeet ? -outer : turnsLeft ? mitre : -mitre;
            AddRib(turnsLeft ? inner : outer, turnsLeft ? outer : inner);
        }
    }

    private readonly Vector3 LeftOf(Vector3 direction)
    {
        var left = Vector3.Cross(facing, direction);
        return left.LengthSquared() > 1e-12f ? Vector3.Normalize(left) : Vector3.UnitY;
    }

    /// <summary>Its two ends are given in half widths from the centre.</summary>
    private void AddRib(Vector3 left, Vector3 right)
    {
        float pixel = 1 / sink.PixelsPerUnit;
        float solid = MathF.Max(0, _halfWidth - pixel / 2);
        float rim = solid + pixel;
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
