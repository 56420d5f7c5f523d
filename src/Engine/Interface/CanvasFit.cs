namespace Engine;

/// <summary>Keeps a canvas's rectangle over the window, or over what its camera sees.</summary>
internal sealed class CanvasFit(Canvas canvas)
{
    private Camera? _followed;
    private bool _isFitting;

    public float ScaleFactor { get; private set; } = 1;

    public void Apply(CanvasMode mode)
    {
        if (_isFitting) return;
        _isFitting = true;
        Follow(mode == CanvasMode.Camera ? canvas.Camera : null);
        if (_followed is not null) FillView(_followed);
        else if (mode == CanvasMode.Overlay) Fill(Screen.Size, (Screen.Size / 2).WithZ(0), Quaternion.Identity, unitsPerPixel: 1);
        else if (mode == CanvasMode.World) ScaleFactor = 1;
        _isFitting = false;
    }

    // Whoever moves or zooms the camera and then asks where a button is gets the right answer in the same call.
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
            (camera.Transform.Followers ??= []).Add(canvas.Transform);
        }
        _followed = camera;
        canvas.RectTransform.FittedBy = camera is null ? null : canvas;
    }

    private void FillView(Camera camera)
    {
        var pixels = new Vector2(camera.PixelWidth, camera.PixelHeight);
        Vector3 centre = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, canvas.PlaneDistance));
        Fill(pixels, centre, camera.Transform.Rotation, 2 * camera.HalfSizeAt(canvas.PlaneDistance).Y / pixels.Y);
    }

    private void Fill(Vector2 pixels, Vector3 centre, Quaternion rotation, float unitsPerPixel)
    {
        ScaleFactor = canvas.GetComponent<CanvasScaler>() is { IsEnabled: true } scaler ? scaler.FactorFor(pixels) : 1;
        RectTransform rectangle = canvas.RectTransform;
        rectangle.Pivot = new Vector2(0.5f);
        rectangle.Size = pixels / ScaleFactor;
        rectangle.Position = centre;
        rectangle.Rotation = rotation;
        rectangle.WorldScale = new Vector3(ScaleFactor * unitsPerPixel);
    }
}
