namespace Engine;

public sealed partial class GeometrySink
{
    /// <summary>Fills a rectangle of a local x-y plane with a sprite, whose texture stays in use afterwards.</summary>
    /// <param name="unitsPerPixel">The local size of a pixel in borders and tiles; 0 for the sprite's own.</param>
    public void AddSprite(
        Sprite sprite, in Matrix4x4 localToWorld, Rect area, Color color, SpriteDrawMode mode = SpriteDrawMode.Simple,
        float unitsPerPixel = 0, bool fillCentre = true, BlendMode blend = BlendMode.Alpha)
    {
        if (sprite == null || sprite.Texture == null || area.Width == 0 || area.Height == 0) return;
        if (unitsPerPixel <= 0) unitsPerPixel = 1 / sprite.PixelsPerUnit;

        Vector2 pixelSize = mode == SpriteDrawMode.Simple
            ? new Vector2(area.Width / sprite.Rect.Width, area.Height / sprite.Rect.Height)
            : new Vector2(unitsPerPixel);
        Use(sprite.Texture, blend, localToWorld, pixelSize);

        if (mode == SpriteDrawMode.Simple) AddRect(localToWorld, area, sprite.UvRect, color);
        else AddCells(sprite, localToWorld, area, (ByteColor)color, mode == SpriteDrawMode.Tiled, unitsPerPixel, fillCentre);
    }

    /// <summary>Uses a texture whose pixels get this local size, so that a picture is painted sharp enough for it.</summary>
    internal void Use(Texture? texture, BlendMode blend, in Matrix4x4 localToWorld, Vector2 pixelSize)
    {
        texture?.LazyPicture?.ReportScale(LongerSide(localToWorld, pixelSize) * PixelsPerUnit);
        Use(texture, blend);
    }

    /// <summary>The longer side, in world units, of a local rectangle of the given size.</summary>
    internal static float LongerSide(in Matrix4x4 localToWorld, Vector2 size) => MathF.Sqrt(MathF.Max(
        new Vector3(localToWorld.M11, localToWorld.M12, localToWorld.M13).LengthSquared() * size.X * size.X,
        new Vector3(localToWorld.M21, localToWorld.M22, localToWorld.M23).LengthSquared() * size.Y * size.Y));

    private void AddCells(
        Sprite sprite, in Matrix4x4 localToWorld, Rect area, ByteColor color, bool isTiled, float unitsPerPixel, bool fillCentre)
    {
        var (uv, size, border) = (sprite.UvRect, sprite.Rect.Size, sprite.Border);
        var columns = new SliceAxis(area.X, area.Width, uv.X, uv.Width, size.X, border.X, border.Z, unitsPerPixel, isTiled);
        var rows = new SliceAxis(area.Y, area.Height, uv.Y, uv.Height, size.Y, border.Y, border.W, unitsPerPixel, isTiled);
        bool skipsCentre = !fillCentre && border != Vector4.Zero;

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
