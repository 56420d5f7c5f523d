namespace Engine;

/// <summary>Draws each frame: what every enabled camera sees, and then the overlays.</summary>
public static class Graphics
{
    private static readonly ByteColor _black = new(0, 0, 0, 255);
    private static readonly List<Camera> _cameras = []; // of the current frame, in the order in which they draw

    /// <summary>
    /// Runs before each frame and before each <see cref="Camera.Render"/>, to bring the interface up to date. Set it to null around an
    /// extra picture that doesn't need this.
    /// </summary>
    public static Action? BeforeInterfaceDrawn { get; set; }

    /// <summary>An overlay is about to hide the whole window. Its first frame has not been drawn yet.</summary>
    public static event Action? WindowCovered;

    /// <summary>
    /// Whether an overlay hides the whole window. Meanwhile, the pictures that cameras would draw into the window are loaded, but
    /// nothing of them is drawn.
    /// </summary>
    public static bool IsWindowCovered
    {
        get;
        set
        {
            bool isNew = value && !field;
            field = value;
            if (isNew) Guarded.CallEach(WindowCovered);
        }
    }

    internal static void DrawFrame()
    {
        TrailRenderer.AdvanceAll();
        Guarded.CallEach(BeforeInterfaceDrawn);
        ListCameras();
        if (GraphicsCard.Device is { } device) DrawCameras(device);
        else _cameras.ForEach(CameraPass.MarkSeen); // without a window, Visibility still tells what has come into view
        _cameras.Clear();
        Visibility.NotifyBehaviours();
    }

    /// <summary>Has the host show in the window what was drawn.</summary>
    internal static void ShowFrame() => Game.Current!.Setup.ShowFrame?.Invoke();

    /// <summary>Draws an extra picture of what a camera sees.</summary>
    internal static void RenderNow(Camera camera)
    {
        Guarded.CallEach(BeforeInterfaceDrawn);
        if (GraphicsCard.Device is { } device) CameraPass.Draw(device, camera, isOnDemand: true);
    }

    private static void DrawCameras(IGraphicsDevice device)
    {
        PictureLoader.BeginFrame();
        var window = new IntRect(0, 0, Screen.Width, Screen.Height);
        bool firstCameraClears = _cameras is [{ ClearsBackground: true, TargetTexture: null } first, ..] && first.PixelRect == window;
        if (!firstCameraClears) device.Clear(IGraphicsDevice.WINDOW, window, _black);

        foreach (Camera camera in _cameras) CameraPass.Draw(device, camera, isOnDemand: false);
        CameraPass.DrawOverlays();
    }

    /// <summary>
    /// Lists the enabled cameras in the order in which they draw. Those that draw into textures come first, so that the window shows
    /// these textures as they are in the same frame.
    /// </summary>
    private static void ListCameras()
    {
        // Inserts each camera at its place. List.Sort might change the order of cameras of the same depth, and OrderBy would allocate
        // memory in each frame.
        for (int i = 0; i < Camera.All.Count; i++)
        {
            Camera camera = Camera.All[i];
            int place = _cameras.Count;
            while (place > 0 && OrderOf(_cameras[place - 1]).CompareTo(OrderOf(camera)) > 0) place--;
            _cameras.Insert(place, camera);
        }

        static (bool DrawsIntoWindow, float Depth) OrderOf(Camera camera) => (camera.TargetTexture is null, camera.Depth);
    }

    [BeforeFirstScene]
    private static void AttachCard()
    {
        GraphicsCard.Attach(Game.Current!.Setup.Graphics);
        PictureLoader.StartGame();
    }

    [WhenGameEnds]
    private static void Reset()
    {
        BeforeInterfaceDrawn = null;
        WindowCovered = null;
        IsWindowCovered = false;
    }
}
