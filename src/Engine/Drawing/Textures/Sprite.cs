namespace Engine;

/// <summary>A rectangle of a texture, with a pivot and a size in the world.</summary>
public sealed class Sprite : Object
{
    public const float DEFAULT_PIXELS_PER_UNIT = 100;

    private Sprite(Texture2D texture, Rect rect, Vector2 pivot, float pixelsPerUnit, Vector4 border)
    {
        Texture = texture;
        Rect = rect;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        Pivot = pivot * rect.Size;
        var textureSize = new Vector2(texture.Width, texture.Height);
        UvRect = new Rect(rect.Min / textureSize, rect.Size / textureSize);
        Area = new Rect(-Pivot / pixelsPerUnit, rect.Size / pixelsPerUnit);
    }

    public Texture2D Texture { get; }

    /// <summary>In the texture's pixels, from its lower left.</summary>
    public Rect Rect { get; }

    /// <summary><see cref="Rect"/> as fractions of the texture.</summary>
    public Rect UvRect { get; }

    /// <summary>In pixels from the lower left of <see cref="Rect"/>.</summary>
    public Vector2 Pivot { get; }

    /// <summary>The pixels that slicing does not stretch: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    public float PixelsPerUnit { get; }

    /// <summary>In units around the pivot.</summary>
    public Bounds Bounds => new(new Vector3(Area.Center, 0), new Vector3(Area.Width, Area.Height, 0));

    /// <summary>In units around the pivot: lower left, upper left, upper right, lower right.</summary>
    public Vector2[] Vertices => CornersOf(Area);

    public Vector2[] Uvs => CornersOf(UvRect);

    public ushort[] Triangles => [0, 1, 2, 0, 2, 3];

    internal Rect Area { get; }

    /// <param name="pivot">As fractions of the rectangle: (0.5, 0.5) is its middle.</param>
    public static Sprite Create(
        Texture2D texture, Rect rect, Vector2 pivot, float pixelsPerUnit = DEFAULT_PIXELS_PER_UNIT, Vector4 border = default)
    {
        ArgumentNullException.ThrowIfNull(texture);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(pixelsPerUnit);
        return new Sprite(texture, rect, pivot, pixelsPerUnit, border) { Name = texture.Name };
    }

    /// <summary>The whole texture, turning about its middle.</summary>
    public static Sprite Create(Texture2D texture, float pixelsPerUnit = DEFAULT_PIXELS_PER_UNIT) =>
        Create(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f), pixelsPerUnit);

    /// <summary>Whether something of its picture is about a point, given as a fraction of it from the lower left.</summary>
    internal bool IsSolidAt(Vector2 share) => Texture.IsSolidAt(UvRect.Min + share * UvRect.Size);

    /// <summary>The same, and nothing shows through it there.</summary>
    internal bool IsOpaqueAt(Vector2 share) => Texture.IsOpaqueAt(UvRect.Min + share * UvRect.Size);

    /// <summary>How solid its picture is at a point, given as a fraction of it from the lower left.</summary>
    internal float AlphaAt(Vector2 share)
    {
        Vector2 pixel = Rect.Min + Vector2.Min(share * Rect.Size, Rect.Size - Vector2.One);
        return Texture.GetPixel((int)pixel.X, (int)pixel.Y).A;
    }

    private static Vector2[] CornersOf(Rect rect) =>
        [rect.Min, new(rect.Min.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Min.Y)];
}
