namespace Engine;

/// <summary>
/// A component that sets the size or position of rectangles before each frame is drawn. When it is switched off, they stay as they are.
/// </summary>
[Requires(typeof(RectTransform))]
public abstract class LayoutController : Behaviour
{
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>
    /// Sets widths and horizontal positions, or heights and vertical ones. <see cref="Layout"/> does the former for all objects before it
    /// does the latter for any, because texts get taller when they get narrower.
    /// </summary>
    internal abstract void Arrange(Axis axis);
}
