namespace Engine;

/// <summary>Draws places on a mesh, evenly: a long edge or a large triangle gets more than a small one.</summary>
internal static class MeshPlaces
{
    public static Vector2 Pick(Mesh mesh, ParticleMeshShapeType where)
    {
        if (mesh.Vertices.Length == 0) return Vector2.Zero;
        if (where == ParticleMeshShapeType.Vertex || mesh.Triangles.Length < 3)
            return mesh.Vertices[Chance.Range(0, mesh.Vertices.Length)].XY();

        var (a, b, c) = Corners(mesh, PickFirstCorner(mesh, where));
        float towardsB = Chance.Range(0f, 1f);
        if (where == ParticleMeshShapeType.Edge) return Vector2.Lerp(a, b, towardsB);

        float towardsC = Chance.Range(0f, 1f);
        if (towardsB + towardsC > 1f)
        {
            towardsB = 1f - towardsB;
            towardsC = 1f - towardsC;
        }
        return a + (b - a) * towardsB + (c - a) * towardsC;
    }

    // Each corner of each triangle stands for the edge that leaves it, or for a third of the triangle.
    private static int PickFirstCorner(Mesh mesh, ParticleMeshShapeType where)
    {
        int corners = mesh.Triangles.Length / 3 * 3;
        float total = 0f;
        for (int i = 0; i < corners; i++) total += Weight(mesh, i, where);

        float left = Chance.Range(0f, total);
        for (int i = 0; i < corners; i++)
        {
            left -= Weight(mesh, i, where);
            if (left <= 0f) return i;
        }
        return corners - 1;
    }

    private static float Weight(Mesh mesh, int corner, ParticleMeshShapeType where)
    {
        var (a, b, c) = Corners(mesh, corner);
        return where == ParticleMeshShapeType.Edge ? Vector2.Distance(a, b) : MathF.Abs(Vector2.Cross(b - a, c - a));
    }

    private static (Vector2, Vector2, Vector2) Corners(Mesh mesh, int first)
    {
        return (Corner(0), Corner(1), Corner(2));

        Vector2 Corner(int further) => mesh.Vertices[mesh.Triangles[first / 3 * 3 + (first + further) % 3]].XY();
    }
}
