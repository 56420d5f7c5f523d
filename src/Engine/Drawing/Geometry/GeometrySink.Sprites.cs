namespace Engine;

// Adds sprites, also sliced and tiled ones, as quads.
public sealed partial class GeometrySink
{
    /// <summary>
    /// Fills a rectangle of an object's x-y plane with a sprite. The quads that follow use the sprite's texture, until another
    /// <see cref="Use(Texture, BlendMode)"/>.
    /// </summary>
    /// <param name="area">The rectangle in the object's own units.</param>
    /// <param name="unitsPerPixel">
    /// For a sliced or tiled sprite, the size of a pixel in its borders and tiles, in the object's own units; 0 for the sprite's own size.
    /// </param>
    /// <param name="fillCentre">Whether a sliced or tiled sprite shows more than its borders.</param>
    public void AddSprite(
        Sprite sprite, in Matrix4x4 localToWorld, Rect area, Color color, SpriteDrawMode mode = SpriteDrawMode.Simple,
        float unitsPerPixel = 0, bool fillCentre = true, BlendMode blend = BlendMode.Alpha)
    {
        if (sprite == null || sprite.Texture == null || area.Width == 0 || area.Height == 0) return;
        if (unitsPerPixel <= 0) unitsPerPixel = 1 / sprite.PixelsPerUnit;

        Vector2 pixelSize = mode == SpriteDrawMode.Simple
            ? new Vector2(area.Width / sprite.Rect.Width, area.Height / sprite.Rect.Height)
            : new Vector2(unitsPerPixel);
        UseAndReportScale(sprite.Texture, blend, localToWorld, pixelSize);

        if (mode == SpriteDrawMode.Simple) AddRect(localToWorld, area, sprite.UvRect, color);
        else AddCells(sprite, localToWorld, area, (ByteColor)color, mode == SpriteDrawMode.Tiled, unitsPerPixel, fillCentre);
    }

    /// <summary>
    /// Sets what the quads that follow show. If the texture is a picture, this also reports how large it is shown, so that the picture is
    /// painted sharp enough.
    /// </summary>
    /// <param name="pixelSize">The size of one of the texture's pixels, in the object's own units.</param>
    internal void UseAndReportScale(Texture? texture, BlendMode blend, in Matrix4x4 localToWorld, Vector2 pixelSize)
    {
        if (texture?.LazyPicture is { } picture)
        {
            float screenPixelsPerPixel = LongerSide(localToWorld, pixelSize) * PixelsPerUnit;
            picture.ReportScale(screenPixelsPerPixel);
        }
        Use(texture, blend);
    }

    /// <summary>Returns the longer side, in units of the world, of a rectangle whose size is given in an object's own units.</summary>
    internal static float LongerSide(in Matrix4x4 localToWorld, Vector2 size)
    {
        var xAxis = new Vector3(localToWorld.M11, localToWorld.M12, localToWorld.M13);
        var yAxis = new Vector3(localToWorld.M21, localToWorld.M22, localToWorld.M23);
        return MathF.Sqrt(MathF.Max(xAxis.LengthSquared() * size.X * size.X, yAxis.LengthSquared() * size.Y * size.Y));
    }

    /// <summary>Adds a sliced or tiled sprite cell by cell.</summary>
    private void AddCells(
        Sprite sprite, in Matrix4x4 localToWorld, Rect area, ByteColor color, bool isTiled, float unitsPerPixel, bool fillCentre)
    {
        var columns = SliceAxis.Columns(sprite, area, sprite.UvRect, unitsPerPixel, isTiled);
        var rows = SliceAxis.Rows(sprite, area, sprite.UvRect, unitsPerPixel, isTiled);
        bool skipsCentre = !fillCentre && sprite.Border != Vector4.Zero; // without borders, the centre is all there is

        for (int y = 0; y < rows.Count; y++)
        {
            var row = rows[y];
            for (int x = 0; x < columns.Count; x++)
            {
                var column = columns[x];
                if (row.IsEmpty || column.IsEmpty || (skipsCentre && row.IsMiddle && column.IsMiddle)) continue;
                AddRect(
                    localToWorld, new Vector2(column.From, row.From), new Vector2(column.To, row.To),
                    new Vector2(column.UvFrom, row.UvFrom), new Vector2(column.UvTo, row.UvTo), color);
            }
        }
    }
}
