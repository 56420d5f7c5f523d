namespace Engine;

/// <summary>
/// Textured triangles. The properties give the mesh's own arrays and no copies. Whoever changes vertices in place must set
/// <see cref="Vertices"/> again, or the bounds stay as they were.
/// </summary>
public class Mesh : Object
{
    [Saved] private Vector3[] _vertices = [];
    [Saved] private Vector2[] _uvs = [];
    [Saved] private int[] _triangles = [];

    private Bounds? _bounds; // null until they are needed

    public Vector3[] Vertices
    {
        get => _vertices;
        set
        {
            _vertices = value;
            _bounds = null;
        }
    }

    /// <summary>The texture coordinates of each vertex. Those that are missing count as (0, 0).</summary>
    public Vector2[] Uvs { get => _uvs; set => _uvs = value; }

    /// <summary>Indices of the vertices, three for each triangle.</summary>
    public int[] Triangles { get => _triangles; set => _triangles = value; }

    public Bounds Bounds => _bounds ??= Bounds.Around(_vertices);

    public void Clear()
    {
        Vertices = [];
        Uvs = [];
        Triangles = [];
    }

    internal void Draw(GeometrySink sink, in Matrix4x4 localToWorld, ByteColor color)
    {
        for (int i = 0; i + 2 < _triangles.Length; i += 3)
        {
            sink.AddTriangle(
                VertexAt(_triangles[i], localToWorld, color),
                VertexAt(_triangles[i + 1], localToWorld, color),
                VertexAt(_triangles[i + 2], localToWorld, color));
        }
    }

    private Vertex VertexAt(int index, in Matrix4x4 localToWorld, ByteColor color) =>
        new(Vector3.Transform(_vertices[index], localToWorld), index < _uvs.Length ? _uvs[index] : default, color);
}
