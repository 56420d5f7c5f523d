namespace Engine;

/// <summary>Draws what it sees along its z axis into the window or a texture, in each frame while it is enabled.</summary>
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

    /// <summary>The camera may see more or less than before, or fill another number of pixels.</summary>
    internal event Action? LensChanged;

    /// <summary>The first enabled camera with the tag <see cref="MAIN_TAG"/>. Null between scenes.</summary>
    public static Camera? Main => _enabledCameras.Find(camera => camera.GameObject.Tag == MAIN_TAG);

    /// <summary>The enabled cameras, in the order in which they were switched on.</summary>
    public static IReadOnlyList<Camera> All => _enabledCameras;

    public bool IsOrthographic { get => _isOrthographic; set => ChangeLens(ref _isOrthographic, value); }

    /// <summary>Half the height of what an orthographic camera sees, in world units.</summary>
    public float OrthographicSize { get => _orthographicSize; set => ChangeLens(ref _orthographicSize, value); }

    /// <summary>The degrees from bottom to top that a perspective camera sees.</summary>
    public float FieldOfView { get => _fieldOfView; set => ChangeLens(ref _fieldOfView, value); }

    /// <summary>The distance from which on the camera sees. What is nearer is cut off, even in the middle of a sprite.</summary>
    public float Near { get => _near; set => _near = value; }

    /// <summary>The distance up to which the camera sees.</summary>
    public float Far { get => _far; set => _far = value; }

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    public float Depth { get => _depth; set => _depth = value; }

    public Color BackgroundColor { get => _backgroundColor; set => _backgroundColor = value; }

    /// <summary>Whether the camera first fills its part of the window or texture with <see cref="BackgroundColor"/>.</summary>
    public bool ClearsBackground { get => _clearsBackground; set => _clearsBackground = value; }

    /// <summary>The layers of objects that the camera sees, one bit for each.</summary>
    public int CullingMask { get => _cullingMask; set => _cullingMask = value; }

    /// <summary>The part of the window or texture that the camera fills, as fractions from the lower left.</summary>
    public Rect Viewport { get => _viewport; set => ChangeLens(ref _viewport, value); }

    /// <summary>The texture that the camera draws into. With none, it draws into the window.</summary>
    public RenderTexture? TargetTexture { get => _targetTexture.OrNone(); set => ChangeLens(ref _targetTexture, value); }

    /// <summary>The <see cref="Viewport"/> in pixels of the window or texture, at least one pixel wide and high.</summary>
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

    /// <summary>The width of the camera's picture divided by its height.</summary>
    public float Aspect => (float)PixelWidth / PixelHeight;

    private Vector2 TargetSize => TargetTexture is { } target ? new Vector2(target.Width, target.Height) : Screen.Size;

    /// <summary>Draws at once, even while the camera is disabled, and waits for every picture that it shows.</summary>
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
