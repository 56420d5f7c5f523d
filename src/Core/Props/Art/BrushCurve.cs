namespace Framework.Extensions;

/// <summary>
/// The way of a finger from one frame to the next. It leaves as the one before arrived, so that a quick finger draws no corners.
/// </summary>
internal readonly record struct BrushCurve(Vector2 Start, Vector2 Way, Vector2 Leaving)
{
    private const float STRAIGHT = 0.9995f; // the cosine of a bend that nobody sees

    /// <param name="heading">Of length 1, or zero for the first of a stroke.</param>
    public static BrushCurve Between(Vector2 start, Vector2 end, Vector2 heading)
    {
        Vector2 way = end - start;
        return new BrushCurve(start, way, heading == Vector2.Zero ? way : heading * way.Length());
    }

    public bool IsStraight => Vector2.Dot(Leaving, Way) >= STRAIGHT * Way.LengthSquared();

    /// <summary>For the next one.</summary>
    public Vector2 Heading => Way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(Arriving);

    private Vector2 Arriving => Way + (Way - Leaving) / 2;

    /// <summary>The point at a share of the way.</summary>
    public Vector2 At(float share) => Start + Bend.At(share, Way.WithZ(0), Leaving.WithZ(0), Arriving.WithZ(0)).XY();
}
