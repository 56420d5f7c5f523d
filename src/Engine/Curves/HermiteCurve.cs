namespace Engine;

/// <summary>
/// A curved way between two points that has a certain direction at each end. If one way ends in the direction in which the next begins, the
/// two join without a corner.
/// </summary>
public static class HermiteCurve
{
    /// <summary>Returns the point that is reached after a share of the way, seen from the start point.</summary>
    /// <param name="share">From 0 (the start) to 1 (the end).</param>
    /// <param name="way">The end point, seen from the start point.</param>
    /// <param name="startTangent">The direction at the start. The longer it is, the later the curve turns away from it.</param>
    /// <param name="endTangent">The direction at the end. The longer it is, the earlier the curve turns into it.</param>
    public static Vector3 OffsetAt(float share, Vector3 way, Vector3 startTangent, Vector3 endTangent)
    {
        float left = 1 - share;
        return share * left * left * startTangent + share * share * (3 - 2 * share) * way - share * share * left * endTangent;
    }
}
