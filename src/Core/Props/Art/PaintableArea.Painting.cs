namespace Framework.Extensions;

// The pixels of a wall or a sheet of paper that children spray on. Each spray can has a picture of its own. Wherever the can passes, that
// part of the picture appears. Fingers and some cans wipe. When most of a picture is there, it counts as finished. The saved fields are in
// PaintableArea.cs.
public partial class PaintableArea
{
    private const float PIXELS_PER_UNIT = 100;
    private const byte OPAQUE_ALPHA = 153; // what is fainter than this need not be sprayed to finish a picture

    private readonly BrushPath _path = new();
    private PaintLayer? _painting; // null until the area is set up
    private PaintBrush _brush = null!;
    private PaintLayer?[] _pictures = []; // shrunk to fit into the area; each is made when it is first sprayed
    private TemplateTextureData? _chosenPicture; // the one that was painted on last
    private int _movesSincePainting;
    private bool _wasPainted;

    public void SetBrushRadius(int radius)
    {
        brushRadius = radius;
        _brush = brushTexture.OrNone() is { } shape ? PaintBrush.FromAlpha(shape) : PaintBrush.Round(radius);
    }

    /// <summary>Wipes off the whole painting.</summary>
    public void ErasePainting()
    {
        if (_painting is null) return;
        _painting.Fill(defaultColor);
        ShowPainting();
        PaintErased.Invoke();
        OnPaintingErased?.Invoke();
    }

    /// <summary>Does more than its name says: see <see cref="WipeOffSmallRest"/>.</summary>
    public bool IsErased() => WipeOffSmallRest();

    /// <summary>Wipes off the rest of the painting if a finger or a can was wiping, and has left only a little.</summary>
    /// <returns>Whether the painting was wiped off.</returns>
    private bool WipeOffSmallRest()
    {
        bool wasWiping = _chosenPicture is null or { templateIndex: <= NO_PICTURE };
        if (_painting is null || !wasWiping) return false;
        int pixelCount = _painting.Width * _painting.Height;
        int paintedCount = pixelCount - _painting.Count(defaultColor);
        if (paintedCount * 100f / pixelCount > defaultDivergencePercentage) return false;
        ErasePainting();
        return true;
    }

    /// <summary>Finishes the picture that was painted on last, unless too much of it is missing.</summary>
    public void CompareToLastTemplate(int acceptableMissingPercentage)
    {
        if (FindChosenPicture() is not { } picture) return;
        int pixelCount = 0;
        List<PixelData> missing = [];
        foreach (PixelData pixel in OpaquePixelsOf(picture))
        {
            pixelCount++;
            bool isPainted = _painting!.Contains(pixel.x, pixel.y) && _painting[pixel.x, pixel.y] == pixel.color;
            if (!isPainted) missing.Add(pixel);
        }
        if (pixelCount > 0 && missing.Count * 100f / pixelCount > acceptableMissingPercentage) return;

        if (finishOnExit) Paint(missing);
        ReportFinished();
    }

    /// <summary>Adds all that is missing of the picture that was painted on last.</summary>
    public void FinishLastPainting()
    {
        if (FindChosenPicture() is not { } picture) return;
        Paint(OpaquePixelsOf(picture));
        ReportFinished();
    }

    /// <summary>Paints a whole picture at once.</summary>
    public void PaintPaintingByIndex(int index)
    {
        if (_painting is null || FindPicture(index) is null) return;
        ChoosePicture(index);
        FinishLastPainting();
    }

    /// <summary>Returns a picture in the size in which it fits into the area, or null if no picture has that index.</summary>
    private PaintLayer? FindPicture(int index)
    {
        if (index < 0 || index >= _pictures.Length) return null;
        return _pictures[index] ??= FitIntoArea(paintedTextures[index]);
    }

    private PaintLayer? FindChosenPicture() =>
        _painting is null || _chosenPicture is null ? null : FindPicture(_chosenPicture.templateIndex);

    /// <summary>Chooses the picture to paint on, which lies in the middle of the area.</summary>
    private void ChoosePicture(int index)
    {
        PaintLayer? picture = FindPicture(index);
        _chosenPicture = picture is null
            ? new TemplateTextureData(index, 0, 0)
            : new TemplateTextureData(index, (_painting!.Width - picture.Width) / 2, (_painting.Height - picture.Height) / 2);
    }

