namespace Engine;

/// <summary>A picture, with the components that show it or hold it ready.</summary>
internal sealed class PictureUse(LazyPicture picture)
{
    private readonly List<Component> _holders = [];

    public LazyPicture Picture => picture;

    public void Add(Component holder)
    {
        if (_holders is not [.., var last] || last != holder) _holders.Add(holder);
    }

    /// <summary>Begins to paint it, as sharp as its holders show it.</summary>
    public void RequestPainting(float pixelsPerUnit)
    {
        foreach (Component holder in _holders)
        {
            if (holder is SpriteRenderer { Sprite: { } sprite } renderer && sprite.Texture.LazyPicture == picture)
                picture.ReportScale(renderer.PixelSize * pixelsPerUnit);
        }

        picture.RequestPainting();
    }

    /// <summary>Whether any holder is that near to the middle of the view, or belongs to the interface.</summary>
    public bool IsNear(float distance, float middle)
    {
        foreach (Component holder in _holders)
        {
            if (!Object.IsAlive(holder)) continue;
            if (holder.Transform is RectTransform) return true;
            var (from, to) = holder is Renderer { Bounds: var bounds }
                ? (bounds.Min.X, bounds.Max.X)
                : (holder.Transform.X, holder.Transform.X);
            if (from - distance <= middle && middle <= to + distance) return true;
        }

        return false;
    }
}
