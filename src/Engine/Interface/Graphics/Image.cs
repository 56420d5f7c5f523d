namespace Engine;

/// <summary>Shows a sprite in the ways that <see cref="ImageType"/> lists. Without a sprite it is a rectangle of plain colour.</summary>
public class Image : Graphic, ILayoutContent, ISaveCallbacks
{
    private const float CANVAS_UNITS_PER_WORLD_UNIT = 100; // a canvas counts in pixels
    private const float MIN_MULTIPLIER = 0.01f; // keeps borders from becoming endlessly large

    public Sprite? Sprite;
    public ImageType Type;

    /// <summary>
    /// Whether a simple or filled image is as large as it can be without being stretched, instead of filling the rectangle.
    /// </summary>
    public bool PreservesAspect;

    /// <summary>Whether a sliced or tiled image shows more than the sprite's borders.</summary>
    public bool FillsCenter = true;

    // These count only for filled images.
    public FillMethod FillMethod = FillMethod.Radial360;
    [Saved] private float _fillAmount = 1;
    public bool FillsClockwise = true;
    public FillOrigin FillOrigin;

    /// <summary>Only kept for the save format. It changes nothing, because every sprite is drawn as a rectangle.</summary>
    public bool UsesSpriteMesh;

    /// <summary>Makes the borders and tiles of a sliced or tiled image smaller by this factor.</summary>
    public float PixelsPerUnitMultiplier = 1;

    /// <summary>The share of the picture that a filled image shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    }

    /// <summary>Fingers pass through the image where the sprite's alpha is below this value, from 0 to 1.</summary>
    [field: Saved]
    public float AlphaHitThreshold { get; set; }

    /// <summary>The sprite with which a <see cref="Selectable"/> shows its state. If it is set, it replaces <see cref="Sprite"/>.</summary>
    internal Sprite? StateSprite { get; set; }

    private Sprite? ShownSprite => StateSprite.OrNone() ?? Sprite.OrNone();

    private SpriteDrawMode DrawMode => Type switch
    {
        ImageType.Sliced => SpriteDrawMode.Sliced,
        ImageType.Tiled => SpriteDrawMode.Tiled,
        _ => SpriteDrawMode.Simple,
    };

    private bool KeepsBorders => DrawMode != SpriteDrawMode.Simple;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (ShownSprite is { } sprite) RectTransform.Size = sprite.Rect.Size * UnitsPerPixel(sprite);
    }

    float ILayoutContent.PreferredSize(Axis axis) =>
        ShownSprite is { } sprite && !KeepsBorders ? sprite.Rect.Size.Along(axis) * UnitsPerPixel(sprite) : -1; // -1 for any size

    void ISaveCallbacks.BeforeSave() { }

    void ISaveCallbacks.AfterLoad()
    {
        FillAmount = _fillAmount; // the property corrects values that are out of range
        if (!Enum.IsDefined(FillOrigin)) FillOrigin = FillOrigin.Bottom;
    }

    protected override void Draw(GeometrySink sink, Rect area, Color color)
    {
        Sprite? sprite = ShownSprite;
        area = AreaOfPicture(sprite, area);
        bool isPartlyFilled = Type == ImageType.Filled && _fillAmount < 1; // a full one is drawn as a simple image
        if (isPartlyFilled)
        {
            DrawFilled(sink, sprite, area, color);
        }
        else if (sprite == null)
        {
            sink.Use(null, Blend);
            sink.AddRect(Transform.LocalToWorld, area, default, color);
        }
        else
        {
            sink.AddSprite(sprite, Transform.LocalToWorld, area, color, DrawMode, BorderUnitsPerPixel(sprite), FillsCenter, Blend);
        }
    }

    protected override bool IsSolidAt(Vector2 local)
    {
        if (AlphaHitThreshold <= 0 || ShownSprite is not { } sprite || sprite.Texture == null) return true;
        Rect area = AreaOfPicture(sprite, RectTransform.Rect);
        if (!area.Contains(local)) return false;

        Vector2 pointOfSprite = KeepsBorders ? FindPointOfSlicedSprite(sprite, area, local) : (local - area.Min) / area.Size;
        return sprite.AlphaAt(pointOfSprite) >= AlphaHitThreshold;
    }

    private void DrawFilled(GeometrySink sink, Sprite? sprite, Rect area, Color color)
    {
        if (_fillAmount <= 0) return;
        var fill = new ImageFill(FillMethod, FillOrigin, FillsClockwise, _fillAmount);
        Span<Vector2> corners = fill.GetCorners(stackalloc Vector2[ImageFill.MAX_CORNERS]);
        Rect uv = sprite?.UvRect ?? default;
        Vector2 pixelSize = area.Size / (sprite?.Rect.Size ?? Vector2.One);
        sink.UseAndReportScale(sprite?.Texture, Blend, Transform.LocalToWorld, pixelSize);

        // The triangles fan out from the first corner.
        for (int i = 2; i < corners.Length; i++)
            sink.AddTriangle(VertexAt(corners[0]), VertexAt(corners[i - 1]), VertexAt(corners[i]));

        // The point is given as a share of the picture's width and height.
        Vertex VertexAt(Vector2 point) =>
            new(Transform.ToWorld(new Vector3(area.Min + point * area.Size, 0)), uv.Min + point * uv.Size, (ByteColor)color);
    }

    /// <summary>Returns the part of the image's area that the picture fills.</summary>
    private Rect AreaOfPicture(Sprite? sprite, Rect area)
    {
        if (!PreservesAspect || KeepsBorders || sprite == null) return area;
        float scale = Math.Min(area.Width / sprite.Rect.Width, area.Height / sprite.Rect.Height);
        Vector2 size = sprite.Rect.Size * scale;
        return new Rect(area.Min + (area.Size - size) * RectTransform.Pivot, size);
    }

    /// <summary>Returns which point of a sliced or tiled sprite is drawn at a point of the area.</summary>
    /// <returns>A share of the sprite's width and height, from its lower left corner.</returns>
    private Vector2 FindPointOfSlicedSprite(Sprite sprite, Rect area, Vector2 local)
    {
        var wholeTexture = new Rect(0, 0, 1, 1);
        float unitsPerPixel = BorderUnitsPerPixel(sprite);
        bool isTiled = Type == ImageType.Tiled;
        SliceAxis columns = SliceAxis.Columns(sprite, area, wholeTexture, unitsPerPixel, isTiled);
        SliceAxis rows = SliceAxis.Rows(sprite, area, wholeTexture, unitsPerPixel, isTiled);
        return new Vector2(columns.UvAt(local.X), rows.UvAt(local.Y));
    }

    /// <summary>Returns the size of a pixel in the borders and tiles of a sliced or tiled image.</summary>
    private float BorderUnitsPerPixel(Sprite sprite) => UnitsPerPixel(sprite) / Math.Max(PixelsPerUnitMultiplier, MIN_MULTIPLIER);

    /// <summary>Returns the size of one of the sprite's pixels in the sprite's own size, in units of the canvas.</summary>
    private static float UnitsPerPixel(Sprite sprite) => CANVAS_UNITS_PER_WORLD_UNIT / sprite.PixelsPerUnit;
}