    /// <summary>Moves a brush to a point, and brings out a picture on the way, or wipes.</summary>
    /// <param name="point">Units from the middle of the area.</param>
    /// <param name="pictureIndex">The index of the picture, or −1 to wipe.</param>
    /// <param name="painter">The can, or the number of the finger.</param>
    private void PaintTo(Vector2 point, int pictureIndex, object painter)
    {
        if (_painting is null) return;
        ChoosePicture(pictureIndex);
        _movesSincePainting++;
        if (_movesSincePainting < updateEveryXDrag) return;
        _movesSincePainting = 0;
        finishedTextureIndex = NO_PICTURE;

        PaintLayer? picture = FindPicture(pictureIndex);
        float spacing = MathF.Max(1, brushRadius / 3f) / PIXELS_PER_UNIT; // close enough for an even edge
        foreach (Vector2 place in _path.ContinueTo(point, spacing, painter))
        {
            (int left, int bottom) = FindBrushCorner(place);
            if (picture is null) _painting.Cover(_brush, left, bottom, defaultColor);
            else _painting.BringOut(_brush, left, bottom, picture, _chosenPicture!.xPixelOffset, _chosenPicture.yPixelOffset);
        }
        ShowPainting();
    }

    /// <summary>Returns the pixel at the lower left corner of the brush.</summary>
    /// <param name="point">The middle of the brush, in units from the middle of the area.</param>
    private (int Left, int Bottom) FindBrushCorner(Vector2 point)
    {
        Vector2 share = Vector2.Clamp(point / _box!.Size + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        return ((int)(share.X * _painting!.Width) - brushRadius, (int)(share.Y * _painting.Height) - brushRadius);
    }

    private IEnumerable<PixelData> OpaquePixelsOf(PaintLayer picture)
    {
        (_, int left, int bottom) = _chosenPicture!;
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                ByteColor color = picture[x, y];
                if (color.A >= OPAQUE_ALPHA) yield return new PixelData(left + x, bottom + y, color);
            }
        }
    }

    private void Paint(IEnumerable<PixelData> painted)
    {
        foreach (PixelData pixel in painted)
        {
            if (_painting!.Contains(pixel.x, pixel.y)) _painting[pixel.x, pixel.y] = pixel.color;
        }
        ShowPainting();
    }

    private void ReportFinished()
    {
        finishedTextureIndex = _chosenPicture!.templateIndex;
        PaintingFinished.Invoke();
        OnPaintingFinished?.Invoke(finishedTextureIndex);
    }

    private void ShowPainting()
    {
        _wasPainted = true;
        _painting!.Show();
    }

    private void KeepPainting()
    {
        if (_wasPainted) pixels = _painting!.Copy(); // a blank sheet takes no room in the file
    }

    private void RestorePainting()
    {
        if (pixels is not { Length: > 0 }) return;
        _painting!.Restore(pixels);
        ShowPainting();
    }

    private Texture2D AddBlankTexture()
    {
        Vector2 size = _box!.Size * PIXELS_PER_UNIT;
        var blank = new Texture2D((int)size.X, (int)size.Y) { Name = "painting", HideFlags = NEVER_SAVE };
        blank.SetPixels([.. Enumerable.Repeat((ByteColor)defaultColor, blank.Width * blank.Height)]);
        blank.Apply();
        _renderer!.Sprite = Sprite.Create(blank, new Rect(0, 0, blank.Width, blank.Height), pivot: new Vector2(0.5f));
        _renderer.Sprite.HideFlags = NEVER_SAVE;
        GetComponent<FlatLightReceiver>()?.Light(_renderer);
        WhenGone(() => Destroy(blank));
        return blank;
    }

    private PaintLayer FitIntoArea(Texture2D picture)
    {
        Vector2 areaSize = _box!.Size * PIXELS_PER_UNIT;
        float scale = MathF.Min(areaSize.X / picture.Width, areaSize.Y / picture.Height);
        if (scale >= 1) return new PaintLayer(picture);
        int width = Math.Max(1, (int)(scale * picture.Width));
        int height = Math.Max(1, (int)(scale * picture.Height));
        return new PaintLayer(TextureScale.PointScale(picture, width, height));
    }

    /// <param name="templateIndex">The index of a picture, or −1 if a can or a finger wipes.</param>
    /// <param name="xPixelOffset">The x at which the picture's lower left corner lies in the painting.</param>
    /// <param name="yPixelOffset">The y at which the picture's lower left corner lies in the painting.</param>
    private record TemplateTextureData(int templateIndex, int xPixelOffset, int yPixelOffset);

    /// <summary>A pixel of a picture, by its position in the painting.</summary>
    private record struct PixelData(int x, int y, ByteColor color);
}
