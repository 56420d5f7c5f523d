namespace Engine;

/// <summary>Makes the frame's picture: every enabled camera, then the overlays.</summary>
public static class Graphics
{
    private static readonly ByteColor _black = new(0, 0, 0, 255);
    private static readonly List<Camera> _cameras = [];

    /// <summary>Runs before each frame and each extra render. It can be taken, emptied and put back around one.</summary>
    public static Action? BeforeInterfaceDrawn { get; set; }

    /// <summary>An overlay comes that hides the whole window. Its first frame is yet to be drawn.</summary>
    public static event Action? WindowCovered;

    /// <summary>Set while an overlay hides the whole window: what the cameras see is made ready, but not drawn.</summary>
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
        ListCamerasByDepth();
        if (Card.Device is { } device) DrawFrame(device);
        else _cameras.ForEach(CameraPass.MarkSeen);
        _cameras.Clear();
        Visibility.NotifyBehaviours();
    }

    internal static void ShowFrame() => Game.Current!.Setup.ShowFrame?.Invoke();

    internal static void RenderNow(Camera camera)
    {
        Guarded.CallEach(BeforeInterfaceDrawn);
        if (Card.Device is { } device) CameraPass.Draw(device, camera, isOnDemand: true);
    }

    private static void DrawFrame(IGraphicsDevice device)
    {
        PictureLoader.BeginFrame();
        var window = new IntRect(0, 0, Screen.Width, Screen.Height);
        bool isCleared = _cameras is [{ ClearsBackground: true, TargetTexture: null } first, ..] && first.PixelRect == window;
        if (!isCleared) device.Clear(IGraphicsDevice.WINDOW, window, _black);

        foreach (Camera camera in _cameras) CameraPass.Draw(device, camera, isOnDemand: false);
        CameraPass.DrawOverlays();
    }

    // Those with a target come first, so that the window shows their textures as they are in this very frame.
    private static void ListCamerasByDepth()
    {
        for (int i = 0; i < Camera.All.Count; i++)
        {
            Camera camera = Camera.All[i];
            int place = _cameras.Count;
            while (place > 0 && TurnOf(_cameras[place - 1]).CompareTo(TurnOf(camera)) > 0) place--;
            _cameras.Insert(place, camera);
        }

        static (bool, float) TurnOf(Camera camera) => (camera.TargetTexture is null, camera.Depth);
    }

    [BeforeFirstScene]
    private static void Open()
    {
        Card.Attach(Game.Current!.Setup.Graphics);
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
