namespace Engine;

/// <summary>Something other than a <see cref="Renderer"/> that is drawn when its <see cref="DrawEntry"/> has its turn.</summary>
public interface IDrawable
{
    /// <summary>Adds quads, back to front: in units of the world; or in pixels of the window if the entry is an overlay.</summary>
    void Draw(GeometrySink sink);
}
