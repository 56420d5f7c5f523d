namespace Engine;

/// <summary>Something that a canvas draws in the rectangle of its object, such as an image or a text. Fingers can hit it there.</summary>
[Requires(typeof(RectTransform))]
public abstract class Graphic : Behaviour, ITinted
{
    /// <summary>
    /// Its colour multiplies that of the graphic, and its shader decides how the graphic is blended with what lies behind.
    /// </summary>
    public Material? Material;

    /// <summary>Whether each <see cref="RectMask"/> above this object cuts the graphic to its own rectangle.</summary>
    public bool IsMaskable = true;

    /// <summary>Raised when masks begin to hide the whole graphic, and when a part of it comes into view again.</summary>
    public CullEvent CullStateChanged = new();

    [field: Saved]
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether the graphic takes fingers that come down on it. They then reach nothing behind it.</summary>
    public bool TakesHits = true;

    /// <summary>
    /// Makes the area that takes fingers smaller than the rectangle, by these distances at its left (x), bottom (y), right (z) and top (w).
    /// Negative distances make it larger.
    /// </summary>
    public Vector4 HitMargins;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The canvas that draws the graphic: the nearest one above.</summary>
    public Canvas? Canvas => Canvas.Containing(Transform);

    /// <summary>Whether masks hid the whole graphic in the last frame.</summary>
    public bool IsCulled { get; private set; }

    /// <summary>A factor for the colour, with which a <see cref="Selectable"/> shows its state.</summary>
    public Color StateTint { get; internal set; } = Color.White;

    private protected BlendMode Blend => Material.OrNone()?.Shader?.Blend ?? BlendMode.Alpha;

    /// <param name="clip">The part of the world to which masks cut the graphic. Null if there are none.</param>
    internal void Draw(GeometrySink sink, Rect? clip)
    {
        Color color = Color * StateTint * (Material.OrNone()?.Color ?? Color.White);
        if (IsCulled || color.A <= 0) return;

        if (clip != null) sink.PushClip(clip.Value);
        Draw(sink, RectTransform.Rect, color);
        if (clip != null) sink.PopClip();
    }

    /// <summary>Finds out whether masks hide the whole graphic.</summary>
    /// <param name="clip">The part of the world to which masks cut the graphic. Null if there are none.</param>
    internal void UpdateCulling(Rect? clip)
    {
        bool isCulled = clip is { } view && !view.Overlaps(RectTransform.WorldRect);
        if (IsCulled == isCulled) return;
        IsCulled = isCulled;
        CullStateChanged.Invoke();
    }

    /// <param name="local">A point in the object's own space.</param>
    internal bool IsHitAt(Vector2 local)
    {
        Rect area = RectTransform.Rect;
        bool isInside = local.X >= area.Min.X + HitMargins.X && local.Y >= area.Min.Y + HitMargins.Y
            && local.X < area.Max.X - HitMargins.Z && local.Y < area.Max.Y - HitMargins.W;
        return isInside && IsSolidAt(local);
    }

    /// <summary>Adds what the graphic consists of to the sink.</summary>
    /// <param name="area">The rectangle to fill, in the object's own space.</param>
    /// <param name="color">The colour with all factors.</param>
    protected abstract void Draw(GeometrySink sink, Rect area, Color color);

    /// <summary>Returns whether a finger hits the graphic at a point of its area. If not, the finger reaches what lies behind.</summary>
    protected virtual bool IsSolidAt(Vector2 local) => true;

    public class CullEvent : EngineEvent;
}
