namespace Framework.Extensions;

// The pixels of the painting. The fields are in PaintableArea.cs.
public partial class PaintableArea
{
    private const float PIXELS_PER_UNIT = 100;

    /// <summary>Sets how large the brush is.</summary>
    /// <param name="radius">Pixels. If the brush has a texture, this must be half the texture's size.</param>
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
        EventPair.Raise(PaintErased, OnPaintingErased);
    }

    /// <summary>
    /// Does the same as <see cref="WipeOffSmallRest"/>, and so changes the painting despite its name. Content doesn't call this, but saved
    /// rooms may.
    /// </summary>
    public bool IsErased() => WipeOffSmallRest();

    /// <summary>Wipes off the rest of the painting if a finger or a can was wiping, and has left only a little.</summary>
    /// <returns>Whether the painting was wiped off.</returns>
    private bool WipeOffSmallRest()
    {
        bool wasWiping = _chosenPicture is null;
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
        if (_painting is null || _chosenPicture is null) return;
        int neededCount = 0;
        List<AreaPicture.Pixel> missing = [];
        foreach (AreaPicture.Pixel pixel in _chosenPicture.FindNeededPixels())
        {
            neededCount++;
            bool isPainted = _painting.Contains(pixel.X, pixel.Y) && _painting[pixel.X, pixel.Y] == pixel.Color;
            if (!isPainted) missing.Add(pixel);
        }
        if (neededCount > 0 && missing.Count * 100f / neededCount > acceptableMissingPercentage) return;

        if (finishOnExit) Paint(missing);
        ReportFinished(_chosenPicture);
    }

    /// <summary>Adds all that is missing of the picture that was painted on last.</summary>
    public void FinishLastPainting()
    {
        if (_chosenPicture is null) return;
        Paint(_chosenPicture.FindNeededPixels());
        ReportFinished(_chosenPicture);
    }

    /// <summary>Paints a whole picture at once.</summary>
    /// <param name="index">Its index in <see cref="paintedTextures"/>. If there is no such picture, nothing happens.</param>
    public void PaintPaintingByIndex(int index)
    {
        if (FindPicture(index) is not { } picture) return;
        _chosenPicture = picture;
        FinishLastPainting();
    }

    /// <summary>Returns a picture, or null if none has that index or if the area can't be painted on.</summary>
    private AreaPicture? FindPicture(int index)
    {
        if (_painting is null || index < 0 || index >= _pictures.Length) return null;
        return _pictures[index] ??= new AreaPicture(index, paintedTextures[index], _box.Size * PIXELS_PER_UNIT, _painting);
    }

    /// <summary>Moves a brush to a point, and brings out a picture on the way, or wipes.</summary>
    /// <param name="point">Units from the middle of the area.</param>
    /// <param name="picture">The picture, or null to wipe.</param>
    /// <param name="painter">The can, or the number of the finger.</param>
    private void PaintTo(Vector2 point, AreaPicture? picture, object painter)
    {
        if (_painting is null) return;
        _chosenPicture = picture;
        _movesSincePainting++;
        if (_movesSincePainting < updateEveryXDrag) return;
        _movesSincePainting = 0;
        finishedTextureIndex = NOT_FINISHED;

        float pixelsBetweenDabs = MathF.Max(1, brushRadius / 3f); // close enough for an even edge
        foreach (Vector2 place in _path.ContinueTo(point, pixelsBetweenDabs / PIXELS_PER_UNIT, painter))
        {
            (int left, int bottom) = FindBrushCorner(place, _painting);
            if (picture is null) _painting.Cover(_brush, left, bottom, defaultColor);
            else picture.BringOut(_painting, _brush, left, bottom);
        }
        ShowPainting();
    }

    /// <summary>Returns the pixel at the lower left corner of the brush.</summary>
    /// <param name="point">The middle of the brush, in units from the middle of the area.</param>
    private (int Left, int Bottom) FindBrushCorner(Vector2 point, PaintLayer painting)
    {
        Vector2 share = Vector2.Clamp(point / _box.Size + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        return ((int)(share.X * painting.Width) - brushRadius, (int)(share.Y * painting.Height) - brushRadius);
    }

    private void Paint(IEnumerable<AreaPicture.Pixel> pixels)
    {
        foreach (AreaPicture.Pixel pixel in pixels)
        {
            if (_painting!.Contains(pixel.X, pixel.Y)) _painting[pixel.X, pixel.Y] = pixel.Color;
        }
        ShowPainting();
    }

    private void ReportFinished(AreaPicture picture)
    {
        finishedTextureIndex = picture.Index;
        PaintingFinished.Invoke();
        OnPaintingFinished?.Invoke(finishedTextureIndex);
    }

    private void ShowPainting()
    {
        _wasPainted = true;
        _painting?.Show();
    }

    private void KeepPainting()
    {
        if (_wasPainted) pixels = _painting!.Copy(); // a sheet that nobody has touched takes no room in the file
    }

    private void RestorePainting()
    {
        if (pixels is not { Length: > 0 }) return;
        _painting!.Restore(pixels);
        ShowPainting();
    }

    /// <summary>Gives the area a blank texture of its own size.</summary>
    private Texture2D AddBlankTexture(SpriteRenderer renderer)
    {
        Vector2 size = _box.Size * PIXELS_PER_UNIT;
        var blank = new Texture2D((int)size.X, (int)size.Y) { Name = "painting", HideFlags = NEVER_SAVE };
        blank.SetPixels([.. Enumerable.Repeat((ByteColor)defaultColor, blank.Width * blank.Height)]);
        blank.Apply();
        renderer.Sprite = Sprite.Create(blank, new Rect(0, 0, blank.Width, blank.Height), pivot: new Vector2(0.5f));
        renderer.Sprite.HideFlags = NEVER_SAVE;
        GetComponent<FlatLightReceiver>()?.Light(renderer);
        WhenGone(() => Destroy(blank));
        return blank;
    }
}
