namespace Engine;

/// <summary>
/// Turns the points of a <see cref="StrokeRenderer"/> into quads, once for each time that it is drawn. It lays ribs across the band, one
/// after another, and fills the space between each two. Both edges fade out over one pixel, as the graphics card would draw them jagged.
/// </summary>
/// <remarks>This is a struct, so that drawing allocates no memory. It changes while it draws, and is used only once.</remarks>
/// <param name="facing">The direction in which the flat side of the band faces.</param>
internal struct Ribbon(GeometrySink sink, StrokeRenderer stroke, Color tint, Vector3 facing)
{
    private const float MAX_MITRE = 2; // half widths from the centre to the tip of a pointed corner; sharper ones are cut off
    private const int MAX_ROUNDNESS = 32; // ribs in a corner or an end
    private const float BACKWARDS = -0.99f; // the cosine of a turn by nearly 180 degrees, after which the band leads back over itself

    private Rib? _previous;
    private float _length; // of the whole band

    // The point at which ribs are laid now, and how they look there.
    private Vector3 _center;
    private float _halfWidth;
    private float _u; // the texture coordinate along the band
    private ByteColor _color;

    public void Draw(ReadOnlySpan<Vector3> points)
    {
        if (points.Length < 2) return;
        bool isClosed = stroke.IsClosed && points.Length > 2;
        int pieces = isClosed ? points.Length : points.Length - 1; // a closed band has one more, from the last point to the first
        for (int i = 0; i < pieces; i++) _length += PieceFrom(i, points).Length();

        // At the first point of a closed band, only the last rib of the corner is laid. The others follow when the band comes back there.
        MoveTo(points[0], travelled: 0);
        if (isClosed) AddCorner(PieceFrom(pieces - 1, points), PieceFrom(0, points), onlyLastRib: true);
        else AddEnd(PieceFrom(0, points), isStart: true);

        float travelled = 0;
        for (int i = 1; i <= pieces; i++)
        {
            Vector3 arriving = PieceFrom(i - 1, points);
            travelled += arriving.Length();
            MoveTo(points[i % points.Length], travelled);
            if (i == pieces && !isClosed) AddEnd(arriving, isStart: false);
            else AddCorner(arriving, PieceFrom(i, points), onlyLastRib: false);
        }
    }

    /// <summary>Returns the way from a point of the band to the next one. After the last point comes the first again.</summary>
    private static Vector3 PieceFrom(int index, ReadOnlySpan<Vector3> points) =>
        points[(index + 1) % points.Length] - points[index % points.Length];

    /// <summary>Sets where the next ribs are laid, and how they look there.</summary>
    /// <param name="travelled">How far the point is from the start of the band, along the band.</param>
    private void MoveTo(Vector3 point, float travelled)
    {
        float share = travelled / _length;
        _center = point;
        _halfWidth = MathF.Max(0, stroke.WidthAt(share)) / 2;
        _u = stroke.TextureMode == LineTextureMode.Tile ? travelled : share;

        // A band that is thinner than a pixel is drawn one pixel wide, but fainter.
        Color color = Color.Lerp(stroke.StartColor, stroke.EndColor, share) * tint;
        float widthInPixels = 2 * _halfWidth * sink.PixelsPerUnit;
        _color = (ByteColor)(color with { A = color.A * MathF.Min(1, widthInPixels) });
    }

    /// <summary>Lays the ribs of a straight or rounded end. Those of a round one get shorter towards the tip.</summary>
    private void AddEnd(Vector3 direction, bool isStart)
    {
        Vector3 left = LeftOf(direction);
        Vector3 outwards = Vector3.Normalize(direction) * (isStart ? -1 : 1);
        int steps = (Math.Clamp(stroke.CapVertices, 0, MAX_ROUNDNESS) + 1) / 2;
        for (int step = 0; step <= steps; step++)
        {
            int stepsTowardsTip = isStart ? steps - step : step; // the start is drawn from its tip, the end towards it
            float angle = steps == 0 ? 0 : stepsTowardsTip * MathF.PI / 2 / steps; // 0 straight across the band, a quarter turn at the tip
            var (sin, cos) = MathF.SinCos(angle);
            AddRib(outwards * sin + left * cos, outwards * sin - left * cos);
        }
    }

    /// <summary>Lays one rib across a pointed corner, or several that fan out around a rounded or very sharp one.</summary>
    /// <param name="arriving">The piece of the band before the corner.</param>
    /// <param name="leaving">The piece after it.</param>
    /// <param name="onlyLastRib">Whether to leave out all ribs but the last. A pointed corner has only one.</param>
    private void AddCorner(Vector3 arriving, Vector3 leaving, bool onlyLastRib)
    {
        var corner = new Corner(arriving, leaving, LeftOf(arriving), LeftOf(leaving));
        int roundness = Math.Clamp(stroke.CornerVertices, 0, MAX_ROUNDNESS);
        if (roundness == 0 && corner.CanBePointed) AddRib(corner.LeftMeeting, -corner.LeftMeeting);
        else AddFan(corner, steps: roundness + 1, onlyLastRib);
    }

