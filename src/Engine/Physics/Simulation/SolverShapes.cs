using nkast.Aether.Physics2D.Collision.Shapes;
using SolverShape = nkast.Aether.Physics2D.Collision.Shapes.Shape;
using Vertices = nkast.Aether.Physics2D.Common.Vertices;

namespace Engine;

/// <summary>Converts a collider's shape into the circles, edges and polygons of the solver, which computes the physics.</summary>
internal static class SolverShapes
{
    private const float DENSITY = 1;

    /// <summary>The smallest size in units that the solver can tell from a point.</summary>
    private const float MIN_SIZE = 0.005f;

    public static List<SolverShape> Of(CompoundShape compound)
    {
        var shapes = new List<SolverShape>();
        foreach (ref readonly ConvexShape piece in compound.Pieces)
        {
            var (from, to) = piece.LongestSpan();
            var isPoint = Vector2.Distance(from, to) < MIN_SIZE;
            var isPolygon = Planar.DoubleArea(piece.Corners) > MIN_SIZE * MIN_SIZE;
            if (isPoint) shapes.Add(CreateCircle(from, MathF.Max(piece.Radius, MIN_SIZE)));
            else if (isPolygon) shapes.Add(CreatePolygon(piece.Corners, piece.Radius));
            else if (piece.Radius > MIN_SIZE) AddCapsule(shapes, from, to, piece.Radius);
            else AddEdge(shapes, from, to);
        }
        return shapes;
    }

    private static CircleShape CreateCircle(Vector2 center, float radius) =>
        new(radius, DENSITY) { Position = center.ToSolver() };

    private static PolygonShape CreatePolygon(ReadOnlySpan<Vector2> corners, float radius)
    {
        var vertices = new Vertices(corners.Length);
        foreach (Vector2 corner in corners) vertices.Add(corner.ToSolver());
        var polygon = new PolygonShape(vertices, DENSITY);
        polygon.Radius = MathF.Max(polygon.Radius, radius);
        return polygon;
    }

    /// <summary>Adds a thick line as a rectangle with a circle at each end.</summary>
    private static void AddCapsule(List<SolverShape> shapes, Vector2 from, Vector2 to, float radius)
    {
        Vector2 toSide = Planar.RightOf(Vector2.Normalize(to - from)) * radius;
        shapes.Add(CreatePolygon([from + toSide, to + toSide, to - toSide, from - toSide], radius: 0));
        shapes.Add(CreateCircle(from, radius));
        shapes.Add(CreateCircle(to, radius));
    }

    /// <summary>
    /// Adds a thin line. If it continues the one before, both learn of their neighbour, so that a box can slide over the seam without
    /// getting caught.
    /// </summary>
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
