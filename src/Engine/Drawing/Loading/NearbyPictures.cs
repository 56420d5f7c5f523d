namespace Engine;

/// <summary>
/// What the loaded scenes show to the left and right of the camera. Its pictures are painted as the camera nears them and given
/// up once it has left them behind, so that a long place takes no more time and memory than a short one.
/// </summary>
internal sealed class NearbyPictures
{
    // Widths of the view: how far from its middle pictures are there at first, are painted later, and are kept; and a step
    // of the camera after which to look again.
    private const float AWAITED = 0.75f;
    private const float PAINTED = 1.5f;
    private const float KEPT = 2.25f;
    private const float STEP = 0.125f;
    private const float EDGE = 0.5f;

    // Things come nearer by themselves, too.
    private const int FRAMES_BETWEEN_LOOKS = 15;

    private Dictionary<LazyPicture, PictureUse> _uses = [];
    private float _lookedFrom;
    private float _reach;
    private int _lookedInFrame;

    /// <summary>Begins to paint what is in view or almost.</summary>
    public void SetScene(Dictionary<LazyPicture, PictureUse> uses)
    {
        _uses = uses;
        Camera? camera = Camera.Main;
        float middle = camera?.Transform.X ?? 0;
        float distance = camera is null ? float.PositiveInfinity : WidthOf(camera) * AWAITED;
        foreach (PictureUse use in _uses.Values)
        {
            if (use.IsNear(distance, middle)) use.RequestPainting(camera?.PixelsPerUnit ?? 0);
        }

        _lookedFrom = middle;
        _lookedInFrame = PictureLoader.Frame;
        _reach = AWAITED;
    }

    /// <summary>Looks around when the camera has moved, and now and then.</summary>
    /// <returns>Whether the camera has jumped to where nothing was painted yet.</returns>
    public bool FollowCamera()
    {
        if (_uses.Count == 0 || Camera.Main is not { } camera) return false;
        float middle = camera.Transform.X;
        float width = WidthOf(camera);
        float moved = MathF.Abs(middle - _lookedFrom);
        if (moved < width * STEP && PictureLoader.Frame - _lookedInFrame < FRAMES_BETWEEN_LOOKS) return false;

        bool hasJumped = moved > width * (_reach - EDGE);
        _lookedFrom = middle;
        _lookedInFrame = PictureLoader.Frame;
        _reach = PAINTED;
        foreach (PictureUse use in _uses.Values)
        {
            if (use.Picture.IsRequested)
            {
                if (use.Picture.IsIdle && !use.IsNear(width * KEPT, middle)) use.Picture.Evict();
            }
            else if (use.IsNear(width * PAINTED, middle))
            {
                use.RequestPainting(camera.PixelsPerUnit);
            }
        }

        return hasJumped;
    }

    public void Clear() => _uses = [];

    private static float WidthOf(Camera camera) => 2 * camera.HalfSizeAt(MathF.Abs(camera.Transform.Z)).X;
}
