namespace Engine;

/// <summary>Keeps the rectangle of a canvas over the whole window, or over all that its camera sees.</summary>
internal sealed class CanvasFit(Canvas canvas)
{
    private Camera? _followed; // stays set when the camera is destroyed, so that the canvas can be detached from it
    private bool _isFitting;

    /// <summary>How many screen pixels a unit of the canvas covers.</summary>
    public float ScaleFactor { get; private set; } = 1;

    /// <param name="mode">In <see cref="CanvasMode.World"/> the canvas stays where it is, as does one inside another canvas.</param>
    public void Apply(CanvasMode mode)
    {
        if (_isFitting) return; // the steps below read the canvas's position, which updates the fit and so calls this again
        _isFitting = true;
        Follow(mode == CanvasMode.Camera ? canvas.Camera : null);
        if (_followed is not null) FillView(_followed);
        else if (mode == CanvasMode.Overlay) FillWindow();
        else if (mode == CanvasMode.World) ScaleFactor = 1; // without its camera, a canvas in Camera mode stays as it is
        _isFitting = false;
    }

    /// <summary>
    /// Has the canvas fitted again as soon as the camera moves or zooms. So code that moves a camera and then asks for the position of a
    /// button gets the right answer at once, and not only in the next frame.
    /// </summary>
    /// <remarks>
    /// A change of the lens fits the canvas at once. When the camera moves, the canvas only counts as outdated, being one of the camera's
    /// <see cref="Transform.Followers"/>. It is then fitted when its position is next read (<see cref="RectTransform.FittedBy"/>).
    /// </remarks>
    private void Follow(Camera? camera)
    {
        if (ReferenceEquals(camera, _followed)) return;
        if (_followed is not null)
        {
            _followed.LensChanged -= canvas.UpdateFit;
            _followed.Transform.Followers?.Remove(canvas.Transform);
        }
        if (camera is not null)
        {
            camera.LensChanged += canvas.UpdateFit;
            camera.Transform.Followers ??= [];
            camera.Transform.Followers.Add(canvas.Transform);
        }
        _followed = camera;
        canvas.RectTransform.FittedBy = camera is null ? null : canvas;
    }

    private void FillView(Camera camera)
    {
        var pixels = new Vector2(camera.PixelWidth, camera.PixelHeight);
        Vector3 centre = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, canvas.PlaneDistance));
        float viewHeight = 2 * camera.HalfSizeAt(canvas.PlaneDistance).Y;
        Fill(pixels, centre, camera.Transform.Rotation, viewHeight / pixels.Y);
    }

    private void FillWindow() => Fill(Screen.Size, (Screen.Size / 2).WithZ(0), Quaternion.Identity, worldUnitsPerPixel: 1);

    /// <param name="pixels">The size of the window or the view.</param>
    /// <param name="centre">Where the middle of the canvas goes, in the world.</param>
    private void Fill(Vector2 pixels, Vector3 centre, Quaternion rotation, float worldUnitsPerPixel)
    {
        ScaleFactor = canvas.GetComponent<CanvasScaler>() is { IsEnabled: true } scaler ? scaler.FactorFor(pixels) : 1;
        RectTransform rectangle = canvas.RectTransform;
        rectangle.Pivot = new Vector2(0.5f);
        rectangle.Size = pixels / ScaleFactor;
        rectangle.Position = centre;
        rectangle.Rotation = rotation;
        rectangle.WorldScale = new Vector3(ScaleFactor * worldUnitsPerPixel);
    }
}
