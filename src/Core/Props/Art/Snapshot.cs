namespace Framework.Extensions;

/// <summary>Takes the photographs of cameras in the room. They are not saved with the room.</summary>
internal static class Snapshot
{
    /// <summary>The name of each photograph, which tells it from blank paper.</summary>
    public const string NAME = "capturedImage";

    /// <summary>Photographs the room around a point.</summary>
    /// <param name="marker">Any object without pictures of its own. It is moved in front of the camera for a moment.</param>
    /// <param name="at">The middle of what is photographed, in the world.</param>
    /// <param name="width">The width of the photograph at quality 1, in pixels.</param>
    /// <param name="height">The height of the photograph at quality 1, in pixels.</param>
    /// <param name="size">Half the height of what is photographed, in units.</param>
    /// <param name="quality">At 2, the photograph has twice as many pixels across and upwards, but looks as large in the room.</param>
    /// <returns>The photograph, with its pivot in the lower left corner.</returns>
    public static Sprite Take(GameObject marker, Vector2 at, int width, int height, float size, int quality)
    {
        Texture2D film = new GameObjectCapture().Capture(
            width * quality, height * quality, marker, at, autoResize: false, size, offsetX: 0, offsetY: 0);
        Sprite photograph = Sprite.Create(
            film, new Rect(0, 0, film.Width, film.Height), pivot: Vector2.Zero, Sprite.DEFAULT_PIXELS_PER_UNIT * quality);
        photograph.Name = NAME;
        return photograph;
    }
}
