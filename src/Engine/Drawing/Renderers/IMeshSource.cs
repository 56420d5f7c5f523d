namespace Engine;

/// <summary>
/// A component that gives the <see cref="MeshRenderer"/> on the same object a shape to show in place of a mesh, such as a text.
/// </summary>
public interface IMeshSource
{
    /// <summary>The box around the shape, in the object's own units.</summary>
    Bounds LocalBounds { get; }

    /// <param name="tint">The colour to multiply everything by.</param>
    void Draw(GeometrySink sink, in Matrix4x4 localToWorld, Color tint);
}
