namespace Engine;

/// <summary>
/// Chooses random points on a mesh for new particles. The points are spread evenly: a long edge or a large triangle gets more than a
/// small one.
/// </summary>
internal static class MeshPlaces
{
    /// <param name="where">Whether the point is one of the mesh's corners, on an edge, or anywhere inside a triangle.</param>
    public static Vector2 Pick(Mesh mesh, ParticleMeshShapeType where)
    {
        if (mesh.Vertices.Length == 0) return Vector2.Zero;
        if (where == ParticleMeshShapeType.Vertex || mesh.Triangles.Length < 3)
            return mesh.Vertices[Chance.Range(0, mesh.Vertices.Length)].XY();

        var (a, b, c) = TriangleFrom(mesh, PickCorner(mesh, where));
        float towardsB = Chance.Range(0f, 1f);
        if (where == ParticleMeshShapeType.Edge) return Vector2.Lerp(a, b, towardsB);

        float towardsC = Chance.Range(0f, 1f);
        bool isOutside = towardsB + towardsC > 1f; // beyond the edge from B to C: the point is mirrored back into the triangle
        if (isOutside)
        {
            towardsB = 1f - towardsB;
            towardsC = 1f - towardsC;
        }
        return a + (b - a) * towardsB + (c - a) * towardsC;
    }

    /// <summary>
    /// Chooses a corner of a triangle, as an index into <see cref="Mesh.Triangles"/>. It stands for the edge that begins there, or for
    /// its whole triangle. The longer the edge or the larger the triangle, the more often it is chosen.
    /// </summary>
    private static int PickCorner(Mesh mesh, ParticleMeshShapeType where)
    {
        int cornerCount = mesh.Triangles.Length / 3 * 3;
        float total = 0f;
        for (int i = 0; i < cornerCount; i++) total += SizeAt(mesh, i, where);

        float left = Chance.Range(0f, total);
        for (int i = 0; i < cornerCount; i++)
        {
            left -= SizeAt(mesh, i, where);
            if (left <= 0f) return i;
        }
        return cornerCount - 1;
    }

    /// <summary>Returns the length of the edge that begins at a corner, or twice the area of the corner's triangle.</summary>
    private static float SizeAt(Mesh mesh, int corner, ParticleMeshShapeType where)
    {
        var (a, b, c) = TriangleFrom(mesh, corner);
        return where == ParticleMeshShapeType.Edge ? Vector2.Distance(a, b) : MathF.Abs(Vector2.Cross(b - a, c - a));
    }

    /// <summary>Returns the corners of a triangle, beginning with the given one.</summary>
    private static (Vector2 A, Vector2 B, Vector2 C) TriangleFrom(Mesh mesh, int corner)
    {
        int triangleStart = corner / 3 * 3;
        return (Corner(0), Corner(1), Corner(2));

        Vector2 Corner(int offset) => mesh.Vertices[mesh.Triangles[triangleStart + (corner + offset) % 3]].XY();
    }
}
