namespace Framework.Extensions;

// How paint comes onto it, and when a picture is complete.
public partial class PaintableArea
{
    private const byte OPAQUE = 153; // 0.6: what is fainter need not be sprayed

    /// <summary>Whether less is left of the painting than may be; if so, the rest goes too.</summary>
    public bool IsErased()
    {
        if (_painting is null || lastUsedTemplateTexture is { templateIndex: >= 0 }) return false;
        int total = _painting.Width * _painting.Height;
        int blank = _painting.Count(defaultColor);
        if ((total - blank) * 100f / total > defaultDivergencePercentage) return false;
        ErasePainting();
        return true;
    }

    /// <summary>The picture that was sprayed last is finished if no more of it is missing than that.</summary>
    public void CompareToLastTemplate(int acceptableMissingPercentage)
    {
        if (FindLastTemplate() is not { } template) return;
        int counted = 0;
        List<PixelData> missing = [];
        foreach (PixelData pixel in OpaquePixels(template))
        {
            counted++;
            if (!_painting!.Has(pixel.x, pixel.y) || _painting[pixel.x, pixel.y] != pixel.color) missing.Add(pixel);
        }
        if (counted > 0 && missing.Count * 100f / counted > acceptableMissingPercentage) return;

        if (finishOnExit) Complete(missing);
        ReportFinished();
    }

    /// <summary>Adds what is missing of the picture that was sprayed last.</summary>
    public void FinishLastPainting()
    {
        if (FindLastTemplate() is { } template) Finish(template);
    }

    /// <summary>Paints a whole picture at once.</summary>
    public void PaintPaintingByIndex(int index)
    {
        if (_painting is null || GetTemplateTexture(index) is not { } template) return;
        PlaceTemplate(index, template);
        Finish(template);
    }

    private PaintLayer? GetTemplateTexture(int index) =>
        index >= 0 && index < shrinkedPaintedTextures.Length
            ? shrinkedPaintedTextures[index] ??= FitIn(paintedTextures[index])
            : null;

    private PaintLayer? FindLastTemplate() =>
        _painting is null || lastUsedTemplateTexture is null ? null : GetTemplateTexture(lastUsedTemplateTexture.templateIndex);

    // It lies in the middle of the painting.
    private void PlaceTemplate(int index, PaintLayer template) => lastUsedTemplateTexture =
        new TemplateTextureData(index, (_painting!.Width - template.Width) / 2, (_painting.Height - template.Height) / 2);

    private void UpdateTexture(Vector2 localPoint, int templateIndex, object painter)
    {
        if (_painting is null || ++updateTimer < updateEveryXDrag) return;
        updateTimer = 0;
        finishedTextureIndex = -1;
        PaintLayer? template = GetTemplateTexture(templateIndex);
        if (template is not null) PlaceTemplate(templateIndex, template);

        float step = MathF.Max(1, brushRadius / 3f) / PIXELS_PER_UNIT;
        foreach (Vector2 place in _path.To(localPoint, step, painter)) Stamp(place, template, erases: templateIndex < 0);
        ShowPainting();
    }

    private void Stamp(Vector2 place, PaintLayer? template, bool erases)
    {
        Vector2 share = Vector2.Clamp(place / areaBoxcollider!.Size + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        int left = (int)(share.X * _painting!.Width) - brushRadius;
        int bottom = (int)(share.Y * _painting.Height) - brushRadius;
        if (erases) _painting.Cover(_brush, left, bottom, defaultColor);
        else if (template is not null && lastUsedTemplateTexture is var (_, x, y))
            _painting.BringOut(_brush, left, bottom, template, x, y);
    }

    private IEnumerable<PixelData> OpaquePixels(PaintLayer template)
    {
        (_, int left, int bottom) = lastUsedTemplateTexture!;
        for (int y = 0; y < template.Height; y++)
        {
            for (int x = 0; x < template.Width; x++)
            {
                if (template[x, y] is { A: >= OPAQUE } color) yield return new PixelData(left + x, bottom + y, color);
            }
        }
    }

    private void Finish(PaintLayer template)
    {
        Complete(OpaquePixels(template));
        ReportFinished();
    }

    private void Complete(IEnumerable<PixelData> missing)
    {
        foreach (PixelData pixel in missing)
        {
            if (_painting!.Has(pixel.x, pixel.y)) _painting[pixel.x, pixel.y] = pixel.color;
        }
        ShowPainting();
    }

    private void ReportFinished()
    {
        finishedTextureIndex = lastUsedTemplateTexture!.templateIndex;
        PaintingFinished.Invoke();
        OnPaintingFinished?.Invoke(finishedTextureIndex);
    }
}
