namespace Quorrel;

/// <summary>Packs the small textures that one room load decodes into as few pages as will take them.</summary>
public sealed class AtlassBuilder(int width, int height)
{
    private readonly List<RuntimeAtlass> _atlasses = [];

    public void Add(RuntimeAtlass page) => _atlasses.Add(page);

    /// <summary>Whether the texture fits an empty page.</summary>
    public bool CanHold(Texture2D texture) =>
        texture.Width + RuntimeAtlass.DoublePadding <= width && texture.Height + RuntimeAtlass.DoublePadding <= height;

    /// <summary>A sprite of the whole texture, on the first page that has room.</summary>
    /// <exception cref="ArgumentException">The texture is too large for an empty page.</exception>
    public Sprite CreateSprite(
        Texture2D texture, string spriteName, float pivotX, float pivotY, float pixelsPerUnit, Vector4 border)
    {
        if (!CanHold(texture))
            throw new ArgumentException($"'{texture.Name}' does not fit a page of {width} by {height}.", nameof(texture));

        for (int page = 0; ; page++)
        {
            if (page == _atlasses.Count) Add(new RuntimeAtlass(width, height));
            if (_atlasses[page].TryAddToAtlass(texture, spriteName, pivotX, pivotY, pixelsPerUnit, border) is { } sprite)
            {
                return sprite;
            }
        }
    }

    /// <summary>Gives every page its pixels, and leaves the pages to their sprites.</summary>
    public void Complete()
    {
        foreach (RuntimeAtlass page in _atlasses) page.Apply();
        _atlasses.Clear();
    }
}
