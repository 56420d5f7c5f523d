namespace Engine;

/// <summary>Looks along its z axis and draws what it sees into the window or a texture, each frame while enabled.</summary>
public sealed partial class Camera : Behaviour
{
    public const string MAIN_TAG = "MainCamera";

    private static readonly List<Camera> _enabledCameras = [];

    [Saved] private bool _isOrthographic = true;
    [Saved] private float _orthographicSize = 5;
    [Saved] private float _fieldOfView = 60;
    [Saved] private float _near = 0.3f;
    [Saved] private float _far = 1000;
    [Saved] private float _depth;
    [Saved] private Color _backgroundColor = new(0, 0, 0, 0);
    [Saved] private bool _clearsBackground = true;
    [Saved] private int _cullingMask = ~0;
    [Saved] private Rect _viewport = new(0, 0, 1, 1);
    [Saved] private RenderTexture? _targetTexture;

    /// <summary>How much it sees, or how many pixels it fills, may have changed.</summary>
    internal event Action? LensChanged;

    /// <summary>The first enabled camera tagged <see cref="MAIN_TAG"/>; none between scenes.</summary>
    public static Camera? Main => _enabledCameras.Find(camera => camera.GameObject.Tag == MAIN_TAG);

    /// <summary>The enabled cameras, in the order in which they were switched on.</summary>
    public static IReadOnlyList<Camera> All => _enabledCameras;

    public bool IsOrthographic { get => _isOrthographic; set => ChangeLens(ref _isOrthographic, value); }

    /// <summary>Half the height of what an orthographic camera sees, in world units.</summary>
    public float OrthographicSize { get => _orthographicSize; set => ChangeLens(ref _orthographicSize, value); }

    /// <summary>The degrees from bottom to top that a perspective camera sees.</summary>
    public float FieldOfView { get => _fieldOfView; set => ChangeLens(ref _fieldOfView, value); }

    /// <summary>Whatever is nearer than this is cut off, also in the middle of a sprite.</summary>
    public float Near { get => _near; set => _near = value; }

    public float Far { get => _far; set => _far = value; }

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    public float Depth { get => _depth; set => _depth = value; }

    public Color BackgroundColor { get => _backgroundColor; set => _backgroundColor = value; }

    /// <summary>Off, it draws over what is there.</summary>
    public bool ClearsBackground { get => _clearsBackground; set => _clearsBackground = value; }

    /// <summary>One bit for each layer of objects that it sees.</summary>
    public int CullingMask { get => _cullingMask; set => _cullingMask = value; }

    /// <summary>The part of the window or target that it fills, as fractions from the lower left.</summary>
    public Rect Viewport { get => _viewport; set => ChangeLens(ref _viewport, value); }

    /// <summary>With none it draws into the window.</summary>
    public RenderTexture? TargetTexture { get => _targetTexture.OrNone(); set => ChangeLens(ref _targetTexture, value); }

    /// <summary><see cref="Viewport"/> in whole pixels, at least one each way.</summary>
    public IntRect PixelRect
    {
        get
        {
            Vector2 size = TargetSize;
            var min = Vector2.Round(Vector2.Clamp(_viewport.Min, Vector2.Zero, Vector2.One) * size);
            var max = Vector2.Round(Vector2.Clamp(_viewport.Max, Vector2.Zero, Vector2.One) * size);
            return new IntRect((int)min.X, (int)min.Y, Math.Max(1, (int)(max.X - min.X)), Math.Max(1, (int)(max.Y - min.Y)));
        }
    }

    public int PixelWidth => PixelRect.Width;

    public int PixelHeight => PixelRect.Height;

    /// <summary>Width over height of what it fills.</summary>
    public float Aspect => (float)PixelWidth / PixelHeight;

    private Vector2 TargetSize => TargetTexture is { } target ? new Vector2(target.Width, target.Height) : Screen.Size;

    /// <summary>Draws once, now, enabled or not, and waits for every picture that it needs.</summary>
    public void Render() => Graphics.RenderNow(this);

    protected override void WhenEnabled() => _enabledCameras.Add(this);

    protected override void WhenDisabled() => _enabledCameras.Remove(this);

    private void ChangeLens<T>(ref T setting, T value)
    {
        setting = value;
        LensChanged?.Invoke();
    }

    [WhenGameEnds]
    private static void Reset() => _enabledCameras.Clear();
}
