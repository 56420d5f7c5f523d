namespace Engine;

/// <summary>A shape that a <see cref="MeshRenderer"/> shows in place of a stored mesh, such as the glyphs of a text.</summary>
public interface IMeshSource
{
    Bounds LocalBounds { get; }

    void Draw(GeometrySink sink, in Matrix4x4 localToWorld, Color tint);
}
