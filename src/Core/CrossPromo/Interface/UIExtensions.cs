namespace Framework.Core;

/// <summary>Shows pictures that were loaded from the web host, and tells whether a part of a view can be seen.</summary>
public static class UIExtensions
{
    /// <summary>Shows another picture, and destroys the one that was shown before.</summary>
    /// <param name="picture">Null to show nothing. The image can't be tapped then.</param>
    public static void Replace(this RawImage image, Texture? picture)
    {
        if (image == null) return;
        Object.Destroy(image.Texture); // each view owns its pictures
        image.Texture = picture;
        image.IsEnabled = picture != null;
    }

    /// <summary>Makes a picture as large as fits into its parent, and keeps its proportions.</summary>
    /// <param name="padding">The share of the parent that stays free, from 0 to 1.</param>
    /// <returns>The new size, or zero without a picture or a parent.</returns>
    public static Vector2 SizeToParent(this RawImage image, float padding = 0)
    {
        var rect = (RectTransform)image.Transform;
        if (rect.Parent is null) return Vector2.Zero;
        if (image.Texture.OrNone() is not { } texture)
        {
            rect.Size = Vector2.Zero;
            return Vector2.Zero;
        }
        if (rect.Parent is not RectTransform parent) return rect.Size;

        Vector2 room = parent.Size * (1 - padding);
        if (LiesOnItsSide(rect)) room = new Vector2(room.Y, room.X); // seen from the picture
        float widthToHeight = (float)texture.Width / texture.Height;
        float fullWidth = widthToHeight * room.Y; // if the picture is as high as the room
        Vector2 size = fullWidth <= room.X ? new Vector2(fullWidth, room.Y) : new Vector2(room.X, room.X / widthToHeight);
        rect.Size = size;
        return size;
    }

    /// <summary>Whether two rectangles overlap in the world. If both are in front of the same camera, they also do on the screen.</summary>
    public static bool WorldSpaceOverlaps(this RectTransform overlaping, RectTransform overlaped) =>
        overlaping.WorldRect.Overlaps(overlaped.WorldRect);

    /// <summary>Whether a rectangle is turned by 90 degrees to the left or right.</summary>
    private static bool LiesOnItsSide(RectTransform rect)
    {
        int angle = (int)MathF.Round(rect.LocalEulerAngles.Z);
        return Math.Abs(angle) % 180 == 90;
    }
}
