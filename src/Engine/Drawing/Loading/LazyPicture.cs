using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Paints the picture of one texture when it is needed. Whoever draws the texture reports how large it is shown. If the pixels on the
/// graphics card don't suit that size, workers paint the picture anew (<see cref="PictureLoader"/>).
/// </summary>
/// <remarks>
/// At first, nothing is requested and nothing is on the card. A request starts a <see cref="Job"/>, unless the card has pixels of that size
/// already. When the job is done, its pixels are on the card (<see cref="IsOnCard"/>), where they stay during later requests.
/// <see cref="Evict"/> leads back to the beginning. A picture that can't be painted is broken, and no request starts a job for it again.
/// <para>
/// Sizes are given as scales: how many pixels of the screen, or of the painting, one pixel of the texture's own size covers. A picture is
/// painted in the scale <see cref="PictureLoader.Sharpness"/> × zoom, where the zoom is above 1 for a picture that is shown enlarged.
/// </para>
/// </remarks>
internal sealed class LazyPicture(Texture2D texture, IPixelSource source)
{
    private const int MAX_SIDE = 4096; // pixels of a painting

    // A picture that is shown enlarged is painted larger: in steps, so that a bounce or a zoom doesn't paint it anew in each frame.
    private const float ZOOM_STEP = 1.5f;
    private const float MAX_ZOOM = ZOOM_STEP * ZOOM_STEP * ZOOM_STEP;
    private const float MAX_STRETCH = 1.2f; // how much a painting may be stretched before the next step

    // Mip levels take a third more memory. So a large picture has none until it is shown at less than this share of the size in which it
    // was painted, where it would shimmer without.
    private const int LARGE_PIXELS = 200 * 200;
    private const float MIN_SHARE_WITHOUT_MIPS = 0.6f;

    private float _zoom = 1; // how much larger than usual the picture is painted
    private bool _isShrunk; // whether it has been shown so small that it needs mip levels
    private (float Sharpness, bool WithMips)? _requested; // what the last painting was requested for
    private bool _isBroken;
    private Silhouette? _silhouette;

    /// <summary>The painting that was requested and has not arrived yet.</summary>
    public PaintJob? Job { get; private set; }

    /// <summary>The last frame that showed the picture, as counted by <see cref="PictureLoader.Frame"/>.</summary>
    public int LastShownFrame { get; private set; } = int.MinValue;

    /// <summary>Whether the game has asked for the picture ahead of time. That holds until unused assets are released.</summary>
    public bool IsReserved { get; set; }

    /// <inheritdoc cref="IPixelSource.IsPaintedAhead"/>
    public bool IsPaintedAhead => source.IsPaintedAhead;

    public bool IsOnCard => texture.OnCard is not null;

    /// <summary>Where the picture is solid. If it was never painted before, this paints it at once, but very small.</summary>
    public Silhouette Silhouette => _silhouette ??= PaintSilhouette();

    /// <summary>Whether a painting was requested since the last <see cref="Evict"/>, even if the picture is broken.</summary>
    public bool IsRequested => _requested is not null;

    /// <summary>Whether the last frame did not show the picture, and the game has not asked for it ahead of time.</summary>
    public bool IsIdle => !IsReserved && LastShownFrame < PictureLoader.Frame - 1;

    /// <summary>Reports in which size the texture is shown. The next request for a painting takes that into account.</summary>
    /// <param name="scale">How many pixels of the screen one pixel of the texture covers.</param>
    public void ReportScale(float scale)
    {
        // This compares with the scale of the screen, which follows a resized window at once. The sharpness follows only after a moment,
        // and so a larger window would raise the zoom as well.
        while (scale > PictureLoader.ScreenScale * _zoom * MAX_STRETCH && _zoom < MAX_ZOOM) _zoom *= ZOOM_STEP;

        // This compares with the size in which the picture was painted, and so with the sharpness.
        _isShrunk |= scale < PictureLoader.Sharpness * _zoom * MIN_SHARE_WITHOUT_MIPS;
    }

    /// <summary>Reports that this frame shows the texture. If there are no pixels yet, the frame waits for them for a moment.</summary>
    public void ReportShown()
    {
        LastShownFrame = PictureLoader.Frame;
        RequestPainting();
        if (Job is not null && !IsOnCard) PictureLoader.Prioritize(Job);
    }

    /// <summary>Has the picture painted in the background, unless the last request was for the same size.</summary>
    public void RequestPainting()
    {
        float sharpness = PictureLoader.Sharpness * _zoom;
        bool withMips = _isShrunk || texture.Width * texture.Height < LARGE_PIXELS;
        if ((sharpness, withMips) == _requested) return;

        _requested = (sharpness, withMips);
        if (!_isBroken) PaintUnlessOnCard(sharpness, withMips);
    }

    /// <summary>Takes over the pixels of a finished job.</summary>
    public void Receive(PaintJob job)
    {
        if (job != Job) return; // another size was requested meanwhile
        Job = null;
        _silhouette ??= job.Silhouette;
        if (job.Failure is null) texture.Upload(job.Width, job.Height, job.MipCount, job.Levels);
        else Fail(job.Failure);
    }

    /// <summary>Frees the pixels. They are painted anew when the texture is next shown.</summary>
    public void Evict()
    {
        CancelJob();
        texture.DeleteFromCard();
        _zoom = 1;
        _isShrunk = false;
        _requested = null;
    }

    /// <summary>Paints the picture at once in the texture's own size, and returns its pixels, not premultiplied.</summary>
    public ByteColor[] PaintForReading()
    {
        ByteColor[] pixels = PaintNow(texture.Width, texture.Height);
        Pixels.Unpremultiply(pixels);
        return pixels;
    }

    /// <summary>
    /// Returns the picture's silhouette if it is known, or else makes one from these pixels, which <see cref="Receive"/> keeps. Safe on any
    /// thread.
    /// </summary>
    public Silhouette GetOrMakeSilhouette(ReadOnlySpan<ByteColor> pixels, int width, int height) =>
        _silhouette ?? new Silhouette(texture, pixels, width, height);

    /// <summary>Paints the picture into clear pixels, premultiplied and from the lower left. Safe on any thread.</summary>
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

    /// <summary>Starts a job for this size in place of the last one, unless the card has pixels of this size already.</summary>
    private void PaintUnlessOnCard(float sharpness, bool withMips)
    {
        float scale = MathF.Min(sharpness, (float)MAX_SIDE / Math.Max(texture.Width, texture.Height));
        int width = Math.Max(1, (int)MathF.Round(texture.Width * scale));
        int height = Math.Max(1, (int)MathF.Round(texture.Height * scale));
        int mipCount = withMips ? Pixels.MipCount(width, height) : 1;
        CancelJob();
        bool isOnCard = texture.OnCard is { } shown && (shown.Width, shown.Height, shown.MipCount) == (width, height, mipCount);
        if (isOnCard) return; // as after a window was resized, and then back again

        Job = new PaintJob(this, width, height, mipCount);
        PictureLoader.Start(Job);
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
