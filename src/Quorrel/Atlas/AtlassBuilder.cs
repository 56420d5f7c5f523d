namespace Quorrel;

/// <summary>
/// Draws small textures together onto atlas pages, while a room loads. It adds a page whenever a texture doesn't fit on those that are
/// there.
/// </summary>
/// <param name="width">The width of a page, in pixels.</param>
/// <param name="height">The height of a page, in pixels.</param>
public sealed class AtlassBuilder(int width, int height)
{
    private readonly List<RuntimeAtlass> _pages = [];

    public void Add(RuntimeAtlass page) => _pages.Add(page);

    /// <summary>Whether the texture fits on an empty page.</summary>
    public bool CanHold(Texture2D texture) =>
        texture.Width + RuntimeAtlass.DoublePadding <= width && texture.Height + RuntimeAtlass.DoublePadding <= height;

    /// <summary>Draws a texture onto the first page with enough room, and creates a sprite that shows it there.</summary>
    /// <param name="pivotX">The point that lies at the object's position, as a fraction of the width.</param>
    /// <param name="pivotY">The point that lies at the object's position, as a fraction of the height.</param>
    /// <param name="border">The borders that don't stretch, in pixels: left, bottom, right, top.</param>
    /// <exception cref="ArgumentException">The texture is too large for an empty page.</exception>
    public Sprite CreateSprite(
        Texture2D texture, string spriteName, float pivotX, float pivotY, float pixelsPerUnit, Vector4 border)
    {
        if (!CanHold(texture))
            throw new ArgumentException($"'{texture.Name}' does not fit a page of {width} by {height}.", nameof(texture));

        foreach (RuntimeAtlass page in _pages)
        {
            if (page.TryAddToAtlass(texture, spriteName, pivotX, pivotY, pixelsPerUnit, border) is { } sprite) return sprite;
        }

        var newPage = new RuntimeAtlass(width, height);
        Add(newPage);
        return newPage.TryAddToAtlass(texture, spriteName, pivotX, pivotY, pixelsPerUnit, border)!;
    }

    /// <summary>Finishes all pages, so that their sprites can be seen. Call this once the room is loaded.</summary>
    public void Complete()
    {
        foreach (RuntimeAtlass page in _pages) page.Apply();
        _pages.Clear();
    }
}