    /// <summary>
    /// Lays the ribs of a rounded or cut-off corner. Their outer ends go round the corner's centre. Their inner ends all lie where the
    /// inner edges of both pieces meet. If these don't meet, each inner end lies opposite the outer one.
    /// </summary>
    /// <param name="steps">How many equal turns there are from the first rib to the last.</param>
    private void AddFan(in Corner corner, int steps, bool onlyLastRib)
    {
        bool innerEdgesMeet = corner.InnerEdgesMeet(_halfWidth);
        for (int step = onlyLastRib ? steps : 0; step <= steps; step++)
        {
            Vector3 outer = corner.OuterEnd(step, steps);
            Vector3 inner = innerEdgesMeet ? corner.InnerMeeting : -outer;
            if (corner.TurnsLeft) AddRib(inner, outer);
            else AddRib(outer, inner);
        }
    }

    /// <summary>Returns the direction to the left edge of a piece of the band, with a length of 1.</summary>
    private readonly Vector3 LeftOf(Vector3 direction)
    {
        var left = Vector3.Cross(facing, direction);
        bool hasLeft = left.LengthSquared() > 1e-12f; // not if the band runs straight towards the eye
        return hasLeft ? Vector3.Normalize(left) : Vector3.UnitY;
    }

    /// <summary>
    /// Lays a rib, and fills the space between it and the one before. The band fades out over one pixel, half of which lies outside its
    /// edge. At a pointed corner the rib is longer, and its faded ends with it. So the faded rim is one pixel wide there as well.
    /// </summary>
    /// <param name="left">The left end, in half widths from the centre.</param>
    /// <param name="right">The right end, likewise.</param>
    private void AddRib(Vector3 left, Vector3 right)
    {
        float pixel = 1 / sink.PixelsPerUnit;
        float solid = MathF.Max(0, _halfWidth - pixel / 2); // up to here the band has its full colour
        float rim = solid + pixel; // and here it has faded out
        ByteColor clear = _color with { A = 0 };
        var rib = new Rib(
            new Vertex(_center + left * rim, new Vector2(_u, 1), clear),
            new Vertex(_center + left * solid, new Vector2(_u, 1), _color),
            new Vertex(_center + right * solid, new Vector2(_u, 0), _color),
            new Vertex(_center + right * rim, new Vector2(_u, 0), clear));
        if (_previous is { } previous)
        {
            sink.AddQuad(previous.LeftRim, previous.Left, rib.Left, rib.LeftRim);
            sink.AddQuad(previous.Left, previous.Right, rib.Right, rib.Left);
            sink.AddQuad(previous.Right, previous.RightRim, rib.RightRim, rib.Right);
        }

        _previous = rib;
    }

    private readonly record struct Rib(Vertex LeftRim, Vertex Left, Vertex Right, Vertex RightRim);

    /// <summary>A corner of the band. All its points are given in half widths from its centre.</summary>
    /// <remarks>
    /// This band comes from the left and turns right, so its left edge is the outer one:
    /// <code>
    /// left edge    ─────────────────────┐ LeftMeeting
    /// centre line  · · · · · · · · ·    │
    /// right edge   ────────────┐   ·    │
    ///             InnerMeeting │   ·    │
    /// </code>
    /// </remarks>
    private readonly struct Corner
    {
        private readonly Vector3 _arriving;
        private readonly Vector3 _leaving;
        private readonly Vector3 _leftBefore;
        private readonly float _cosine; // of the turn

        /// <param name="arriving">The piece of the band before the corner.</param>
        /// <param name="leaving">The piece after it.</param>
        /// <param name="leftBefore">The direction to the left edge of the piece before, with a length of 1.</param>
        /// <param name="leftAfter">The direction to the left edge of the piece after, with a length of 1.</param>
        public Corner(Vector3 arriving, Vector3 leaving, Vector3 leftBefore, Vector3 leftAfter)
        {
            const float LEAST_DIVISOR = 0.001f; // for a turn by 180 degrees, whose edges never meet

            _arriving = arriving;
            _leaving = leaving;
            _leftBefore = leftBefore;
            _cosine = Vector3.Dot(leftBefore, leftAfter);
            LeftMeeting = (leftBefore + leftAfter) / MathF.Max(1 + _cosine, LEAST_DIVISOR);
        }

        /// <summary>Where the left edges of both pieces meet. The right edges meet on the opposite side of the centre.</summary>
        public Vector3 LeftMeeting { get; }

        public bool TurnsLeft => Vector3.Dot(_leftBefore, _leaving) > 0;

        public Vector3 InnerMeeting => TurnsLeft ? LeftMeeting : -LeftMeeting;

        public bool CanBePointed => !LeadsBack && LeftMeeting.Length() <= MAX_MITRE;

        private bool LeadsBack => _cosine < BACKWARDS;

        /// <summary>
        /// Whether the inner edges of both pieces meet. They don't if one piece is too short, or if the band leads back over itself.
        /// </summary>
        /// <param name="halfWidth">Half the width of the band, in units of the world.</param>
        public bool InnerEdgesMeet(float halfWidth)
        {
            // How much of each piece its inner edge loses at the corner, in units of the world.
            float shortening = MathF.Sqrt(MathF.Max(0, LeftMeeting.LengthSquared() - 1)) * halfWidth;
            return !LeadsBack && shortening <= MathF.Min(_arriving.Length(), _leaving.Length());
        }

        /// <summary>Returns the outer end of a rib, which goes round the centre from the first step (0) to the last.</summary>
        public Vector3 OuterEnd(int step, int steps)
        {
            Vector3 outside = TurnsLeft ? -_leftBefore : _leftBefore;
            Vector3 ahead = Vector3.Normalize(_arriving);
            float angle = MathF.Acos(Math.Clamp(_cosine, -1, 1));
            var (sin, cos) = MathF.SinCos(angle * step / steps);
            return outside * cos + ahead * sin;
        }
    }
}
