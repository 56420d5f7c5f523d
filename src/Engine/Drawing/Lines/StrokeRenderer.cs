using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A band through a list of points, whose width and colour can change from its start to its end. Lines and trails are such bands.
/// </summary>
public abstract class StrokeRenderer : Renderer
{
    private static readonly List<Vector3> _worldPoints = []; // the result of the last Points()

    [Saved] private AnimationCurve? _widthCurve;
    [Saved] private float _widthMultiplier = 1;
    [Saved] private Color _startColor = Color.White;
    [Saved] private Color _endColor = Color.White;
    [Saved] private int _cornerVertices;
    [Saved] private int _capVertices;
    [Saved] private LineAlignment _alignment;
    [Saved] private LineTextureMode _textureMode;

    /// <summary>
    /// The width from the start (0) to the end (1), which <see cref="WidthMultiplier"/> multiplies. Null sets a width of 1 all along.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public AnimationCurve WidthCurve { get => _widthCurve ??= AnimationCurve.Constant(1); set => _widthCurve = value; }

    public float WidthMultiplier { get => _widthMultiplier; set => _widthMultiplier = value; }

    /// <summary>
    /// The width at this end, in units of the world. Setting it replaces <see cref="WidthCurve"/> by an even change from the start to
    /// the end.
    /// </summary>
    public float StartWidth { get => WidthAt(0); set => SetWidths(value, EndWidth); }

    /// <inheritdoc cref="StartWidth"/>
    public float EndWidth { get => WidthAt(1); set => SetWidths(StartWidth, value); }

    public Color StartColor { get => _startColor; set => _startColor = value; }

    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <summary>How round corners are. With 0 they are pointed.</summary>
    public int CornerVertices { get => _cornerVertices; set => _cornerVertices = value; }

    /// <summary>How round the two ends are. With 0 they are cut straight.</summary>
    public int CapVertices { get => _capVertices; set => _capVertices = value; }

    public LineAlignment Alignment { get => _alignment; set => _alignment = value; }

    public LineTextureMode TextureMode { get => _textureMode; set => _textureMode = value; }

    public override Bounds Bounds
    {
        get
        {
            ReadOnlySpan<Vector3> points = Points();
            if (points.IsEmpty) return new Bounds(Transform.Position, Vector3.Zero);

            const int SAMPLES = 8;
            float widest = 0;
            for (int sample = 0; sample <= SAMPLES; sample++) widest = MathF.Max(widest, WidthAt((float)sample / SAMPLES));
            var box = Bounds.Around(points);
            return new Bounds(box.Center, box.Size + new Vector3(widest));
        }
    }

    /// <summary>Whether the last point is joined to the first.</summary>
    internal virtual bool IsClosed => false;

    /// <summary>Returns the width, in units of the world, at a share of the way from the start (0) to the end (1).</summary>
    internal float WidthAt(float share) => WidthCurve.Evaluate(share) * _widthMultiplier;

    /// <summary>Adds the points of the band to a list, from its start to its end, as positions in the world.</summary>
    internal abstract void AddPointsTo(List<Vector3> points);

    protected override void Draw(GeometrySink sink)
    {
        bool facesCamera = _alignment == LineAlignment.View && sink.Camera is not null;
        Quaternion rotation = facesCamera ? sink.Camera!.Transform.Rotation : Transform.Rotation;
        sink.Use(MaterialTexture, MaterialBlend);
        new Ribbon(sink, this, MaterialTint, facing: Vector3.Transform(Vector3.UnitZ, rotation)).Draw(Points());
    }

    /// <summary>
    /// Returns the points as positions in the world; valid until the next call for any band. Points that repeat the one before are left
    /// out, as there is no direction between the two.
    /// </summary>
    private ReadOnlySpan<Vector3> Points()
    {
        _worldPoints.Clear();
        AddPointsTo(_worldPoints);
        Span<Vector3> points = CollectionsMarshal.AsSpan(_worldPoints);
        int count = 0;
        foreach (Vector3 point in points)
        {
            if (count == 0 || !Coincide(point, points[count - 1])) points[count++] = point;
        }

        bool endRepeatsStart = IsClosed && count > 1 && Coincide(points[0], points[count - 1]);
        if (endRepeatsStart) count--;
        return points[..count];

        static bool Coincide(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f; // a distance of 0.00001 units
    }

    private void SetWidths(float start, float end)
    {
        if (_widthMultiplier == 0) _widthMultiplier = 1; // with 0, no curve could give the band a width
        _widthCurve = AnimationCurve.Linear(0, start / _widthMultiplier, 1, end / _widthMultiplier);
    }
}

/// <summary>In which direction the flat side of a band faces. The numbers are saved.</summary>
public enum LineAlignment
{
    /// <summary>It faces the camera.</summary>
    View = 0,

    /// <summary>It faces along the z axis of its object.</summary>
    TransformZ = 1,
}

/// <summary>How a texture is laid along a band. The numbers are saved.</summary>
public enum LineTextureMode
{
    /// <summary>The texture runs once from the start to the end.</summary>
    Stretch = 0,

    /// <summary>The texture repeats in each unit of the world. It needs <see cref="TextureWrap.Repeat"/>.</summary>
    Tile = 1,
}
