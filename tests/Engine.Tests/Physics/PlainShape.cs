namespace Engine.Tests;

/// <summary>A shape measured the slow and obvious way, line against line, to check the engine's answers by.</summary>
internal sealed record PlainShape(Vector2[] Points, bool IsFilled, float Radius)
{
    private IEnumerable<(Vector2 From, Vector2 To)> Lines => IsFilled || Points.Length == 1
        ? Points.Zip([.. Points[1..], Points[0]])
        : Points.Zip(Points[1..]);

    public static PlainShape Disc(Vector2 center, float radius) => new([center], false, radius);

    public static PlainShape Of(Collider2D collider)
    {
        Vector2 origin = InWorld(Vector2.Zero);
        var (scaleX, scaleY) = ((InWorld(Vector2.UnitX) - origin).Length(), (InWorld(Vector2.UnitY) - origin).Length());
        return collider switch
        {
            BoxCollider2D box => new([.. CornersOf(box.Size).Select(InWorld)], true, box.EdgeRadius),
            CircleCollider2D circle => Disc(origin, circle.Radius * MathF.Max(scaleX, scaleY)),
            PolygonCollider2D polygon => new([.. polygon.Points.Select(InWorld)], true, 0),
            EdgeCollider2D edge => new([.. edge.Points.Select(InWorld)], false, edge.EdgeRadius),
            CapsuleCollider2D { Direction: CapsuleDirection2D.Vertical, Size: var size } =>
                Pill(new Vector2(0, size.Y / 2), size.X * scaleX / 2),
            CapsuleCollider2D { Size: var size } => Pill(new Vector2(size.X / 2, 0), size.Y * scaleY / 2),
            _ => throw new ArgumentException("An unknown shape.", nameof(collider)),
        };

        Vector2 InWorld(Vector2 point) => collider.Transform.ToWorld(new Vector3(point + collider.Offset, 0)).XY();

        PlainShape Pill(Vector2 tip, float radius)
        {
            Vector2 reach = InWorld(tip) - origin;
            Vector2 end = reach.Length() > radius ? reach * (1 - radius / reach.Length()) : Vector2.Zero;
            return new([origin - end, origin + end], false, radius);
        }
    }

    public static Vector2[] CornersOf(Vector2 size) =>
        [size / 2, new(-size.X / 2, size.Y / 2), -size / 2, new(size.X / 2, -size.Y / 2)];

    public PlainShape Moved(Vector2 move) => this with { Points = [.. Points.Select(point => point + move)] };

    /// <summary>0 or less when they overlap.</summary>
    public float DistanceTo(PlainShape other)
    {
        if (Encloses(other.Points[0]) || other.Encloses(Points[0])) return -1;
        return Lines.Min(ours => other.Lines.Min(theirs => Distance(ours, theirs))) - Radius - other.Radius;
    }

    /// <summary>Creeps along in steps that can't overshoot, until it is within the margin of the other.</summary>
    public float? WayTo(PlainShape other, Vector2 direction, float limit, float margin)
    {
        for (float way = 0; way <= limit;)
        {
            float distance = Moved(direction * way).DistanceTo(other);
            if (distance <= margin) return way;
            way += distance - margin / 2;
        }
        return null;
    }

    private static float Distance((Vector2 From, Vector2 To) a, (Vector2 From, Vector2 To) b)
    {
        if (Side(a, b.From) * Side(a, b.To) < -1e-9f && Side(b, a.From) * Side(b, a.To) < -1e-9f) return 0;
        return new[] { Distance(a.From, b), Distance(a.To, b), Distance(b.From, a), Distance(b.To, a) }.Min();
    }

    private static float Distance(Vector2 point, (Vector2 From, Vector2 To) line)
    {
        Vector2 run = line.To - line.From;
        float share = run == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - line.From, run) / run.LengthSquared(), 0, 1);
        return Vector2.Distance(point, line.From + run * share);
    }

    private static float Side((Vector2 From, Vector2 To) line, Vector2 point) =>
        (line.To.X - line.From.X) * (point.Y - line.From.Y) - (line.To.Y - line.From.Y) * (point.X - line.From.X);

    private bool Encloses(Vector2 point) => IsFilled && Lines.Count(line =>
        (line.From.Y > point.Y) != (line.To.Y > point.Y) && (Side(line, point) > 0) == (line.To.Y > line.From.Y)) % 2 == 1;
}
