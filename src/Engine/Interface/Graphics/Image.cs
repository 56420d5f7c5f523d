namespace Engine;

/// <summary>Shows a sprite, stretched, nine-sliced, tiled or partly filled; plain colour while it has none.</summary>
public class Image : Graphic, ILayoutContent, ISaveCallbacks
{
    private const float UNITS_PER_WORLD_UNIT = 100;
    private const float MIN_MULTIPLIER = 0.01f;

    public Sprite? Sprite;
    public ImageType Type;

    /// <summary>Whether a simple or filled image keeps the sprite's shape inside its rectangle.</summary>
    public bool PreservesAspect;
    public bool FillsCenter = true;
    public FillMethod FillMethod = FillMethod.Radial360;
    [Saved] private float _fillAmount = 1;
    public bool FillsClockwise = true;
    public FillOrigin FillOrigin;

    /// <summary>Kept in saves. It changes nothing, for every sprite's mesh is its rectangle.</summary>
    public bool UsesSpriteMesh;

    /// <summary>Above 1, borders and tiles are drawn smaller.</summary>
    public float PixelsPerUnitMultiplier = 1;

    /// <summary>How much of a filled image is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    }

    /// <summary>A tap passes through where the sprite's alpha is below this.</summary>
    [field: Saved]
    public float AlphaHitThreshold { get; set; }

    /// <summary>Shown in place of <see cref="Sprite"/> while a control is in some state.</summary>
    internal Sprite? StateSprite { get; set; }

    private Sprite? Shown => StateSprite.OrNone() ?? Sprite.OrNone();

    private SpriteDrawMode DrawMode => Type switch
    {
        ImageType.Sliced => SpriteDrawMode.Sliced,
        ImageType.Tiled => SpriteDrawMode.Tiled,
        _ => SpriteDrawMode.Simple,
    };

    private bool HasBorders => DrawMode != SpriteDrawMode.Simple;

    /// <summary>Makes the rectangle as large as the sprite: one unit a pixel.</summary>
    public void SetNativeSize()
    {
        if (Shown is { } sprite) RectTransform.Size = sprite.Rect.Size * UnitsPerPixel(sprite);
    }

    float ILayoutContent.PreferredSize(Axis axis) =>
        Shown is { } sprite && !HasBorders ? sprite.Rect.Size.Along(axis) * UnitsPerPixel(sprite) : -1;

    void ISaveCallbacks.BeforeSave() { }

    void ISaveCallbacks.AfterLoad()
    {
        FillAmount = _fillAmount;
        if (!Enum.IsDefined(FillOrigin)) FillOrigin = FillOrigin.Bottom;
    }

    protected override void Draw(GeometrySink sink, Rect area, Color color)
    {
        Sprite? sprite = Shown;
        area = PictureArea(sprite, area);
        if (Type == ImageType.Filled && _fillAmount < 1)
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
            sink.AddSprite(sprite, Transform.LocalToWorld, area, color, DrawMode, BorderScale(sprite), FillsCenter, Blend);
        }
    }

    protected override bool IsSolidAt(Vector2 local)
    {
        if (AlphaHitThreshold <= 0 || Shown is not { } sprite || sprite.Texture == null) return true;
        Rect area = PictureArea(sprite, RectTransform.Rect);
        if (!area.Contains(local)) return false;

        Vector2 share = HasBorders ? SlicedShare(sprite, area, local) : (local - area.Min) / area.Size;
        return sprite.AlphaAt(share) >= AlphaHitThreshold;
    }

    private void DrawFilled(GeometrySink sink, Sprite? sprite, Rect area, Color color)
    {
        if (_fillAmount <= 0) return;
        var fill = new ImageFill(FillMethod, FillOrigin, FillsClockwise, _fillAmount);
        Span<Vector2> fan = fill.Fan(stackalloc Vector2[ImageFill.MAX_CORNERS]);
        Rect uv = sprite?.UvRect ?? default;
        sink.Use(sprite?.Texture, Blend, Transform.LocalToWorld, area.Size / (sprite?.Rect.Size ?? Vector2.One));
        for (var i = 2; i < fan.Length; i++) sink.AddTriangle(VertexAt(fan[0]), VertexAt(fan[i - 1]), VertexAt(fan[i]));

        Vertex VertexAt(Vector2 share) =>
            new(Transform.ToWorld(new Vector3(area.Min + share * area.Size, 0)), uv.Min + share * uv.Size, (ByteColor)color);
    }

    private Rect PictureArea(Sprite? sprite, Rect area)
    {
        if (!PreservesAspect || HasBorders || sprite == null) return area;
        Vector2 size = sprite.Rect.Size * Math.Min(area.Width / sprite.Rect.Width, area.Height / sprite.Rect.Height);
        return new Rect(area.Min + (area.Size - size) * RectTransform.Pivot, size);
    }

    /// <summary>Which point of a sliced or tiled sprite, from 0 to 1 each way, is drawn at a point of the area.</summary>
    private Vector2 SlicedShare(Sprite sprite, Rect area, Vector2 local)
    {
        var wholeTexture = new Rect(0, 0, 1, 1);
        var columns = SliceAxis.Columns(sprite, area, wholeTexture, BorderScale(sprite), isTiled: Type == ImageType.Tiled);
        var rows = SliceAxis.Rows(sprite, area, wholeTexture, BorderScale(sprite), isTiled: Type == ImageType.Tiled);
        return new Vector2(columns.UvAt(local.X), rows.UvAt(local.Y));
    }

    private float BorderScale(Sprite sprite) => UnitsPerPixel(sprite) / Math.Max(PixelsPerUnitMultiplier, MIN_MULTIPLIER);

    private static float UnitsPerPixel(Sprite sprite) => UNITS_PER_WORLD_UNIT / sprite.PixelsPerUnit;
}
