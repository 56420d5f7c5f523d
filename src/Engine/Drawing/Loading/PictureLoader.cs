using System.Diagnostics;

namespace Engine;

/// <summary>
/// Brings pictures onto the card: painted on workers when first shown or asked for, as sharp as the window needs. Without a
/// window there is nothing to do, and it is always ready.
/// </summary>
public static class PictureLoader
{
    // In a window of this height, a picture's pixel is a pixel of the screen.
    private const float NATURAL_SCREEN_HEIGHT = 768;
    private const int FRAMES_TO_SETTLE_AFTER_RESIZE = 6;

    // Of each frame: for taking over finished pictures, and for holding the frame back rather than showing a hole.
    private static readonly TimeSpan _uploadTime = TimeSpan.FromMilliseconds(4);
    private static readonly TimeSpan _coveredUploadTime = TimeSpan.FromMilliseconds(8);
    private static readonly TimeSpan _patience = TimeSpan.FromMilliseconds(25);
    private static readonly TimeSpan _longPatience = TimeSpan.FromSeconds(3);

    private static readonly PaintWorkers _painters = new();
    private static readonly NearbyPictures _surroundings = new();
    private static readonly HashSet<PaintJob> _pending = [];
    private static readonly HashSet<PaintJob> _missed = [];
    private static TimeSpan _patienceLeft;
    private static bool _isBehindLoadingScreen;
    private static bool _mustNextFrameBeWhole;
    private static bool _wasWindowCovered;
    private static IntVector2 _windowSize;
    private static int _steadyFrames;

    /// <summary>Whether every picture that was shown or asked for is there.</summary>
    public static bool IsReady => _pending.Count == 0;

    /// <summary>Whether the last frame had all that it showed.</summary>
    public static bool WasFrameComplete => _missed.Count == 0;

    /// <summary>Pixels of the screen for one of a picture, unless it is shown enlarged.</summary>
    internal static float ScreenScale => Screen.Height * (1 / NATURAL_SCREEN_HEIGHT);

    /// <summary>What pictures are painted for: <see cref="ScreenScale"/>, once the window has kept its size a moment.</summary>
    internal static float Sharpness { get; private set; } = 1;

    internal static int Frame { get; private set; }

    /// <summary>
    /// Begins to paint all that the loaded scenes show or hold ready near the camera, inactive objects included but for their
    /// very large pictures. Until <see cref="IsReady"/> no frame waits for a picture, so something should cover the scene.
    /// </summary>
    public static void PrepareLoadedScenes()
    {
        if (Card.Device is not null) Enter(PictureSearch.InLoadedScenes());
    }

    /// <summary>Begins to paint what is on and below an object or template, and keeps it over the next release.</summary>
    public static void Prepare(GameObject root)
    {
        if (Card.Device is null) return;
        float pixelsPerUnit = Camera.Main?.PixelsPerUnit ?? 0;
        foreach (PictureUse use in PictureSearch.Below(root).Values)
        {
            use.Picture.IsReserved = true;
            use.RequestPainting(pixelsPerUnit);
        }
    }

    /// <summary>Begins to paint it, and keeps it over the next release of unused assets.</summary>
    public static void Prepare(Sprite? sprite)
    {
        if (Card.Device is null || sprite?.Texture.LazyPicture is not { } picture) return;
        picture.IsReserved = true;
        picture.RequestPainting();
    }

    public static void Prepare(IEnumerable<Sprite?> sprites)
    {
        foreach (Sprite? sprite in sprites) Prepare(sprite);
    }

    /// <summary>The next frame waits for the pictures that it shows, and for no others.</summary>
    public static void CompleteNextFrame() => _mustNextFrameBeWhole = true;

    /// <summary>Blocks until <see cref="IsReady"/>.</summary>
    public static void Finish()
    {
        while (!IsReady) ReceiveOne(Timeout.InfiniteTimeSpan);
    }

    internal static void BeginFrame()
    {
        Frame++;
        _isBehindLoadingScreen &= !IsReady;
        var windowSize = new IntVector2(Screen.Width, Screen.Height);
        bool isCovered = Graphics.IsWindowCovered;
        bool isResized = windowSize != _windowSize;
        // A cover, what it uncovers and what a larger window takes in show for the first time, and may have changed since all was ready.
        _mustNextFrameBeWhole |= (!isCovered && _surroundings.FollowCamera()) || isCovered != _wasWindowCovered || isResized;
        _wasWindowCovered = isCovered;
        _windowSize = windowSize;
        _patienceLeft = _mustNextFrameBeWhole ? _longPatience : _isBehindLoadingScreen ? TimeSpan.Zero : _patience;
        _mustNextFrameBeWhole = false;
        if (isResized) _steadyFrames = 0;
        else if (++_steadyFrames == FRAMES_TO_SETTLE_AFTER_RESIZE) Sharpness = ScreenScale;

        TimeSpan uploadTime = isCovered ? _coveredUploadTime : _uploadTime;
        long start = Stopwatch.GetTimestamp();
        while (ReceiveOne(TimeSpan.Zero) && Stopwatch.GetElapsedTime(start) < uploadTime) { }
    }

    internal static void StartGame()
    {
        _windowSize = default;
        Sharpness = ScreenScale;
        _surroundings.Clear();
        Resources.ReleasingUnused += OnReleasingUnused;
    }

    internal static void Start(PaintJob job)
    {
        _pending.Add(job);
        _painters.Add(job);
    }

    /// <summary>Its picture is about to be drawn and should wait for it.</summary>
    internal static void Prioritize(PaintJob job)
    {
        if (_missed.Add(job)) _painters.MoveToFront(job);
    }

    internal static void Cancel(PaintJob job)
    {
        Forget(job);
        _painters.Remove(job);
    }

    /// <summary>Waits for the pictures about to be drawn: a moment only, or for as long as they take.</summary>
    internal static void WaitForShownPictures(bool toTheEnd)
    {
        while (_missed.Count > 0 && (toTheEnd || _patienceLeft > TimeSpan.Zero))
        {
            long start = Stopwatch.GetTimestamp();
            ReceiveOne(toTheEnd ? Timeout.InfiniteTimeSpan : _patienceLeft);
            _patienceLeft -= Stopwatch.GetElapsedTime(start);
        }
    }

    /// <summary>The pictures that were about to be drawn lie behind a cover: no frame need wait for them.</summary>
    internal static void SkipShownPictures() => _missed.Clear();

    /// <summary>
    /// Frees the pixels of every picture that no loaded scene holds and the last frame did not show, and begins to paint what the
    /// scenes show, as <see cref="PrepareLoadedScenes"/> does.
    /// </summary>
    private static void OnReleasingUnused()
    {
        if (Card.Device is null) return;
        Dictionary<LazyPicture, PictureUse> held = PictureSearch.InLoadedScenes();
        Card.DeleteUnused(picture =>
        {
            bool isNeeded = picture.IsReserved || picture.LastShownFrame == Frame || held.ContainsKey(picture);
            picture.IsReserved = false;
            return isNeeded;
        });
        Enter(held);
    }

    private static void Enter(Dictionary<LazyPicture, PictureUse> uses)
    {
        _surroundings.SetScene(uses);
        _isBehindLoadingScreen = true;
    }

    private static bool ReceiveOne(TimeSpan patience)
    {
        if (!_painters.TryTakeFinished(patience, out PaintJob? job)) return false;
        Forget(job);
        using (job) job.Picture.Receive(job);
        return true;
    }

    private static void Forget(PaintJob job)
    {
        _pending.Remove(job);
        _missed.Remove(job);
    }
}
