namespace Framework.Extensions;

/// <summary>
/// Creates flat meshes for particle systems whose particles come from all over a shape. Whoever asks for a mesh has to destroy it.
/// </summary>
internal static class EmitterMeshes
{
    /// <summary>Creates a mesh in the shape of a polygon.</summary>
    public static Mesh CreateMesh(PolygonCollider2D collider)
    {
        Vector2[] outline = [.. collider.Points];
        return new Mesh { Vertices = ToFlat3D(outline), Uvs = outline, Triangles = new Triangulator(outline).Triangulate() };
    }

    /// <summary>Creates a mesh in the shape of a picture.</summary>
    public static Mesh CreateMesh(Sprite sprite) => new()
    {
        Vertices = ToFlat3D(sprite.Vertices),
        Uvs = sprite.Uvs,
        Triangles = Array.ConvertAll(sprite.Triangles, index => (int)index),
    };

    private static Vector3[] ToFlat3D(Vector2[] points) => Array.ConvertAll(points, point => point.WithZ(0));
}
