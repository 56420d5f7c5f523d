namespace Engine;

/// <summary>A rectangle of a texture to be shown in the world, with a pivot and a size.</summary>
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

    /// <summary>The part of the texture that is shown, in pixels from the texture's lower left.</summary>
    public Rect Rect { get; }

    /// <summary><see cref="Rect"/> as fractions of the texture.</summary>
    public Rect UvRect { get; }

    /// <summary>The point that lies at the object's position, in pixels from the lower left of <see cref="Rect"/>.</summary>
    public Vector2 Pivot { get; }

    /// <summary>The widths of the borders that don't stretch when the sprite is sliced, in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    /// <summary>How many pixels make up a unit of the world.</summary>
    public float PixelsPerUnit { get; }

    /// <summary>What the sprite covers, in units from its pivot.</summary>
    public Bounds Bounds => new(new Vector3(Area.Center, 0), new Vector3(Area.Width, Area.Height, 0));

    /// <summary>The corners in units from the pivot: lower left, upper left, upper right, lower right.</summary>
    public Vector2[] Vertices => CornersOf(Area);

    /// <summary>The texture coordinates of <see cref="Vertices"/>.</summary>
    public Vector2[] Uvs => CornersOf(UvRect);

    /// <summary>Indices of <see cref="Vertices"/>, three for each triangle.</summary>
    public ushort[] Triangles => [0, 1, 2, 0, 2, 3];

    /// <summary>What the sprite covers, in units from its pivot.</summary>
    internal Rect Area { get; }

    /// <param name="rect">The part of the texture to show, in pixels from the texture's lower left.</param>
    /// <param name="pivot">As fractions of the rectangle: (0.5, 0.5) is its middle.</param>
    /// <param name="border">The borders that don't stretch, in pixels: left, bottom, right, top.</param>
    public static Sprite Create(
        Texture2D texture, Rect rect, Vector2 pivot, float pixelsPerUnit = DEFAULT_PIXELS_PER_UNIT, Vector4 border = default)
    {
        ArgumentNullException.ThrowIfNull(texture);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(pixelsPerUnit);
        return new Sprite(texture, rect, pivot, pixelsPerUnit, border) { Name = texture.Name };
    }

    /// <summary>Creates a sprite of a whole texture, with the pivot in the middle.</summary>
    public static Sprite Create(Texture2D texture, float pixelsPerUnit = DEFAULT_PIXELS_PER_UNIT) =>
        Create(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f), pixelsPerUnit);

    /// <summary>Whether the picture shows something near a point, exactly enough for a finger.</summary>
    /// <param name="point">A point of the sprite, from (0, 0) in its lower left to (1, 1).</param>
    internal bool IsSolidAt(Vector2 point) => Texture.IsSolidAt(UvRect.Min + point * UvRect.Size);

    /// <summary>Whether the picture hides what is behind a point. Glass does not.</summary>
    /// <inheritdoc cref="IsSolidAt"/>
    internal bool IsOpaqueAt(Vector2 point) => Texture.IsOpaqueAt(UvRect.Min + point * UvRect.Size);

    /// <summary>Returns the alpha of the pixel at a point.</summary>
    /// <inheritdoc cref="IsSolidAt"/>
    internal float AlphaAt(Vector2 point)
    {
        Vector2 lastPixel = Rect.Size - Vector2.One;
        Vector2 pixel = Rect.Min + Vector2.Min(point * Rect.Size, lastPixel);
        return Texture.GetPixel((int)pixel.X, (int)pixel.Y).A;
    }

    private static Vector2[] CornersOf(Rect rect) =>
        [rect.Min, new(rect.Min.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Min.Y)];
}
