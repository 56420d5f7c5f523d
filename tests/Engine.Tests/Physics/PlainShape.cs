namespace Engine.Tests;

/// <summary>
/// A shape that measures distances in the slow and obvious way, line against line. Tests compare the engine's answers with it.
/// </summary>
/// <param name="Points">The corners of a filled shape, or the points that a line runs through.</param>
/// <param name="Radius">How far the shape reaches beyond its lines.</param>
internal sealed record PlainShape(Vector2[] Points, bool IsFilled, float Radius)
{
    private IEnumerable<(Vector2 From, Vector2 To)> Lines => IsFilled || Points.Length == 1
        ? Points.Zip([.. Points[1..], Points[0]])
        : Points.Zip(Points[1..]);

    public static PlainShape Disc(Vector2 center, float radius) => new([center], false, radius);

    /// <summary>Makes the shape of a collider, where that is in the world.</summary>
    public static PlainShape Of(Collider2D collider)
    {
        Vector2 origin = InWorld(Vector2.Zero);
        float scaleX = (InWorld(Vector2.UnitX) - origin).Length();
        float scaleY = (InWorld(Vector2.UnitY) - origin).Length();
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

        // Makes a line with round ends.
        // "tip" is the end of the pill, measured from its middle.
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

    /// <summary>Returns the distance to another shape. It is 0 or less if the shapes overlap.</summary>
    public float DistanceTo(PlainShape other)
    {
        if (Encloses(other.Points[0]) || other.Encloses(Points[0])) return -1;
        return Lines.Min(ours => other.Lines.Min(theirs => Distance(ours, theirs))) - Radius - other.Radius;
    }

    /// <summary>
    /// Finds out how far the shape can move before it meets another. It creeps along in steps that can't go too far, until it is
    /// within the margin of the other shape.
    /// </summary>
    /// <returns>The way, or null if it is longer than the limit.</returns>
    public float? WayTo(PlainShape other, Vector2 direction, float limit, float margin)
    {
        float way = 0;
        while (way <= limit)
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

    /// <summary>Returns a number above 0 if a point is on the left of a line, and below 0 if it is on the right.</summary>
    private static float Side((Vector2 From, Vector2 To) line, Vector2 point) =>
        (line.To.X - line.From.X) * (point.Y - line.From.Y) - (line.To.Y - line.From.Y) * (point.X - line.From.X);

    /// <summary>Returns whether a point is inside the lines: a ray from there to the right then crosses an odd number of them.</summary>
    private bool Encloses(Vector2 point) => IsFilled && Lines.Count(line =>
        (line.From.Y > point.Y) != (line.To.Y > point.Y) && (Side(line, point) > 0) == (line.To.Y > line.From.Y)) % 2 == 1;
}
