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
    // A smooth line is drawn twice: once as it is, and once wider and fainter.
    private const float WIDER_LINE_SCALE = 1.3f; // times the width of the line
    private const float WIDER_LINE_OPACITY = 1 / 3f; // times the opacity of the line

    private const int PIECES_OF_BEND = 12; // a bent line is drawn as so many straight pieces

    public RawImage raw = null!; // shows the drawing
    public Material? drawMaterial;

    // Subclasses set these three in their Start, before they call base.Start.
    protected float width; // of the sheet, in a unit that the subclass chooses
    protected float height; // of the sheet, in the same unit
    protected RenderTexture? texture; // the drawing

    private ImmediateDrawing? _drawing; // open only during SetupGraphicsAndDrawLine
    private LineEnd? _lastEnd; // of the line that was drawn last

    protected override void Start()
    {
        SetRawTexture(texture);
        WhenGone(() => Destroy(texture));
    }

    /// <summary>Draws one line.</summary>
    /// <param name="localStart">From the lower left corner of the sheet, in the unit of <see cref="width"/>.</param>
    /// <param name="localEnd">From the lower left corner of the sheet, in the unit of <see cref="width"/>.</param>
    /// <param name="halfWidth">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="smooth">Whether the line has a soft edge.</param>
    public virtual void SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float halfWidth, Color color, bool smooth)
    {
        if (localStart == localEnd) return;
        SetRenderer();
        if (_drawing is null) return;
        DrawCurve(localStart, localEnd, halfWidth, color, smooth);
        _drawing.Dispose();
        _drawing = null;
    }

    /// <summary>Fills the whole sheet with one colour.</summary>
    public void ResetRendererAndGL(Color backgroundColor) => texture?.Clear(backgroundColor);

    public void SetRawTexture(Texture? shown) => raw.Texture = shown;

    /// <summary>Turns two points on the sheet from the unit of <see cref="width"/> into shares of its width and height.</summary>
    public void SetStartAndEndLocations(ref Vector2 start, ref Vector2 end)
    {
        var size = new Vector2(width, height);
        start /= size;
        end /= size;
    }

    /// <summary>Begins to draw on the sheet. Without a texture, this only logs a warning.</summary>
    protected void SetRenderer()
    {
        if (texture is null) Debug.LogWarning($"{GetType().Name} can not use raw image drawer without a texture!", this);
        else _drawing = ImmediateDrawing.Begin(texture, ImmediateDrawing.UnitProjection, drawMaterial);
    }

    /// <summary>Finds out where the sides of a straight line are. Despite its name, this sets nothing.</summary>
    /// <param name="start">In shares of the sheet.</param>
    /// <param name="end">In shares of the sheet.</param>
    /// <param name="halfWidth">Half the width of the line, as a share of the sheet's height.</param>
    /// <param name="halfAcross">The way from the middle of the line to its right side, in shares of the sheet.</param>
    /// <param name="corners">The corners of a line with square ends.</param>
    protected void SetDirectionAndPoints(Vector2 start, Vector2 end, float halfWidth, out Vector2 halfAcross, out Corners corners)
    {
        // The ends of the line are square only if x and y have the same unit. Here, this is the sheet's height, as for halfWidth. On a
        // sheet that is twice as wide as high, the whole width is 2 heights.
        Vector2 heightsPerShare = new(width / height, 1);
        Vector2 along = (end - start) * heightsPerShare;
        Vector2 toTheRight = Vector2.Normalize(new Vector2(along.Y, -along.X));
        halfAcross = toTheRight * halfWidth / heightsPerShare;
        corners = Corners.Of(start, end, halfAcross, halfAcross);
    }

    /// <summary>Draws the quad between four corners, with soft sides. <see cref="SetRenderer"/> must have been called.</summary>
    protected void SetGraphicsVertexesForPoints(Corners corners, Color color)
    {
        (Vector2 startRight, Vector2 startLeft, Vector2 endLeft, Vector2 endRight) = corners;
        _drawing?.AddQuad(startRight, startLeft, endLeft, endRight, color);

        // Both sides fade out over one pixel, since the graphics card draws jagged edges otherwise.
        AddFadingSide(startRight, endRight, outwards: startRight - startLeft, color);
        AddFadingSide(startLeft, endLeft, outwards: startLeft - startRight, color);
    }

    private void AddFadingSide(Vector2 start, Vector2 end, Vector2 outwards, Color color)
    {
        var sheetPixels = new Vector2(texture!.Width, texture.Height);
        Vector2 onePixel = Vector2.Normalize(outwards * sheetPixels) / sheetPixels;
        _drawing?.AddQuad(start, end, end + onePixel, start + onePixel, color, color with { A = 0 });
    }

    /// <summary>
    /// Draws a line that goes on from the last one if it begins there. The parameters are those of <see cref="SetupGraphicsAndDrawLine"/>.
    /// </summary>
    private void DrawCurve(Vector2 localStart, Vector2 localEnd, float halfWidth, Color color, bool smooth)
    {
        LineEnd? joined = _lastEnd?.Point == localStart ? _lastEnd : null; // the end from which this line goes on
        var curve = BrushCurve.Between(localStart, localEnd, startDirection: joined?.Direction ?? Vector2.Zero);
        int pieceCount = curve.IsStraight ? 1 : PIECES_OF_BEND;
        Vector2 pieceStart = localStart;
        Vector2? halfAcross = joined?.HalfAcross;
        for (int piece = 1; piece <= pieceCount; piece++)
        {
            Vector2 pieceEnd = curve.PointAt((float)piece / pieceCount);
            halfAcross = DrawPiece(pieceStart, pieceEnd, joinedHalfAcross: halfAcross, halfWidth, color, smooth);
            pieceStart = pieceEnd;
        }
        _lastEnd = new LineEnd(localEnd, curve.EndDirection, halfAcross!.Value);
    }

    /// <summary>Draws a straight piece of a line.</summary>
    /// <param name="localStart">In the unit of <see cref="width"/>.</param>
    /// <param name="localEnd">In the unit of <see cref="width"/>.</param>
    /// <param name="joinedHalfAcross">
    /// What this method has returned for the piece before, so that no gap is left between the two. Null if there is none.
    /// </param>
    /// <returns>The way from the middle of the line to its right side, at the end of the piece, in shares of the sheet.</returns>
    private Vector2 DrawPiece(
        Vector2 localStart, Vector2 localEnd, Vector2? joinedHalfAcross, float halfWidth, Color color, bool smooth)
    {
        Vector2 start = localStart;
        Vector2 end = localEnd;
        SetStartAndEndLocations(ref start, ref end); // into shares of the sheet
        SetDirectionAndPoints(start, end, halfWidth, out Vector2 endHalfAcross, out _);
        Vector2 startHalfAcross = joinedHalfAcross ?? endHalfAcross;
        SetGraphicsVertexesForPoints(Corners.Of(start, end, startHalfAcross, endHalfAcross), color);
        if (smooth)
        {
            var wider = Corners.Of(start, end, startHalfAcross * WIDER_LINE_SCALE, endHalfAcross * WIDER_LINE_SCALE);
            SetGraphicsVertexesForPoints(wider, color with { A = color.A * WIDER_LINE_OPACITY });
        }
        return endHalfAcross;
    }

    /// <summary>The corners of a straight piece of a line, in shares of the sheet. Left and right are as seen from its start.</summary>
    protected readonly record struct Corners(Vector2 StartRight, Vector2 StartLeft, Vector2 EndLeft, Vector2 EndRight)
    {
        /// <param name="startHalfAcross">The way from the middle of the line to its right side, at the start of the piece.</param>
        /// <param name="endHalfAcross">The way from the middle of the line to its right side, at the end of the piece.</param>
        internal static Corners Of(Vector2 start, Vector2 end, Vector2 startHalfAcross, Vector2 endHalfAcross) =>
            new(start + startHalfAcross, start - startHalfAcross, end - endHalfAcross, end + endHalfAcross);
    }

    /// <summary>How a line has ended, for the next one that begins there.</summary>
    /// <param name="Point">In the unit of the sheet's size.</param>
    /// <param name="Direction">A vector of length 1.</param>
    /// <param name="HalfAcross">The way from the middle of the line to its right side, in shares of the sheet.</param>
    private readonly record struct LineEnd(Vector2 Point, Vector2 Direction, Vector2 HalfAcross);
}
