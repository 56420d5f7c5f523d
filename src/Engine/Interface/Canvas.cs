namespace Engine;

/// <summary>Where a canvas is shown. The numbers are saved, so the order can't change.</summary>
public enum CanvasMode
{
    /// <summary>The canvas stands in the room like any other object, with its own position and scale.</summary>
    World,

    /// <summary>The canvas fills the view of a camera, and moves with it. Its objects have positions in the room.</summary>
    Camera,

    /// <summary>The canvas fills the window, in front of all that cameras show. The positions of its objects are screen pixels.</summary>
    Overlay,
}

/// <summary>
/// Draws all <see cref="Graphic"/>s below its object, and lets fingers hit them. Later siblings lie in front of earlier ones. While the
/// canvas is switched off, its objects stay active, but are neither seen nor hit.
/// </summary>
/// <remarks>
/// Canvases can lie inside each other. The outermost one, the root, then decides about mode and camera. An inner one can be switched off by
/// itself, and can have its own place in the order of drawing.
/// </remarks>
[Requires(typeof(RectTransform))]
[Order(1)] // after the camera whose view the canvas fills
public sealed class Canvas : Behaviour, IDrawable
{
    private readonly DrawEntry _entry; // the canvas's place in the order of drawing
    private readonly CanvasFit _fit;

    public Canvas()
    {
        _entry = new DrawEntry(owner: this, drawable: this);
        _fit = new CanvasFit(this);
    }

    [field: Saved]
    public CanvasMode Mode { get; set => Change(ref field, value); }

    /// <summary>
    /// The camera whose view the canvas fills, or through which fingers reach a canvas in the room. If none is set, it is the main camera.
    /// </summary>
    [field: Saved]
    public Camera? Camera { get => field.OrNone() ?? Camera.Main; set => Change(ref field, value); }

    /// <summary>How far from its camera the canvas stands. By default this is the distance between the camera and the room.</summary>
    [field: Saved]
    public float PlaneDistance { get; set => Change(ref field, value); } = 10;

    [field: Saved]
    public int SortingLayerId { get; set => Change(ref field, value); }

    [field: Saved]
    public int SortingOrder { get; set => Change(ref field, value); }

    /// <summary>
    /// For a canvas inside another one: whether its own sorting layer and order count, and not its position among the other canvas's
    /// objects.
    /// </summary>
    [field: Saved]
    public bool OverridesSorting { get; set; } // is read at each drawing, so nothing has to be updated when it changes

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The outermost canvas around this one, or this one itself.</summary>
    public Canvas Root => Containing(Transform.Parent)?.Root ?? this;

    /// <summary>How many screen pixels a unit of the canvas covers. It is always 1 for a canvas in the room.</summary>
    public float ScaleFactor => Root._fit.ScaleFactor;

    /// <summary>
    /// Whether the canvas is shown, and has its own place in the order of drawing. If not, the canvas around it draws its graphics.
    /// </summary>
    internal bool IsDrawnSeparately => (OverridesSorting || Containing(Transform.Parent) is null) && IsShown;

    /// <summary>Of two canvases, the one with the greater value lies in front. The first part that differs decides.</summary>
    internal (bool IsOverlay, long SortingRank, float Nearness, int HierarchyOrder) FrontRank =>
        (_entry.IsOverlay, _entry.Rank, -Transform.Z, GameObject.HierarchyOrder);

    /// <summary>Whether the canvas and all those around it are switched on.</summary>
    private bool IsShown => IsRunning && (Containing(Transform.Parent)?.IsShown ?? true);

    /// <summary>Returns the nearest canvas, on this object itself or above. It may be switched off.</summary>
    public static Canvas? Containing(Transform? transform) => transform?.GetComponentAbove<Canvas>(includeInactive: true);

    void IDrawable.Draw(GeometrySink sink)
    {
        bool belongsToOtherCamera = Root.Mode == CanvasMode.Camera && sink.Camera != Root.Camera;
        if (!IsDrawnSeparately || belongsToOtherCamera) return;
        using var graphics = new PooledList<ShownGraphic>();
        foreach (var (graphic, clip) in ShownGraphic.Collect(this, graphics.List)) graphic.Draw(sink, clip);
    }

    /// <summary>
    /// Adjusts the canvas to the window, the camera and its own settings. <see cref="UserInterface"/> calls this in each frame, as the
    /// window may have changed. Changes of the camera and of the canvas's own settings lead here as well.
    /// </summary>
    internal void UpdateFit()
    {
        if (!WasCreated || IsDying) return;
        _entry.SortingLayerId = SortingLayerId;
        _entry.SortingOrder = SortingOrder;
        _entry.IsOverlay = Root.Mode == CanvasMode.Overlay;
        _fit.Apply(Root == this ? Mode : CanvasMode.World); // an inner canvas moves with the one around it, and isn't fitted itself
    }

    protected override void WhenCreated()
    {
        UserInterface.Canvases.Add(this);
        UpdateFit();
    }

    protected override void WhenEnabled()
    {
        UpdateFit();
        _entry.Join();
    }

    protected override void WhenDisabled() => _entry.Leave();

    protected override void WhenDestroyed()
    {
        UserInterface.Canvases.Remove(this);
        _fit.Apply(CanvasMode.World); // stops following the camera
    }

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        UpdateFit();
    }
}
