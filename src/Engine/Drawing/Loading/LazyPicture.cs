using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Knows how sharp a texture with a source is on the card, and orders it anew when that is not what is needed.</summary>
internal sealed class LazyPicture(Texture2D texture, IPixelSource source)
{
    // A picture that is shown larger than it was drawn gets sharper in steps, so that a bounce or a zoom repaints it seldom.
    private const float ZOOM_STEP = 1.5f;
    private const float MAX_ZOOM = 3.3f;
    private const float MAX_STRETCH = 1.2f;
    private const int MAX_SIDE = 4096;

    // Mips take a third more memory. A large picture gets them only once it is shown so small that it would shimmer without.
    private const int LARGE_PIXELS = 200 * 200;
    private const float MIN_SHRINKING_WITHOUT_MIPS = 0.6f;

    private float _zoom = 1;
    private (float Sharpness, bool WithMips) _requested;
    private bool _isShrunk;
    private bool _isBroken;
    private Silhouette? _silhouette;

    /// <summary>The painting that it waits for.</summary>
    public PaintJob? Job { get; private set; }

    public int LastShownFrame { get; private set; } = int.MinValue;

    /// <summary>Whether the game asked for it ahead of time since unused assets were last released.</summary>
    public bool IsReserved { get; set; }

    public bool IsPaintedAhead => source.IsPaintedAhead;

    public bool IsOnCard => texture.OnCard is not null;

    /// <summary>Comes with the first painting for the card. What was never shown is painted for it here and now, but small.</summary>
    public Silhouette Silhouette => _silhouette ??= PaintSilhouette();

    /// <summary>Whether it was painted or is to be, and not given up since.</summary>
    public bool IsRequested => _requested != default;

    /// <summary>Whether nothing has shown it in the last frame or asked for it ahead of time.</summary>
    public bool IsIdle => !IsReserved && LastShownFrame < PictureLoader.Frame - 1;

    /// <summary>Tells it that one of its pixels covers this many on the screen.</summary>
    public void ReportScale(float magnification)
    {
        // Not against the settled sharpness: a window that is being enlarged would count twice.
        while (magnification > PictureLoader.ScreenScale * _zoom * MAX_STRETCH && _zoom < MAX_ZOOM) _zoom *= ZOOM_STEP;
        _isShrunk |= magnification < PictureLoader.Sharpness * _zoom * MIN_SHRINKING_WITHOUT_MIPS;
    }

    public void ReportShown()
    {
        LastShownFrame = PictureLoader.Frame;
        RequestPainting();
        if (Job is not null && !IsOnCard) PictureLoader.Prioritize(Job);
    }

    public void RequestPainting()
    {
        float sharpness = PictureLoader.Sharpness * _zoom;
        bool withMips = _isShrunk || texture.Width * texture.Height < LARGE_PIXELS;
        if ((sharpness, withMips) != _requested) RequestPainting(sharpness, withMips);
    }

    public void Receive(PaintJob job)
    {
        if (job != Job) return;
        Job = null;
        _silhouette ??= job.Silhouette;
        if (job.Failure is null) texture.Upload(job.Width, job.Height, job.MipCount, job.Levels);
        else Fail(job.Failure);
    }

    public void Evict()
    {
        CancelJob();
        texture.DeleteFromCard();
        _zoom = 1;
        _isShrunk = false;
        _requested = default;
    }

    /// <summary>Paints it here and now in the texture's own size, not premultiplied.</summary>
    public ByteColor[] PaintForReading()
    {
        ByteColor[] pixels = PaintNow(texture.Width, texture.Height);
        Pixels.Unpremultiply(pixels);
        return pixels;
    }

    /// <summary>Of its pixels, unless it has one. Safe on any thread.</summary>
    public Silhouette MakeSilhouette(ReadOnlySpan<ByteColor> pixels, int width, int height) =>
        _silhouette ?? new Silhouette(texture, pixels, width, height);

    /// <summary>Premultiplied, from the lower left. Safe on any thread.</summary>
    public void Paint(Span<ByteColor> pixels, int width, int height)
    {
        source.Paint(MemoryMarshal.AsBytes(pixels[..(width * height)]), width, height);
        Pixels.FlipRows(pixels, width, height);
    }

    private Silhouette PaintSilhouette()
    {
        (int width, int height) = Silhouette.GridSizeFor(texture);
        return new Silhouette(texture, PaintNow(width, height), width, height);
    }

    private ByteColor[] PaintNow(int width, int height)
    {
        var pixels = new ByteColor[width * height];
        try
        {
            Paint(pixels, width, height);
        }
        catch (Exception failure)
        {
            Fail(failure);
        }

        return pixels;
    }

    private void RequestPainting(float sharpness, bool withMips)
    {
        _requested = (sharpness, withMips);
        if (_isBroken) return;

        float scale = MathF.Min(sharpness, (float)MAX_SIDE / Math.Max(texture.Width, texture.Height));
        int width = Math.Max(1, (int)MathF.Round(texture.Width * scale));
        int height = Math.Max(1, (int)MathF.Round(texture.Height * scale));
        int mipCount = withMips ? Pixels.MipCount(width, height) : 1;
        CancelJob();
        if (texture.OnCard is { } shown && (shown.Width, shown.Height, shown.MipCount) == (width, height, mipCount)) return;
        PictureLoader.Start(Job = new PaintJob(this, width, height, mipCount));
    }

    private void CancelJob()
    {
        if (Job is not null) PictureLoader.Cancel(Job);
        Job = null;
    }

    private void Fail(Exception failure)
    {
        if (!_isBroken) Log.Error($"The picture '{texture.Name}' can't be painted and stays empty: {failure.Message}", texture);
        _isBroken = true;
    }
}
