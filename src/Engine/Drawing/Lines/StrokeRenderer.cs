using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What lines and trails share: a band through points whose width and colour change from its start to its end.</summary>
public abstract class StrokeRenderer : Renderer
{
    private static readonly List<Vector3> _worldPoints = [];

    [Saved] private AnimationCurve? _widthCurve;
    [Saved] private float _widthMultiplier = 1;
    [Saved] private Color _startColor = Color.White;
    [Saved] private Color _endColor = Color.White;
    [Saved] private int _cornerVertices;
    [Saved] private int _capVertices;
    [Saved] private LineAlignment _alignment;
    [Saved] private LineTextureMode _textureMode;

    /// <summary>The width from the start (0) to the end (1), before the multiplier. Set to none, it is 1 all along.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public AnimationCurve WidthCurve { get => _widthCurve ??= AnimationCurve.Constant(1); set => _widthCurve = value; }

    public float WidthMultiplier { get => _widthMultiplier; set => _widthMultiplier = value; }

    /// <summary>In world units. Setting it makes the width run straight from the start to the end.</summary>
    public float StartWidth { get => WidthAt(0); set => SetWidths(value, EndWidth); }

    /// <inheritdoc cref="StartWidth"/>
    public float EndWidth { get => WidthAt(1); set => SetWidths(StartWidth, value); }

    public Color StartColor { get => _startColor; set => _startColor = value; }

    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <summary>With 0 the corners are pointed; more make them rounder.</summary>
    public int CornerVertices { get => _cornerVertices; set => _cornerVertices = value; }

    /// <summary>With 0 the ends are cut straight; more make them rounder.</summary>
    public int CapVertices { get => _capVertices; set => _capVertices = value; }

    public LineAlignment Alignment { get => _alignment; set => _alignment = value; }

    public LineTextureMode TextureMode { get => _textureMode; set => _textureMode = value; }

    public override Bounds Bounds
    {
        get
        {
            ReadOnlySpan<Vector3> points = Points();
            if (points.IsEmpty) return new Bounds(Transform.Position, Vector3.Zero);

            float widest = 0;
            for (int step = 0; step <= 8; step++) widest = MathF.Max(widest, WidthAt(step / 8f));
            var box = Bounds.Around(points);
            return new Bounds(box.Center, box.Size + new Vector3(widest));
        }
    }

    internal virtual bool IsClosed => false;

    internal float WidthAt(float share) => WidthCurve.Evaluate(share) * _widthMultiplier;

    /// <summary>Adds its points in world space, from the start to the end.</summary>
    internal abstract void AddPointsTo(List<Vector3> points);

    protected override void Draw(GeometrySink sink)
    {
        var turn = _alignment == LineAlignment.View && sink.Camera is { } camera ? camera.Transform.Rotation : Transform.Rotation;
        sink.Use(MaterialTexture, MaterialBlend);
        new Ribbon(sink, this, MaterialTint, facing: Vector3.Transform(Vector3.UnitZ, turn)).Draw(Points());
    }

    // A point that repeats the one before has no direction, so it is left out.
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

        return points[..(IsClosed && count > 1 && Coincide(points[0], points[count - 1]) ? count - 1 : count)];

        static bool Coincide(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;
    }

    private void SetWidths(float start, float end)
    {
        if (_widthMultiplier == 0) _widthMultiplier = 1;
        _widthCurve = AnimationCurve.Linear(0, start / _widthMultiplier, 1, end / _widthMultiplier);
    }
}

/// <summary>Which way the flat side of a band looks. The numbers are saved.</summary>
public enum LineAlignment
{
    /// <summary>It faces the camera.</summary>
    View = 0,

    /// <summary>It faces along its transform's z axis.</summary>
    TransformZ = 1,
}

/// <summary>How a texture is laid along a band. The numbers are saved.</summary>
public enum LineTextureMode
{
    /// <summary>The texture runs once from the start to the end.</summary>
    Stretch = 0,

    /// <summary>The texture runs once a world unit; it has to repeat.</summary>
    Tile = 1,
}
