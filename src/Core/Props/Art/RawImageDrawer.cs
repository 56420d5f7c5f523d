namespace Framework.Extensions;

/// <summary>
/// A sheet on which code draws thick lines, such as a blackboard or a paper to sign. A line that begins where the last one ended goes on in
/// the same direction, and bends from there, so that a drawing finger leaves a smooth curve.
/// </summary>
/// <remarks>
/// The ends of a line are given in the unit of <see cref="width"/> and <see cref="height"/>. They are drawn as shares of the sheet: its
/// lower left corner is (0, 0), and its upper right one (1, 1).
/// </remarks>
[Saved]
public class RawImageDrawer : Prop
{
    private const float SOFT_EDGE_WIDTH = 1.3f; // times the width of the line
    private const float SOFT_EDGE_OPACITY = 1 / 3f; // of the opacity of the line
    private const int PIECES_OF_BEND = 12; // a bent line is drawn as so many straight pieces

    public RawImage raw = null!; // shows the drawing
    public Material? drawMaterial;

    // The size of the sheet. Subclasses choose the unit.
    protected float width;
    protected float height;
    protected RenderTexture? texture; // the drawing

    private ImmediateDrawing? _drawing; // only while a line is being drawn
    private Color _color; // of what SetGraphicsVertexesForPoints draws
    private LineEnd? _lastEnd; // of the line that was drawn last

    protected override void Start()
    {
        SetRawTexture(texture);
        WhenGone(() => Destroy(texture));
    }

    /// <summary>Draws one line, between two points that count from the lower left corner of the sheet.</summary>
    /// <param name="halfWidth">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="smooth">Whether the line has a wider, fainter edge.</param>
    public virtual void SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float halfWidth, Color color, bool smooth)
    {
        if (localStart == localEnd) return;
        SetRenderer();
        if (_drawing is null) return;

        LineEnd? joined = _lastEnd?.Point == localStart ? _lastEnd : null; // the end from which this line goes on
        var curve = BrushCurve.Between(localStart, localEnd, startDirection: joined?.Direction ?? Vector2.Zero);
        int pieceCount = curve.IsStraight ? 1 : PIECES_OF_BEND;
        Vector2 pieceStart = localStart;
        Vector2? halfAcross = joined?.HalfAcross;
        for (int piece = 1; piece <= pieceCount; piece++)
        {
            Vector2 pieceEnd = curve.PointAt((float)piece / pieceCount);
            halfAcross = DrawPiece(pieceStart, pieceEnd, halfAcross, halfWidth, color, smooth);
            pieceStart = pieceEnd;
        }
        _lastEnd = new LineEnd(localEnd, curve.EndDirection, halfAcross!.Value);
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

    /// <summary>Begins to draw on the sheet. Without a texture, this only logs a warning.</summary>
    protected void SetRenderer()
    {
        if (texture is null) Debug.LogWarning($"{GetType().Name} can not use raw image drawer without a texture!", this);
        else _drawing = ImmediateDrawing.Begin(texture, ImmediateDrawing.UnitProjection, drawMaterial);
    }

    /// <summary>Finds the corners of a straight line. All points are shares of the sheet.</summary>
    /// <param name="halfWidth">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="halfAcross">The way from the middle of the line to one of its sides.</param>
    /// <param name="corners">Two corners at the start, A and B, and two at the end: C beside B, and D beside A.</param>
    protected void SetDirectionAndPoints(Vector2 start, Vector2 end, float halfWidth,
        out Vector2 halfAcross, out (Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        // The sheet is not square. So right angles and widths are only right if both x and y count in heights of the sheet.
        Vector2 heightsPerShare = new(width / height, 1);
        Vector2 along = (end - start) * heightsPerShare;
        halfAcross = Vector2.Normalize(new Vector2(along.Y, -along.X)) * halfWidth / heightsPerShare;
        corners = FindCorners(start, end, halfAcross, halfAcross);
    }

    /// <summary>Draws the area between four corners in the present colour. The corners are shares of the sheet.</summary>
    protected void SetGraphicsVertexesForPoints((Vector2 A, Vector2 B, Vector2 C, Vector2 D) corners)
    {
        _drawing?.AddQuad(corners.A, corners.B, corners.C, corners.D, _color);

        // Both sides fade out over one pixel, since the graphics card draws jagged edges otherwise.
        AddFadingSide(corners.A, corners.D, outwards: corners.A - corners.B);
        AddFadingSide(corners.B, corners.C, outwards: corners.B - corners.A);
    }

    private void AddFadingSide(Vector2 start, Vector2 end, Vector2 outwards)
    {
        var sheetPixels = new Vector2(texture!.Width, texture.Height);
        Vector2 onePixel = Vector2.Normalize(outwards * sheetPixels) / sheetPixels;
        _drawing?.AddQuad(start, end, end + onePixel, start + onePixel, _color, _color with { A = 0 });
    }

    /// <summary>Draws a straight piece of a line.</summary>
    /// <param name="startHalfAcross">
    /// What this method has returned for the piece before, so that no gap is left between the two. Null if there is none.
    /// </param>
    /// <returns>The way from the middle of the line to one of its sides, at the end of the piece, in shares of the sheet.</returns>
    private Vector2 DrawPiece(Vector2 start, Vector2 end, Vector2? startHalfAcross, float halfWidth, Color color, bool smooth)
    {
        SetStartAndEndLocations(ref start, ref end);
        SetDirectionAndPoints(start, end, halfWidth, out Vector2 endHalfAcross, out _);
        Vector2 halfAcross = startHalfAcross ?? endHalfAcross;

        _color = color;
        SetGraphicsVertexesForPoints(FindCorners(start, end, halfAcross, endHalfAcross));
        if (smooth)
        {
            _color = color with { A = color.A * SOFT_EDGE_OPACITY };
            SetGraphicsVertexesForPoints(FindCorners(start, end, halfAcross * SOFT_EDGE_WIDTH, endHalfAcross * SOFT_EDGE_WIDTH));
        }
        return endHalfAcross;
    }

    private static (Vector2 A, Vector2 B, Vector2 C, Vector2 D) FindCorners(
        Vector2 start, Vector2 end, Vector2 startHalfAcross, Vector2 endHalfAcross) =>
        (start + startHalfAcross, start - startHalfAcross, end - endHalfAcross, end + endHalfAcross);

    /// <summary>How a line has ended, for the next one that begins there.</summary>
    /// <param name="Point">In the unit of the sheet's size.</param>
    /// <param name="Direction">A vector of length 1.</param>
    /// <param name="HalfAcross">The way from the middle of the line to one of its sides, in shares of the sheet.</param>
    private readonly record struct LineEnd(Vector2 Point, Vector2 Direction, Vector2 HalfAcross);
}
