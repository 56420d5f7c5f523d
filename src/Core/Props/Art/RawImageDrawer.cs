namespace Framework.Extensions;

/// <summary>
/// A sheet on which code draws thick lines, such as a blackboard or a paper to sign. A line that begins where the last one ended goes on in
/// the same direction, and bends from there, so that a drawing finger leaves a smooth curve.
/// </summary>
[Saved]
public class RawImageDrawer : Prop
{
    private const float SOFT_EDGE_WIDTH = 1.3f; // times the width of the line
    private const float SOFT_EDGE_OPACITY = 1 / 3f; // of the opacity of the line
    private const int PIECES_OF_BEND = 12;

    public RawImage raw = null!; // shows the drawing
    public Material? drawMaterial;

    // The size of the sheet, in the unit in which the ends of the lines are given.
    protected float width;
    protected float height;
    protected RenderTexture? texture;

    private ImmediateDrawing? _drawing; // only while a line is being drawn
    private Color _color; // of what SetGraphicsVertexesForPoints draws

    // How the last line ended.
    private Vector2? _lastEnd;
    private Vector2 _lastDirection;
    private Vector2 _lastHalfAcross;

    protected override void Start()
    {
        SetRawTexture(texture);
        WhenGone(() => Destroy(texture));
    }

    /// <summary>Draws one line, between two points that count from the lower left corner of the sheet.</summary>
    /// <param name="scale">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="smooth">Whether the line has a wider, fainter edge.</param>
    public virtual void SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float scale, Color drawcol, bool smooth)
    {
        if (localStart == localEnd) return;
        SetRenderer();
        if (_drawing is null) return;

        bool continuesLastLine = localStart == _lastEnd;
        var curve = BrushCurve.Between(localStart, localEnd, continuesLastLine ? _lastDirection : Vector2.Zero);
        int pieces = curve.IsStraight ? 1 : PIECES_OF_BEND;
        Vector2 pieceStart = localStart;
        for (int piece = 1; piece <= pieces; piece++)
        {
            Vector2 pieceEnd = curve.PointAt((float)piece / pieces);
            DrawPiece(pieceStart, pieceEnd, scale, drawcol, smooth, continuesLastPiece: continuesLastLine || piece > 1);
            pieceStart = pieceEnd;
        }
        _lastEnd = localEnd;
        _lastDirection = curve.EndDirection;
        _drawing.Dispose();
        _drawing = null;
    }

    /// <summary>Fills the whole sheet with one colour.</summary>
    public void ResetRendererAndGL(Color backgroundColor) => texture?.Clear(backgroundColor);

    public void SetRawTexture(Texture? shown) => raw.Texture = shown;

    /// <summary>Turns two points on the sheet into shares of its width and height.</summary>
    public void SetStartAndEndLocations(ref Vector2 start, ref Vector2 end)
    {
        var size = new Vector2(width, height);
        start = start / size;
        end = end / size;
    }

    /// <summary>Begins to draw on the sheet. Its lower left corner is (0, 0) then, and its upper right one (1, 1).</summary>
    protected void SetRenderer()
    {
        if (texture is null) Debug.LogWarning($"{GetType().Name} can not use raw image drawer without a texture!", this);
        else _drawing = ImmediateDrawing.Begin(texture, ImmediateDrawing.UnitProjection, drawMaterial);
    }

    /// <summary>Finds the corners of a straight line. It is as thick upwards as sideways, although the sheet is not square.</summary>
    /// <param name="start">In shares of the sheet's width and height, as all other points here.</param>
    /// <param name="scale">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="perpendicular">From the middle of the line to one of its sides.</param>
    /// <param name="corners">Two corners at the start, A and B, and two at the end: C beside B, and D beside A.</param>
    protected void SetDirectionAndPoints(Vector2 start, Vector2 end, float scale,
        out Vector2 perpendicular, out (Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        Vector2 shape = new(width / height, 1);
        Vector2 along = (end - start) * shape;
        perpendicular = Vector2.Normalize(new Vector2(along.Y, -along.X)) * scale / shape;
        corners = (start + perpendicular, start - perpendicular, end - perpendicular, end + perpendicular);
    }

    /// <summary>Draws the area between four corners, in the present colour.</summary>
    protected void SetGraphicsVertexesForPoints((Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        _drawing?.AddQuad(corners.A, corners.B, corners.C, corners.D, _color);

        // Both sides fade out over one pixel, since the graphics card draws jagged edges otherwise.
        AddFadingSide(corners.A, corners.D, corners.A - corners.B);
        AddFadingSide(corners.B, corners.C, corners.B - corners.A);
    }

    private void AddFadingSide(Vector2 start, Vector2 end, Vector2 outwards)
    {
        var sheetPixels = new Vector2(texture!.Width, texture.Height);
        Vector2 onePixel = Vector2.Normalize(outwards * sheetPixels) / sheetPixels;
        _drawing?.AddQuad(start, end, end + onePixel, start + onePixel, _color, _color with { A = 0 });
    }

    /// <summary>Draws a straight piece of a line.</summary>
    /// <param name="continuesLastPiece">
    /// Whether the piece begins where the last one ended. Then it takes over the two corners there, and no gap is left at the bend.
    /// </param>
    private void DrawPiece(Vector2 start, Vector2 end, float scale, Color color, bool smooth, bool continuesLastPiece)
    {
        SetStartAndEndLocations(ref start, ref end);
        SetDirectionAndPoints(start, end, scale, out Vector2 endHalfAcross, out _);
        Vector2 startHalfAcross = continuesLastPiece ? _lastHalfAcross : endHalfAcross;
        _lastHalfAcross = endHalfAcross;

        _color = color;
        AddLine(start, end, startHalfAcross, endHalfAcross);
        if (!smooth) return;
        _color = color with { A = color.A * SOFT_EDGE_OPACITY };
        AddLine(start, end, startHalfAcross * SOFT_EDGE_WIDTH, endHalfAcross * SOFT_EDGE_WIDTH);
    }

    /// <param name="startHalfAcross">From the middle of the line to one of its sides, at the start.</param>
    /// <param name="endHalfAcross">From the middle of the line to one of its sides, at the end.</param>
    private void AddLine(Vector2 start, Vector2 end, Vector2 startHalfAcross, Vector2 endHalfAcross) => SetGraphicsVertexesForPoints(
        (start + startHalfAcross, start - startHalfAcross, end - endHalfAcross, end + endHalfAcross));
}
