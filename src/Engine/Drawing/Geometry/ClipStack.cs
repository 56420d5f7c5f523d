namespace Engine;

/// <summary>Nested clipping rectangles. Triangles are cut here rather than on the card, so that clips break no batch.</summary>
internal sealed class ClipStack
{
    private const int MAX_CORNERS = 8; // each side of the rectangle adds at most one to the triangle's three

    private readonly Stack<(Vector2 Min, Vector2 Max)> _areas = new();
    private readonly Vertex[] _corners = new Vertex[MAX_CORNERS], _scratch = new Vertex[MAX_CORNERS];

    public bool IsEmpty => _areas.Count == 0;

    public void Push(Rect area)
    {
        var (min, max) = (Vector2.Min(area.Min, area.Max), Vector2.Max(area.Min, area.Max));
        if (_areas.TryPeek(out var outer)) (min, max) = (Vector2.Max(min, outer.Min), Vector2.Min(max, outer.Max));
        _areas.Push((min, max));
    }

    public void Pop() => _areas.Pop();

    public void Clear() => _areas.Clear();

    public bool Contains(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        var (min, max) = _areas.Peek();
        var low = Vector3.Min(Vector3.Min(a.Position, b.Position), Vector3.Min(c.Position, d.Position));
        var high = Vector3.Max(Vector3.Max(a.Position, b.Position), Vector3.Max(c.Position, d.Position));
        return low.X >= min.X && low.Y >= min.Y && high.X <= max.X && high.Y <= max.Y;
    }

    /// <summary>The corners of what is left of the triangle, valid until the next cut.</summary>
    public ReadOnlySpan<Vertex> Cut(in Vertex a, in Vertex b, in Vertex c)
    {
        var (min, max) = _areas.Peek();
        (_corners[0], _corners[1], _corners[2]) = (a, b, c);
        int count = CutAlong(_corners.AsSpan(0, 3), _scratch, axis: 0, min.X, side: 1);
        count = CutAlong(_scratch.AsSpan(0, count), _corners, axis: 0, max.X, side: -1);
        count = CutAlong(_corners.AsSpan(0, count), _scratch, axis: 1, min.Y, side: 1);
        count = CutAlong(_scratch.AsSpan(0, count), _corners, axis: 1, max.Y, side: -1);
        return _corners.AsSpan(0, count);
    }

    private static int CutAlong(ReadOnlySpan<Vertex> corners, Span<Vertex> kept, int axis, float edge, float side)
    {
        int count = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly Vertex from = ref corners[i], to = ref corners[(i + 1) % corners.Length];
            float fromDepth = (from.Position[axis] - edge) * side, toDepth = (to.Position[axis] - edge) * side;
            if (fromDepth >= 0 && count < kept.Length) kept[count++] = from;
            if (fromDepth * toDepth < 0 && count < kept.Length)
                kept[count++] = Vertex.Lerp(from, to, fromDepth / (fromDepth - toDepth));
        }

        return count;
    }
}
