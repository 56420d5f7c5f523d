namespace Framework.Core;

/// <summary>
/// Decides which thing a finger means. A fingertip covers a small area, in which several things may be seen. It means the one of which
/// it covers the greatest share, so a small thing doesn't have to be hit as exactly as a large one.
/// </summary>
internal static class Aim
{
    private const int POINTS = 32; // at which the area under a fingertip is examined
    private const float GOLDEN_ANGLE = 2.4f; // radians: points that are turned by this from one to the next are spread evenly

    private static readonly Vector2[] _fingertip = [.. Enumerable.Range(0, POINTS).Select(OffsetOfPoint)];

    /// <returns>None if there is only the bare room under the finger.</returns>
    /// <param name="near">All blockers around the finger, in any order.</param>
    /// <param name="isPassed">Whether a press on a thing at a place goes through it, to what lies behind.</param>
    public static IInput? FindMeant(IBlocker[] near, Vector2 finger, Func<IInput, Vector2, bool> isPassed)
    {
        Sight[] things = FindThings(near, finger);
        Sight?[] atPoints = Array.ConvertAll(_fingertip, offset => FindAt(finger + offset, things, isPassed));
        Sight? mostCovered = atPoints.OfType<Sight>().Distinct()
            .MaxBy(thing => atPoints.Count(found => found == thing) / thing.VisibleSize);
        if (mostCovered is null) return null;

        // A finger between a butterfly's wings means the butterfly, and not the hedge that is seen there.
        Sight? withGap = Array.Find(things, thing => thing.HasGapAt(finger, mostCovered) && !isPassed(thing.Target, finger));
        return (withGap ?? mostCovered).Target;
    }

    private static Vector2 OffsetOfPoint(int index)
    {
        float distance = Sight.FINGERTIP_RADIUS * MathF.Sqrt((index + 0.5f) / POINTS);
        return distance * Vectors.Direction(index * GOLDEN_ANGLE);
    }

    // Finds the things that the finger may mean, front first.
    private static Sight[] FindThings(IBlocker[] near, Vector2 finger)
    {
        IBlocker[] covers = Array.FindAll(near, blocker => blocker is Zone { isBlocker: true });
        var found = new List<Sight>();
        foreach (IBlocker blocker in near)
        {
            // A zone cannot be pressed itself, but the object to which it belongs may be.
            if (((Component)blocker).GetComponent<IInput>() is not IBlocker thing) continue;
            if (thing.IsCovered(inFront: Array.FindAll(covers, cover => cover.ComesBefore(thing)))) continue;

            var sight = new Sight(thing, finger);
            if (sight.IsNear && !sight.IsLeftToWearer(finger)) found.Add(sight);
        }

        Sight[] things = [.. found];
        InsertionSort.Sort(things, static (a, b) => a.Thing.ComesBefore(b.Thing));
        return things;
    }

    // Finds the thing at one point under the finger.
    private static Sight? FindAt(Vector2 point, Sight[] things, Func<IInput, Vector2, bool> isPassed)
    {
        // The frontmost thing may still be painted over, as what lies in a basket is by the basket's front.
        Sight[] visible = Array.FindAll(things, thing => thing.IsSeenAt(point) && !isPassed(thing.Target, point));
        Sight? seen = Array.Find(visible, thing => !thing.IsPaintedOver(visible, point));

        IEnumerable<Sight> touched = things
            .TakeWhile(thing => thing != seen)
            .Where(thing => thing.IsTouchedAt(point) && !isPassed(thing.Target, point));

        // Where nothing is seen, the thing with the smallest touch area is meant. Where something is seen, only a part of the same
        // furniture can come before it, through which it is seen: an open door has a window.
        if (seen is not null) touched = touched.Where(thing => thing.IsFramedAt(point) && thing.IsPartOf(seen));
        return touched.MinBy(thing => thing.TouchBoxSize) ?? seen;
    }
}
