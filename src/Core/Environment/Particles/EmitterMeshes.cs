namespace Framework.Extensions;

/// <summary>Turns flat outlines into meshes that particles can be born on. The caller destroys what it is given.</summary>
internal static class EmitterMeshes
{
    public static Mesh Of(PolygonCollider2D collider)
    {
        Vector2[] outline = [.. collider.Points];
        return new Mesh { Vertices = Flat(outline), Uvs = outline, Triangles = new Triangulator(outline).Triangulate() };
    }

    public static Mesh Of(Sprite sprite) => new()
    {
        Vertices = Flat(sprite.Vertices),
        Uvs = sprite.Uvs,
        Triangles = Array.ConvertAll(sprite.Triangles, index => (int)index),
    };

    private static Vector3[] Flat(Vector2[] points) => Array.ConvertAll(points, point => point.WithZ(0));
}
