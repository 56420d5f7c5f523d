namespace Engine;

/// <summary>Shows a mesh with its material's texture and colour, or the shape that a partner component gives it.</summary>
public class MeshRenderer : Renderer
{
    [Saved] private Mesh? _mesh;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    /// <summary>Shown in place of <see cref="Mesh"/>. Unless set, the first among the object's components.</summary>
    public IMeshSource? Source
    {
        get => IsAlive(field) ? field : field = _mesh is null ? GetComponent<IMeshSource>() : null;
        set;
    }

    public override Bounds Bounds =>
        (Source?.LocalBounds ?? (_mesh == null ? default : _mesh.Bounds)).Transformed(Transform.LocalToWorld);

    protected override void Draw(GeometrySink sink)
    {
        sink.Use(MaterialTexture, MaterialBlend);
        if (Source is { } source) source.Draw(sink, Transform.LocalToWorld, MaterialTint);
        else if (_mesh != null) _mesh.Draw(sink, Transform.LocalToWorld, (ByteColor)MaterialTint);
    }
}
