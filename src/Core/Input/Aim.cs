namespace Framework.Core;

/// <summary>
/// Decides which thing a finger means. A fingertip covers a small area, in which several things may be seen. The finger means the thing of
/// which it covers the greatest share. So a small thing doesn't have to be hit as exactly as a large one.
/// </summary>
/// <remarks>
/// What one thing shows at a point is told by <see cref="Sight"/>. At each point of the fingertip, the thing is meant that the child sees
/// there, with two exceptions: a finger on the window of an open door means the door, and a finger between the wings of a butterfly means
/// the butterfly.
/// </remarks>
internal static class Aim
{
    private const int POINTS = 32; // spread over the fingertip; at each of them, one thing is found
    private const float GOLDEN_ANGLE = 2.4f; // radians: on a spiral, points that are turned by this from one to the next are spread evenly

    private static readonly Vector2[] _fingertip = [.. Enumerable.Range(0, POINTS).Select(OffsetOfPoint)];

    /// <param name="near">All blockers around the finger, in any order.</param>
    /// <param name="isPassed">Whether a finger at a place goes through a thing, to what lies behind.</param>
    /// <returns>The thing, or null if there is only the bare room under the finger.</returns>
    public static IInput? FindMeant(IBlocker[] near, Vector2 finger, Func<IInput, Vector2, bool> isPassed)
    {
        Sight[] things = FindThings(near, finger);
        Sight?[] thingsAtPoints = Array.ConvertAll(_fingertip, offset => FindAt(finger + offset, things, isPassed));
        Sight? mostCovered = thingsAtPoints.OfType<Sight>().Distinct().MaxBy(ShareUnderFinger);
        if (mostCovered is null) return null;

        // A finger between a butterfly's wings means the butterfly, and not the hedge that is seen there.
        Sight? thingWithGap = Array.Find(
            things, thing => thing.HasGapAt(finger, behind: mostCovered) && !isPassed(thing.Target, finger));
        return (thingWithGap ?? mostCovered).Target;

        float ShareUnderFinger(Sight thing) => thingsAtPoints.Count(found => found == thing) / thing.VisibleSize;
    }

    /// <summary>Returns one of the points of the fingertip, from its middle. They lie on a spiral.</summary>
    private static Vector2 OffsetOfPoint(int index)
    {
        float distance = Sight.FINGERTIP_RADIUS * MathF.Sqrt((index + 0.5f) / POINTS);
        return distance * Vectors.Direction(index * GOLDEN_ANGLE);
    }

    /// <summary>Finds the things that the finger may mean. The frontmost is the first.</summary>
    private static Sight[] FindThings(IBlocker[] near, Vector2 finger)
    {
        IBlocker[] covers = Array.FindAll(near, blocker => blocker is Zone { isBlocker: true });
        var found = new List<Sight>();
        foreach (IBlocker blocker in near)
        {
            // A zone can't be pressed itself, but the object to which it belongs may be.
            if (((Component)blocker).GetComponent<IInput>() is not IBlocker thing) continue;
            IBlocker[] coversInFront = Array.FindAll(covers, cover => cover.ComesBefore(thing));
            if (thing.IsCovered(coversInFront)) continue;

            var sight = new Sight(thing, finger);
            if (sight.IsNear && !sight.IsWearerMeant(finger)) found.Add(sight);
        }

        Sight[] things = [.. found];
        InsertionSort.Sort(things, static (a, b) => a.Thing.ComesBefore(b.Thing)); // what is in front of what may contradict itself
        return things;
    }

    /// <summary>Finds the thing at one point of the fingertip. Returns null if there is none.</summary>
    private static Sight? FindAt(Vector2 point, Sight[] things, Func<IInput, Vector2, bool> isPassed)
    {
        // The frontmost thing may still be painted over by another: what lies in a basket is, by the front of the basket.
        Sight[] visible = Array.FindAll(things, thing => thing.IsSeenAt(point) && !isPassed(thing.Target, point));
        Sight? seen = Array.Find(visible, thing => !thing.IsPaintedOver(visible, point));
        return FindTouchedInFrontOf(seen, point, things, isPassed) ?? seen;
    }

    /// <summary>
    /// Finds a thing that is touched at a point without being seen there, as touch areas reach beyond pictures. In front of a seen thing,
    /// only its own parts count, such as an open door with a window. Where nothing is seen, everything counts.
    /// </summary>
    /// <returns>The smallest of these things, which is the hardest to hit elsewhere. Null if there is none.</returns>
    private static Sight? FindTouchedInFrontOf(Sight? seen, Vector2 point, Sight[] things, Func<IInput, Vector2, bool> isPassed) => things
        .TakeWhile(thing => thing != seen)
        .Where(thing => thing.IsTouchedAt(point) && !isPassed(thing.Target, point))
        .Where(thing => seen is null || IsSeenThrough(thing, seen, point))
        .MinBy(thing => thing.TouchBoxSize);

    /// <summary>
    /// Whether one thing is a part of another that is seen through it: an open door has a window, and belongs to its house.
    /// </summary>
    private static bool IsSeenThrough(Sight part, Sight seen, Vector2 point) => part.IsFramedAt(point) && part.IsPartOf(seen);
}
