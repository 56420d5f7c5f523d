namespace Engine;

/// <summary>Shows a mesh, or the shape that another component of its object draws, with the texture and colour of its material.</summary>
public class MeshRenderer : Renderer
{
    [Saved] private Mesh? _mesh;

    private IMeshSource? _source;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    /// <summary>
    /// What is shown in place of <see cref="Mesh"/>. If neither of the two is set when this is first needed, the renderer takes the first
    /// such component of its object, and keeps it, even if a mesh is set later.
    /// </summary>
    public IMeshSource? Source { get => FindSource(); set => _source = value; }

    public override Bounds Bounds
    {
        get
        {
            Bounds local = default;
            if (Source is { } source) local = source.LocalBounds;
            else if (_mesh != null) local = _mesh.Bounds;
            return local.Transformed(Transform.LocalToWorld);
        }
    }

    protected override void Draw(GeometrySink sink)
    {
        sink.Use(MaterialTexture, MaterialBlend);
        if (Source is { } source) source.Draw(sink, Transform.LocalToWorld, MaterialTint);
        else if (_mesh != null) _mesh.Draw(sink, Transform.LocalToWorld, (ByteColor)MaterialTint);
    }

    private IMeshSource? FindSource()
    {
        if (IsAlive(_source)) return _source;
        _source = _mesh is null ? GetComponent<IMeshSource>() : null;
        return _source;
    }
}
