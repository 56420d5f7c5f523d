namespace Engine;

/// <summary>A picture and its holders: the components that show it, or may show it later.</summary>
internal sealed class PictureUse(LazyPicture picture)
{
    private readonly List<Component> _holders = [];

    public LazyPicture Picture => picture;

    /// <summary>
    /// Adds a holder, unless it was the last one to be added. As the components are searched one after another, each is then listed once.
    /// </summary>
    public void Add(Component holder)
    {
        if (_holders is not [.., var last] || last != holder) _holders.Add(holder);
    }

    /// <summary>Has the picture painted in the background, as sharp as its holders show it.</summary>
    /// <param name="pixelsPerUnit">How many pixels of the screen a unit of the world covers. Null if there is no camera.</param>
    public void RequestPainting(float? pixelsPerUnit)
    {
        if (pixelsPerUnit is not null) ReportScales(pixelsPerUnit.Value);
        picture.RequestPainting();
    }

    /// <summary>Whether any holder is near the camera, or belongs to the interface, which is always in view.</summary>
    /// <param name="distance">How far to the left and right counts as near, in units.</param>
    /// <param name="cameraX">The x of the middle of the view.</param>
    public bool IsNear(float distance, float cameraX)
    {
        foreach (Component holder in _holders)
        {
            if (!Object.IsAlive(holder)) continue;
            if (holder.Transform is RectTransform) return true;
            var (left, right) = holder is Renderer { Bounds: var bounds }
                ? (bounds.Min.X, bounds.Max.X)
                : (holder.Transform.X, holder.Transform.X);
            if (left - distance <= cameraX && cameraX <= right + distance) return true;
        }

        return false;
    }

    private void ReportScales(float pixelsPerUnit)
    {
        foreach (Component holder in _holders)
        {
            if (holder is SpriteRenderer { Sprite: { } sprite } renderer && sprite.Texture.LazyPicture == picture)
                picture.ReportScale(renderer.PixelSize * pixelsPerUnit);
        }
    }
}
