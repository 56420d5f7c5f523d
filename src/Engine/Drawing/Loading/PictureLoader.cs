using System.Diagnostics;

namespace Engine;

/// <summary>
/// Brings pictures onto the graphics card. Workers paint them when they are first shown or asked for, as sharp as the window needs.
/// A frame that shows pictures which aren't painted yet waits for them, but only for a moment. Without a window nothing is painted,
/// and the loader is always ready.
/// </summary>
public static class PictureLoader
{
    // In a window that is 768 pixels high, a pixel of a picture covers a pixel of the screen.
    private const float SCALE_PER_PIXEL_OF_HEIGHT = 1 / 768f;

    // How much of a frame may go to putting finished pictures onto the card; more is possible while a cover hides the window.
    private static readonly TimeSpan _uploadTime = TimeSpan.FromMilliseconds(4);
    private static readonly TimeSpan _coveredUploadTime = TimeSpan.FromMilliseconds(8);

    // How long a frame waits for pictures that it shows, and how long one that should be complete does.
    private static readonly TimeSpan _shortWait = TimeSpan.FromMilliseconds(25);
    private static readonly TimeSpan _longWait = TimeSpan.FromSeconds(3);

    private static readonly PaintWorkers _workers = new();
    private static readonly NearbyPictures _nearbyPictures = new();
    private static WindowChanges _windowChanges = new();

    private static readonly HashSet<PaintJob> _unfinished = []; // all jobs whose pixels are not on the card yet
    private static readonly HashSet<PaintJob> _missing = []; // those of them for which the current frame would show a hole
    private static TimeSpan _waitLeft; // how long the current frame may still wait

    private static bool _isSceneIncomplete; // from the loading of scenes until all their pictures are there: no frame waits meanwhile
    private static bool _mustNextFrameBeComplete; // the game has called CompleteNextFrame

    /// <summary>Whether every picture that was shown or asked for is there.</summary>
    public static bool IsReady => _unfinished.Count == 0;

    /// <summary>Whether the last frame had all pictures that it showed. Holds until the next frame begins.</summary>
    public static bool WasFrameComplete => _missing.Count == 0;

    /// <summary>How many pixels of the screen a pixel of a picture covers, unless the picture is shown enlarged.</summary>
    internal static float ScreenScale => Screen.Height * SCALE_PER_PIXEL_OF_HEIGHT;

    /// <summary>
    /// The scale in which pictures are painted. It follows <see cref="ScreenScale"/> once a resized window has kept its size for a moment.
    /// </summary>
    internal static float Sharpness { get; private set; } = 1;

    /// <summary>The number of the current frame.</summary>
    internal static int Frame { get; private set; }

    /// <summary>
    /// Begins to paint the pictures near the camera that the loaded scenes show or may show later; but not those that are both very
    /// large and hidden. Until <see cref="IsReady"/>, no frame waits for a picture, so something should cover the scene.
    /// </summary>
    public static void PrepareLoadedScenes()
    {
        if (GraphicsCard.Device is not null) SetScene(PictureSearch.InLoadedScenes());
    }

    /// <summary>
    /// Begins to paint the pictures of an object or a template, and of all objects below it. They survive the next release of unused
    /// assets, even if nothing shows them by then.
    /// </summary>
    public static void Prepare(GameObject root)
    {
        if (GraphicsCard.Device is null) return;
        float? pixelsPerUnit = Camera.Main?.PixelsPerUnit;
        foreach (PictureUse use in PictureSearch.Below(root).Values)
        {
            use.Picture.IsReserved = true;
            use.RequestPainting(pixelsPerUnit);
        }
    }

    /// <summary>
    /// Begins to paint the picture of a sprite, if there is one. It survives the next release of unused assets, even if nothing shows it by
    /// then.
    /// </summary>
    public static void Prepare(Sprite? sprite)
    {
        if (GraphicsCard.Device is null || sprite?.Texture.LazyPicture is not { } picture) return;
        picture.IsReserved = true;
        picture.RequestPainting();
    }

    /// <inheritdoc cref="Prepare(Sprite)"/>
    public static void Prepare(IEnumerable<Sprite?> sprites)
    {
        foreach (Sprite? sprite in sprites) Prepare(sprite);
    }

    /// <summary>Lets the next frame wait until it has all pictures that it shows, or for some seconds at most.</summary>
    public static void CompleteNextFrame() => _mustNextFrameBeComplete = true;

