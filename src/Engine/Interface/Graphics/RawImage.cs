namespace Engine;

/// <summary>Shows a texture, or a part of it, without a sprite; plain colour while it has none.</summary>
public class RawImage : Graphic
{
    public Texture? Texture;
    public Rect UvRect = new(0, 0, 1, 1);

    private Vector2 ShownPixels =>
        Texture == null ? default : new Vector2(Texture.Width, Texture.Height) * Vector2.Abs(UvRect.Size);

    /// <summary>Makes the rectangle one unit for each pixel that it shows.</summary>
    public void SetNativeSize()
    {
        if (Texture != null) RectTransform.Size = ShownPixels;
    }

    protected override void Draw(GeometrySink sink, Rect area, Color color)
    {
        sink.Use(Texture.OrNone(), Blend, Transform.LocalToWorld, area.Size / Vector2.Max(ShownPixels, Vector2.One));
        sink.AddRect(Transform.LocalToWorld, area, UvRect, color);
    }
}
