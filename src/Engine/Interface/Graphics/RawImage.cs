namespace Engine;

/// <summary>Shows a texture, or a part of it, without a sprite. Without a texture it is a rectangle of plain colour.</summary>
public class RawImage : Graphic
{
    public Texture? Texture;

    /// <summary>The part of the texture that is shown: (0, 0) is its lower left corner, (1, 1) the upper right one.</summary>
    public Rect UvRect = new(0, 0, 1, 1);

    private Vector2 ShownPixels =>
        Texture == null ? default : new Vector2(Texture.Width, Texture.Height) * Vector2.Abs(UvRect.Size);

    /// <summary>Makes the rectangle as large as what it shows: one unit for each pixel of the texture.</summary>
    public void SetNativeSize()
    {
        if (Texture != null) RectTransform.Size = ShownPixels;
    }

    protected override void Draw(GeometrySink sink, Rect area, Color color)
    {
        Vector2 pixelSize = area.Size / Vector2.Max(ShownPixels, Vector2.One);
        sink.UseAndReportScale(Texture.OrNone(), Blend, Transform.LocalToWorld, pixelSize);
        sink.AddRect(Transform.LocalToWorld, area, UvRect, color);
    }
}