    /// <summary>Waits until <see cref="IsReady"/>.</summary>
    public static void Finish()
    {
        while (!IsReady) ReceiveOne(Timeout.InfiniteTimeSpan);
    }

    internal static void BeginFrame()
    {
        Frame++;
        _isSceneIncomplete &= !IsReady;

        // In each of these cases, the window shows much that it did not show in the last frame.
        bool hasWindowChanged = _windowChanges.Follow();
        bool hasCameraJumped = !Graphics.IsWindowCovered && _nearbyPictures.FollowCamera();

        bool mustBeComplete = _mustNextFrameBeComplete || hasWindowChanged || hasCameraJumped;
        _mustNextFrameBeComplete = false;
        _waitLeft = ChooseWait(mustBeComplete);
        if (_windowChanges.HasJustSettled) Sharpness = ScreenScale;
        PutFinishedPicturesOntoCard();
    }

    /// <summary>Called once, before the game's first scene.</summary>
    internal static void StartGame()
    {
        _windowChanges = new WindowChanges(); // counts the first frame as a change, so that it waits until it is complete
        Sharpness = ScreenScale;
        _nearbyPictures.Clear();
        Resources.ReleasingUnused += OnReleasingUnused;
    }

    internal static void Start(PaintJob job)
    {
        _unfinished.Add(job);
        _workers.Add(job);
    }

    /// <summary>Has a job done before all others, and lets the current frame wait for it, as it shows the picture.</summary>
    internal static void Prioritize(PaintJob job)
    {
        if (_missing.Add(job)) _workers.MoveToFront(job);
    }

    internal static void Cancel(PaintJob job)
    {
        Forget(job);
        _workers.Remove(job);
    }

    /// <summary>Waits for the pictures that are about to be drawn.</summary>
    /// <param name="toTheEnd">Whether to wait for all of them, and not only as long as a frame may.</param>
    internal static void WaitForShownPictures(bool toTheEnd)
    {
        while (_missing.Count > 0 && (toTheEnd || _waitLeft > TimeSpan.Zero))
        {
            long start = Stopwatch.GetTimestamp();
            ReceiveOne(toTheEnd ? Timeout.InfiniteTimeSpan : _waitLeft);
            _waitLeft -= Stopwatch.GetElapsedTime(start);
        }
    }

    /// <summary>Lets no frame wait for the pictures that were about to be drawn, as a cover hides them.</summary>
    internal static void SkipShownPictures() => _missing.Clear();

    /// <summary>Returns how long the current frame may wait for pictures that it shows.</summary>
    private static TimeSpan ChooseWait(bool mustBeComplete)
    {
        if (mustBeComplete) return _longWait;
        return _isSceneIncomplete ? TimeSpan.Zero : _shortWait;
    }

    private static void PutFinishedPicturesOntoCard()
    {
        TimeSpan time = Graphics.IsWindowCovered ? _coveredUploadTime : _uploadTime;
        long start = Stopwatch.GetTimestamp();
        bool wasReceived;
        do wasReceived = ReceiveOne(TimeSpan.Zero);
        while (wasReceived && Stopwatch.GetElapsedTime(start) < time);
    }

    /// <summary>
    /// Frees the pixels of every picture that no loaded scene refers to and the last frame did not show. Then begins to paint the
    /// pictures of the loaded scenes, as <see cref="PrepareLoadedScenes"/> does.
    /// </summary>
    private static void OnReleasingUnused()
    {
        if (GraphicsCard.Device is null) return;
        Dictionary<LazyPicture, PictureUse> inScenes = PictureSearch.InLoadedScenes();
        GraphicsCard.DeleteUnused(picture =>
        {
            bool isNeeded = picture.IsReserved || picture.LastShownFrame == Frame || inScenes.ContainsKey(picture);
            picture.IsReserved = false; // it protects the picture only this once
            return isNeeded;
        });
        SetScene(inScenes);
    }

    private static void SetScene(Dictionary<LazyPicture, PictureUse> uses)
    {
        _nearbyPictures.SetScene(uses);
        _isSceneIncomplete = true;
    }

    /// <summary>Puts the next finished picture onto the card.</summary>
    /// <returns>Whether there was one within this time.</returns>
    private static bool ReceiveOne(TimeSpan timeout)
    {
        if (!_workers.TryTakeFinished(timeout, out PaintJob? job)) return false;
        Forget(job);
        using (job) job.Picture.Receive(job);
        return true;
    }

    private static void Forget(PaintJob job)
    {
        _unfinished.Remove(job);
        _missing.Remove(job);
    }
}
