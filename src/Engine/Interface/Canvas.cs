namespace Engine;

/// <summary>Where a canvas stands: in the room, before a camera or on the window. The numbers are saved.</summary>
public enum CanvasMode
{
    /// <summary>A thing of the room like any other: one of its units is one world unit, until it is scaled.</summary>
    World,

    /// <summary>Fills the view of a camera and moves with it; what is on it has positions in the room.</summary>
    Camera,

    /// <summary>Fills the window, over all cameras; positions on it are screen pixels.</summary>
    Overlay,
}

/// <summary>
/// Draws the graphics below it, later siblings over earlier ones, and lets fingers hit them. Switched off it does
/// neither, while its objects stay active. A canvas inside another is of the outer one's kind.
/// </summary>
[Requires(typeof(RectTransform))]
[Order(1)] // after the camera that it is fitted to
public sealed class Canvas : Behaviour, IDrawable
{
    private readonly DrawEntry _entry;
    private readonly CanvasFit _fit;

    public Canvas()
    {
        _entry = new DrawEntry(this, this);
        _fit = new CanvasFit(this);
    }

    [field: Saved]
    public CanvasMode Mode { get; set => Change(ref field, value); }

    /// <summary>The camera that it fills, or through which it is touched; unless one is set, the main camera.</summary>
    [field: Saved]
    public Camera? Camera { get => field.OrNone() ?? Camera.Main; set => Change(ref field, value); }

    /// <summary>How far in front of its camera it stands: by default, in the plane of the room.</summary>
    [field: Saved]
    public float PlaneDistance { get; set => Change(ref field, value); } = 10;

    [field: Saved]
    public int SortingLayerId { get; set => Change(ref field, value); }

    [field: Saved]
    public int SortingOrder { get; set => Change(ref field, value); }

    /// <summary>Whether, inside another canvas, it is drawn by its own layer and order instead of in its turn.</summary>
    [field: Saved]
    public bool OverridesSorting { get; set; }

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The outermost canvas around it, or itself.</summary>
    public Canvas Root => Containing(Transform.Parent)?.Root ?? this;

    /// <summary>Screen pixels for one of its units; 1 for a canvas in the world.</summary>
    public float ScaleFactor => Root._fit.ScaleFactor;

    /// <summary>Whether it has a place of its own in the order of drawing, and is seen there.</summary>
    internal bool IsDrawnSeparately => (OverridesSorting || Containing(Transform.Parent) is null) && IsShown;

    /// <summary>Higher lies in front.</summary>
    internal (bool, long, float, int) Depth => (_entry.IsOverlay, _entry.Rank, -Transform.Z, GameObject.HierarchyOrder);

    private bool IsShown => IsRunning && (Containing(Transform.Parent)?.IsShown ?? true);

    /// <summary>The nearest canvas on the transform or above it, switched on or not.</summary>
    public static Canvas? Containing(Transform? transform) => transform?.GetComponentAbove<Canvas>(includeInactive: true);

    void IDrawable.Draw(GeometrySink sink)
    {
        if (!IsDrawnSeparately || (Root.Mode == CanvasMode.Camera && sink.Camera != Root.Camera)) return;
        using var graphics = new PooledList<ShownGraphic>();
        foreach (var (graphic, clip) in ShownGraphic.Collect(this, graphics.List)) graphic.Draw(sink, clip);
    }

    /// <summary>Catches up with the window, its camera and its own settings.</summary>
    internal void UpdateFit()
    {
        if (!WasCreated || IsDying) return;
        _entry.SortingLayerId = SortingLayerId;
        _entry.SortingOrder = SortingOrder;
        _entry.IsOverlay = Root.Mode == CanvasMode.Overlay;
        _fit.Apply(Root == this ? Mode : CanvasMode.World);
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
        _fit.Apply(CanvasMode.World);
    }

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        UpdateFit();
    }
}
