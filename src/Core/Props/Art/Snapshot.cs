namespace Framework.Extensions;

/// <summary>Pictures of the room that a toy takes. A save does not keep them.</summary>
internal static class Snapshot
{
    /// <summary>By this a photograph is known from blank paper.</summary>
    public const string NAME = "capturedImage";

    /// <summary>Photographs the room around a point, with the lower left corner as its pivot.</summary>
    /// <param name="marker">An object without a look of its own: it is held before the lens meanwhile.</param>
    /// <param name="size">Half the height of what is seen, in units.</param>
    /// <param name="quality">More pixels, for the same size in the world.</param>
    public static Sprite Take(GameObject marker, Vector2 at, int width, int height, float size, int quality)
    {
        Texture2D film = new GameObjectCapture().Capture(
            width * quality, height * quality, marker, at, autoResize: false, size, offsetX: 0, offsetY: 0);
        Sprite taken = Sprite.Create(
            film, new Rect(0, 0, film.Width, film.Height), Vector2.Zero, Sprite.DEFAULT_PIXELS_PER_UNIT * quality);
        taken.Name = NAME;
        return taken;
    }
}
