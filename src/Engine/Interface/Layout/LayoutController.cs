namespace Engine;

/// <summary>Sizes or places rectangles before each frame is drawn; switched off, it leaves them where they are.</summary>
[Requires(typeof(RectTransform))]
public abstract class LayoutController : Behaviour
{
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>All widths of a tree are settled before any height, since texts grow taller as they get narrower.</summary>
    internal abstract void Arrange(Axis axis);
}
