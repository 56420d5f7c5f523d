namespace Engine;

/// <summary>
/// Keeps the pictures painted that lie near the camera in the loaded scenes. They are painted when the camera comes near, and freed
/// when it has gone on. So a long place takes no more time and memory than a short one.
/// </summary>
internal sealed class NearbyPictures
{
    // Distances from the middle of the view, in widths of the view.
    private const float FIRST_DISTANCE = 0.75f; // up to here, pictures are painted when a scene begins
    private const float PAINTED_DISTANCE = 1.5f; // up to here, they are painted later on
    private const float KEPT_DISTANCE = 2.25f; // beyond this, they are freed: not sooner, as the camera may come back at once
    private const float EDGE_DISTANCE = 0.5f; // here the view ends

    // Pictures are looked for again when the camera has moved this far, in widths of the view; and after so many frames in any case,
    // as things also move by themselves.
    private const float CAMERA_STEP = 0.125f;
    private const int FRAMES_BETWEEN_SEARCHES = 15;

    private Dictionary<LazyPicture, PictureUse> _uses = [];
    private float _searchedX; // where the camera was at the last search
    private int _searchedFrame;
    private float _paintedDistance; // up to where that search had pictures painted, in widths of the view

    /// <summary>Takes over the pictures of newly loaded scenes, and begins to paint those that are in view or close to it.</summary>
    public void SetScene(Dictionary<LazyPicture, PictureUse> uses)
    {
        _uses = uses;
        Camera? camera = Camera.Main;
        float cameraX = camera?.Transform.X ?? 0;
        float distance = camera is null ? float.PositiveInfinity : WidthOf(camera) * FIRST_DISTANCE; // without a camera, all are near
        foreach (PictureUse use in _uses.Values)
        {
            if (use.IsNear(distance, cameraX)) use.RequestPainting(camera?.PixelsPerUnit);
        }

        _searchedX = cameraX;
        _searchedFrame = PictureLoader.Frame;
        _paintedDistance = FIRST_DISTANCE;
    }

    /// <summary>Begins to paint what has come near, and frees what is far away. Called each frame.</summary>
    /// <returns>Whether the view now shows a part of the scene for which nothing was painted yet.</returns>
    public bool FollowCamera()
    {
        if (_uses.Count == 0 || Camera.Main is not { } camera) return false;
        float cameraX = camera.Transform.X;
        float width = WidthOf(camera);
        float moved = MathF.Abs(cameraX - _searchedX);
        if (moved < width * CAMERA_STEP && PictureLoader.Frame - _searchedFrame < FRAMES_BETWEEN_SEARCHES) return false;

        // Whether the edge of the view has gone beyond what the last search had painted.
        bool hasJumped = moved > width * (_paintedDistance - EDGE_DISTANCE);

        _searchedX = cameraX;
        _searchedFrame = PictureLoader.Frame;
        _paintedDistance = PAINTED_DISTANCE;
        foreach (PictureUse use in _uses.Values)
        {
            if (use.Picture.IsRequested)
            {
                if (use.Picture.IsIdle && !use.IsNear(width * KEPT_DISTANCE, cameraX)) use.Picture.Evict();
            }
            else if (use.IsNear(width * PAINTED_DISTANCE, cameraX))
            {
                use.RequestPainting(camera.PixelsPerUnit);
            }
        }

        return hasJumped;
    }

    public void Clear() => _uses = [];

    /// <summary>Returns the width of what the camera sees at z = 0, in units.</summary>
    private static float WidthOf(Camera camera) => 2 * camera.HalfSizeAt(MathF.Abs(camera.Transform.Z)).X;
}
