namespace Framework.Extensions;

/// <summary>A sheet on which code draws thick lines. A line that begins where the last one ended bends on from it.</summary>
[Saved]
public class RawImageDrawer : Prop
{
    private const float SOFT_EDGE = 1.3f; // of the line's width
    private const float SOFTNESS = 1 / 3f; // of its colour
    private const int PIECES = 12; // of a line that bends

    public RawImage raw = null!;
    public Material? drawMaterial;

    // In the units of the points that it is given.
    protected float width;
    protected float height;
    protected RenderTexture? texture;

    private ImmediateDrawing? _drawing;
    private Color _color;
    // How the last line ended.
    private Vector2 _end = new(float.NaN);
    private Vector2 _heading;
    private Vector2 _across;

    protected override void Start()
    {
        SetRawTexture(texture);
        WhenGone(() => Destroy(texture));
    }

    /// <summary>
    /// Draws one line. The scale is half its width, as a share of the sheet's height; a smooth one has a fainter, wider edge.
    /// </summary>
    public virtual void SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float scale, Color drawcol, bool smooth)
    {
        if (localStart == localEnd) return;
        SetRenderer();
        if (_drawing is null) return;

        bool goesOn = localStart == _end;
        var curve = BrushCurve.Between(localStart, localEnd, goesOn ? _heading : Vector2.Zero);
        int pieces = curve.IsStraight ? 1 : PIECES;
        Vector2 from = localStart;
        for (int piece = 1; piece <= pieces; piece++)
        {
            Vector2 to = curve.At((float)piece / pieces);
            DrawPiece(from, to, scale, drawcol, smooth, goesOn || piece > 1);
            from = to;
        }
        _end = localEnd;
        _heading = curve.Heading;
        _drawing.Dispose();
        _drawing = null;
    }

    public void ResetRendererAndGL(Color backgroundColor) => texture?.Clear(backgroundColor);

    public void SetRawTexture(Texture? shown) => raw.Texture = shown;

    /// <summary>From the units of the points to shares of the sheet.</summary>
    public void SetStartAndEndLocations(ref Vector2 start, ref Vector2 end)
    {
        var size = new Vector2(width, height);
        start = start / size;
        end = end / size;
    }

    /// <summary>Begins to draw on the sheet, on which (0, 0) is the lower left and (1, 1) the upper right.</summary>
    protected void SetRenderer()
    {
        if (texture is null) Debug.LogWarning($"{GetType().Name} can not use raw image drawer without a texture!", this);
        else _drawing = ImmediateDrawing.Begin(texture, ImmediateDrawing.UnitProjection, drawMaterial);
    }

    /// <summary>
    /// Finds the corners of a line on the sheet. It is as wide upwards as sideways, whatever the sheet's shape.
    /// </summary>
    protected void SetDirectionAndPoints(Vector2 start, Vector2 end, float scale,
        out Vector2 perpendicular, out (Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        Vector2 shape = new(width / height, 1);
        Vector2 along = (end - start) * shape;
        perpendicular = Vector2.Normalize(new Vector2(along.Y, -along.X)) * scale / shape;
        corners = (start + perpendicular, start - perpendicular, end - perpendicular, end + perpendicular);
    }

    protected void SetGraphicsVertexesForPoints((Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        _drawing?.AddQuad(corners.A, corners.B, corners.C, corners.D, _color);

        // Both sides fade out over one pixel, since the card draws them jagged otherwise.
        AddRim(corners.A, corners.D, corners.A - corners.B);
        AddRim(corners.B, corners.C, corners.B - corners.A);
    }

    private void AddRim(Vector2 start, Vector2 end, Vector2 outwards)
    {
        var pixels = new Vector2(texture!.Width, texture.Height);
        Vector2 rim = Vector2.Normalize(outwards * pixels) / pixels;
        _drawing?.AddQuad(start, end, end + rim, start + rim, _color, _color with { A = 0 });
    }

    private void DrawPiece(Vector2 start, Vector2 end, float scale, Color color, bool smooth, bool goesOn)
    {
        SetStartAndEndLocations(ref start, ref end);
        SetDirectionAndPoints(start, end, scale, out Vector2 across, out var corners);
        Vector2 before = goesOn ? _across : across; // it begins as wide as the last piece ended, so no gap is left at a bend
        corners.A = start + before;
        corners.B = start - before;
        _color = color;
        SetGraphicsVertexesForPoints(corners);
        _across = across;
        if (!smooth) return;

        _color = color with { A = color.A * SOFTNESS };
        SetGraphicsVertexesForPoints((start + before * SOFT_EDGE, start - before * SOFT_EDGE,
            end - across * SOFT_EDGE, end + across * SOFT_EDGE));
    }
}
