using nkast.Aether.Physics2D.Collision.Shapes;
using SolverShape = nkast.Aether.Physics2D.Collision.Shapes.Shape;
using Vertices = nkast.Aether.Physics2D.Common.Vertices;

namespace Engine;

/// <summary>Turns a figure into the circles, edges and polygons that the solver knows.</summary>
internal static class SolverShapes
{
    private const float DENSITY = 1;

    /// <summary>The solver can't tell anything smaller from a point.</summary>
    private const float SPECK = 0.005f;

    public static List<SolverShape> Of(CompoundShape figure)
    {
        var shapes = new List<SolverShape>();
        foreach (ref readonly ConvexShape piece in figure.Pieces)
        {
            ReadOnlySpan<Vector2> corners = piece.Corners;
            var (from, to) = piece.LongestSpan();
            if (Vector2.Distance(from, to) < SPECK) shapes.Add(Disc(from, MathF.Max(piece.Radius, SPECK)));
            else if (Planar.DoubleArea(corners) > SPECK * SPECK) shapes.Add(Polygon(corners, piece.Radius));
            else if (piece.Radius > SPECK) AddPill(shapes, from, to, piece.Radius);
            else AddEdge(shapes, from, to);
        }
        return shapes;
    }

    private static CircleShape Disc(Vector2 center, float radius) => new(radius, DENSITY) { Position = center.ToSolver() };

    private static PolygonShape Polygon(ReadOnlySpan<Vector2> corners, float radius)
    {
        var vertices = new Vertices(corners.Length);
        foreach (Vector2 corner in corners) vertices.Add(corner.ToSolver());
        var polygon = new PolygonShape(vertices, DENSITY);
        polygon.Radius = MathF.Max(polygon.Radius, radius);
        return polygon;
    }

    private static void AddPill(List<SolverShape> shapes, Vector2 from, Vector2 to, float radius)
    {
        Vector2 side = Planar.RightOf(Vector2.Normalize(to - from)) * radius;
        shapes.Add(Polygon([from + side, to + side, to - side, from - side], 0));
        shapes.Add(Disc(from, radius));
        shapes.Add(Disc(to, radius));
    }

    /// <summary>Edges that follow each other are told so, or a sliding box would trip over the seam.</summary>
    private static void AddEdge(List<SolverShape> shapes, Vector2 from, Vector2 to)
    {
        var edge = new EdgeShape(from.ToSolver(), to.ToSolver());
        if (shapes is [.., EdgeShape before] && before.Vertex2 == edge.Vertex1)
        {
            before.Vertex3 = edge.Vertex2;
            before.HasVertex3 = true;
            edge.Vertex0 = before.Vertex1;
            edge.HasVertex0 = true;
        }
        shapes.Add(edge);
    }
}
