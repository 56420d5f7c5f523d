namespace Framework.Extensions;

/// <summary>
/// The curve on which a pen or a brush moves within one frame. It begins in the direction in which the last curve ended, so that a quick
/// finger draws no corners.
/// </summary>
/// <param name="Way">The end, seen from the start.</param>
/// <param name="StartTangent">The direction at the start. It must be as long as the way.</param>
internal readonly record struct BrushCurve(Vector2 Start, Vector2 Way, Vector2 StartTangent)
{
    private const float STRAIGHT_COSINE = 0.9995f; // of 2 degrees: a smaller bend can't be seen

    /// <summary>Whether the curve leaves in the direction in which its end lies.</summary>
    public bool IsStraight => Vector2.Dot(StartTangent, Way) >= STRAIGHT_COSINE * Way.LengthSquared();

    /// <summary>The direction at the end, with which the next curve begins. Its length is 1, or 0 for a curve without a length.</summary>
    public Vector2 EndDirection => Way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(EndTangent);

    // At the end, the curve deviates from the straight way half as much as at the start, and to the other side.
    private Vector2 EndTangent => Way + (Way - StartTangent) / 2;

    /// <summary>Creates the curve between two points.</summary>
    /// <param name="startDirection">The last curve's <see cref="EndDirection"/>, or zero if a new stroke begins.</param>
    public static BrushCurve Between(Vector2 start, Vector2 end, Vector2 startDirection)
    {
        Vector2 way = end - start;
        bool isNewStroke = startDirection == Vector2.Zero;
        return new BrushCurve(start, way, isNewStroke ? way : startDirection * way.Length());
    }

    /// <summary>Returns the point that is reached after a share of the way, from 0 to 1.</summary>
    public Vector2 PointAt(float share) =>
        Start + HermiteCurve.OffsetAt(share, Way.WithZ(0), StartTangent.WithZ(0), EndTangent.WithZ(0)).XY();
}
