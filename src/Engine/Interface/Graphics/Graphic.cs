namespace Engine;

/// <summary>Something that a canvas draws in its rectangle, and that a finger can hit there.</summary>
[Requires(typeof(RectTransform))]
public abstract class Graphic : Behaviour, ITinted
{
    /// <summary>Its colour multiplies the graphic's own.</summary>
    public Material? Material;

    /// <summary>Whether the masks above cut it.</summary>
    public bool IsMaskable = true;

    /// <summary>Raised when it has moved wholly out of a mask's view, or back in.</summary>
    public CullEvent CullStateChanged = new();

    [field: Saved]
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it takes the fingers that come down on it, which then reach nothing behind it.</summary>
    public bool TakesHits = true;

    /// <summary>How far inside its left, bottom, right and top edge hits begin; negative margins reach beyond.</summary>
    public Vector4 HitMargins;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Canvas => Canvas.Containing(Transform);

    /// <summary>Whether a mask hid all of it in the last frame.</summary>
    public bool IsCulled { get; private set; }

    /// <summary>Multiplies the colour: how a control shows its state.</summary>
    public Color StateTint { get; internal set; } = Color.White;

    private protected BlendMode Blend => Material.OrNone()?.Shader?.Blend ?? BlendMode.Alpha;

    internal void Draw(GeometrySink sink, Rect? clip)
    {
        Color color = Color * StateTint * (Material.OrNone()?.Color ?? Color.White);
        if (IsCulled || color.A <= 0) return;

        if (clip != null) sink.PushClip(clip.Value);
        Draw(sink, RectTransform.Rect, color);
        if (clip != null) sink.PopClip();
    }

    internal void UpdateCulling(Rect? clip)
    {
        var isCulled = clip is { } view && !view.Overlaps(RectTransform.WorldRect);
        if (IsCulled == isCulled) return;
        IsCulled = isCulled;
        CullStateChanged.Invoke();
    }

    internal bool IsHitAt(Vector2 local)
    {
        Rect area = RectTransform.Rect;
        return local.X >= area.Min.X + HitMargins.X && local.Y >= area.Min.Y + HitMargins.Y
            && local.X < area.Max.X - HitMargins.Z && local.Y < area.Max.Y - HitMargins.W
            && IsSolidAt(local);
    }

    /// <summary>Adds the quads that fill <paramref name="area"/>, which is in the object's own space.</summary>
    protected abstract void Draw(GeometrySink sink, Rect area, Color color);

    protected virtual bool IsSolidAt(Vector2 local) => true;

    public class CullEvent : EngineEvent;
}
