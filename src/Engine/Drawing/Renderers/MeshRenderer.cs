namespace Engine;

/// <summary>Shows a mesh, or the shape that another component of its object draws, with the texture and colour of its material.</summary>
public class MeshRenderer : Renderer
{
    [Saved] private Mesh? _mesh;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    /// <summary>
    /// What is shown in place of <see cref="Mesh"/>. If neither was set, this is the first such component of the object.
    /// </summary>
    public IMeshSource? Source
    {
        get
        {
            if (!IsAlive(field)) field = _mesh is null ? GetComponent<IMeshSource>() : null;
            return field;
        }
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
