using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The clips that are in force while quads are added: what lies outside any of them is cut off. The triangles are cut here and not on
/// the graphics card, which would need a batch of its own for each clip.
/// </summary>
internal sealed class ClipStack
{
    private readonly List<Edge> _edges = []; // of all clips
    private readonly Stack<int> _firstEdges = new(); // of each clip: the index of its first edge

    private Vertex[] _corners = [];
    private Vertex[] _scratch = [];

    public bool IsEmpty => _edges.Count == 0;

    /// <summary>The number of clips.</summary>
    public int Depth => _firstEdges.Count;

    /// <summary>Adds a clip that keeps what lies in a rectangle.</summary>
    public void Push(Rect area)
    {
        var lowerLeft = Vector2.Min(area.Min, area.Max);
        var upperRight = Vector2.Max(area.Min, area.Max);
        Push(
            new(lowerLeft, Inwards: Vector2.UnitX), new(lowerLeft, Inwards: Vector2.UnitY),
            new(upperRight, Inwards: -Vector2.UnitX), new(upperRight, Inwards: -Vector2.UnitY));
    }

    /// <summary>Adds a clip that keeps what lies on the inner side of all these edges.</summary>
    public void Push(params ReadOnlySpan<Edge> edges)
    {
        _firstEdges.Push(_edges.Count);
        _edges.AddRange(edges);
    }

    /// <summary>Removes the clip that was added last.</summary>
    public void Pop() => CutBackTo(Depth - 1);

    /// <summary>Removes the clips that were added last, until so many are left.</summary>
    public void CutBackTo(int depth)
    {
        while (Depth > depth)
        {
            int first = _firstEdges.Pop();
            _edges.RemoveRange(first, _edges.Count - first);
        }
    }

    /// <summary>Whether a quad lies inside all clips, so that nothing of it is cut off.</summary>
    public bool Contains(in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        foreach (Edge edge in CollectionsMarshal.AsSpan(_edges))
        {
            if (edge.DistanceInside(a) < 0 || edge.DistanceInside(b) < 0) return false;
            if (edge.DistanceInside(c) < 0 || edge.DistanceInside(d) < 0) return false;
        }

        return true;
    }

    /// <summary>Cuts a triangle to what lies inside all clips.</summary>
    /// <returns>The corners of what is left, in order around it; none if nothing is. Valid until the next cut.</returns>
    public ReadOnlySpan<Vertex> Cut(in Vertex a, in Vertex b, in Vertex c)
    {
        int maxCorners = 3 + _edges.Count; // each edge adds one at most
        if (_corners.Length < maxCorners)
        {
            _corners = new Vertex[maxCorners];
            _scratch = new Vertex[maxCorners];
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

    /// <summary>Cuts a polygon along one edge.</summary>
    /// <param name="kept">Gets the corners of what is left.</param>
    /// <returns>How many corners are left.</returns>
    private static int CutAlong(in Edge edge, ReadOnlySpan<Vertex> corners, Span<Vertex> kept)
    {
        int count = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly Vertex from = ref corners[i];
            ref readonly Vertex to = ref corners[(i + 1) % corners.Length];
            float fromDistance = edge.DistanceInside(from);
            float toDistance = edge.DistanceInside(to);
            bool crossesEdge = fromDistance * toDistance < 0;

            // Rounding errors can give a polygon more corners than it should have, so the room is checked.
            if (fromDistance >= 0 && count < kept.Length) kept[count++] = from;
            if (crossesEdge && count < kept.Length)
                kept[count++] = Vertex.Lerp(from, to, fromDistance / (fromDistance - toDistance));
        }

        return count;
    }

    /// <summary>An endless line through a point. It keeps what lies on the side to which <paramref name="Inwards"/> leads.</summary>
    public readonly record struct Edge(Vector2 Point, Vector2 Inwards)
    {
        /// <summary>
        /// Returns how far inside a corner lies, times the length of <see cref="Inwards"/>; less than 0 if the corner is cut off.
        /// </summary>
        public float DistanceInside(in Vertex corner) =>
            (corner.Position.X - Point.X) * Inwards.X + (corner.Position.Y - Point.Y) * Inwards.Y;
    }
}
