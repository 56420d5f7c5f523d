using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Nested clips. Triangles are cut here rather than on the card, so that clips break no batch.</summary>
internal sealed class ClipStack
{
    private readonly List<Edge> _edges = [];
    private readonly Stack<int> _edgesBefore = new(); // of each clip
    private Vertex[] _corners = [];
    private Vertex[] _scratch = [];

    public bool IsEmpty => _edges.Count == 0;

    public int Depth => _edgesBefore.Count;

    public void Push(Rect area)
    {
        var (min, max) = (Vector2.Min(area.Min, area.Max), Vector2.Max(area.Min, area.Max));
        Push(new(min, Vector2.UnitX), new(min, Vector2.UnitY), new(max, -Vector2.UnitX), new(max, -Vector2.UnitY));
    }

    public void Push(params ReadOnlySpan<Edge> edges)
    {
        _edgesBefore.Push(_edges.Count);
        _edges.AddRange(edges);
    }

    public void Pop() => CutBackTo(Depth - 1);

    public void CutBackTo(int depth)
    {
        while (Depth > depth)
        {
            int before = _edgesBefore.Pop();
            _edges.RemoveRange(before, _edges.Count - before);
        }
    }

    public bool Contains(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        foreach (Edge edge in CollectionsMarshal.AsSpan(_edges))
        {
            if (edge.DistanceInside(a) < 0 || edge.DistanceInside(b) < 0 || edge.DistanceInside(c) < 0 || edge.DistanceInside(d) < 0) return false;
        }

        return true;
    }

    /// <summary>The corners of what is left of the triangle, valid until the next cut.</summary>
    public ReadOnlySpan<Vertex> Cut(in Vertex a, in Vertex b, in Vertex c)
    {
        int most = 3 + _edges.Count; // each edge adds at most one
        if (_corners.Length < most)
        {
            _corners = new Vertex[most];
            _scratch = new Vertex[most];
        }

        _corners[0] = a;
        _corners[1] = b;
        _corners[2] = c;
        int count = 3;
        foreach (Edge edge in CollectionsMarshal.AsSpan(_edges))
        {
            count = CutAlong(edge, _corners.AsSpan(0, count), _scratch);
            (_corners, _scratch) = (_scratch, _corners);
        }

        return _corners.AsSpan(0, count);
    }

    private static int CutAlong(in Edge edge, ReadOnlySpan<Vertex> corners, Span<Vertex> kept)
    {
        int count = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly Vertex from = ref corners[i];
            ref readonly Vertex to = ref corners[(i + 1) % corners.Length];
            float fromDepth = edge.DistanceInside(from);
            float toDepth = edge.DistanceInside(to);
            if (fromDepth >= 0 && count < kept.Length) kept[count++] = from;
            if (fromDepth * toDepth < 0 && count < kept.Length)
                kept[count++] = Vertex.Lerp(from, to, fromDepth / (fromDepth - toDepth));
        }

        return count;
    }

    /// <summary>A line through the point. What lies on the side that it faces is kept.</summary>
    public readonly record struct Edge(Vector2 Point, Vector2 Inwards)
    {
        public float DistanceInside(in Vertex corner) =>
            (corner.Position.X - Point.X) * Inwards.X + (corner.Position.Y - Point.Y) * Inwards.Y;
    }
}
