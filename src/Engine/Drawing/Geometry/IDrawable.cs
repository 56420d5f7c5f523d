namespace Engine;

/// <summary>Something that puts quads into the picture when its <see cref="DrawEntry"/> has its turn.</summary>
public interface IDrawable
{
    /// <summary>Adds its quads back to front: in world space, or in screen pixels when it is an overlay.</summary>
    void Draw(GeometrySink sink);
}
