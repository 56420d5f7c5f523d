namespace Framework.Core;

public static class UIExtensions
{
    private const int QUARTER_TURN = 90;
    private const int HALF_TURN = 180;

    /// <summary>Shows a picture, and destroys the one before. Without one nothing is seen, nor can be tapped.</summary>
    public static void Replace(this RawImage image, Texture? picture)
    {
        if (image == null) return;
        Object.Destroy(image.Texture);
        image.Texture = picture;
        image.IsEnabled = picture != null;
    }

    /// <summary>Makes a picture as large as its parent allows, and gives its new size. It may lie on its side.</summary>
    /// <param name="padding">The share of the parent that stays free.</param>
    public static Vector2 SizeToParent(this RawImage image, float padding = 0)
    {
        var rect = (RectTransform)image.Transform;
        if (rect.Parent is null) return Vector2.Zero;
        Vector2 size = Vector2.Zero;
        if (image.Texture.OrNone() is { } texture)
        {
            if (rect.Parent is not RectTransform parent) return rect.Size;
            Vector2 room = parent.Size * (1 - padding);
            int angle = (int)MathF.Round(rect.LocalEulerAngles.Z);
            if (Math.Abs(angle) % HALF_TURN == QUARTER_TURN) room = new Vector2(room.Y, room.X);
            float ratio = (float)texture.Width / texture.Height;
            size = ratio * room.Y <= room.X ? new Vector2(ratio * room.Y, room.Y) : new Vector2(room.X, room.X / ratio);
        }
        return rect.Size = size;
    }

    /// <summary>Whether the second lies over a part of the first.</summary>
    public static bool WorldSpaceOverlaps(this RectTransform overlaping, RectTransform overlaped)
    {
        Rect one = overlaping.WorldRect;
        Rect other = overlaped.WorldRect;
        return one.X < other.Max.X && other.X < one.Max.X && one.Y < other.Max.Y && other.Y < one.Max.Y;
    }
}
