namespace Framework.Core;

/// <summary>
/// Tells what a press means. A fingertip lies on many points, and each may show another thing. Meant is the one of which the greatest
/// part lies under the finger: a small thing needs fewer points than a large one. The bare room is meant where there is nothing else.
/// Between two wings a finger means those, and not the hedge that is seen there.
/// </summary>
internal static class Aim
{
    private const int POINTS = 32;
    private const float EVENLY = 2.4f; // radians: so turned, each next point lies where there is most space

    private static readonly Vector2[] _fingertip =
        [.. Enumerable.Range(0, POINTS).Select(i => Sight.FINGERTIP * MathF.Sqrt((i + 0.5f) / POINTS) * Vectors.Direction(i * EVENLY))];

    /// <param name="near">What is around the finger, in any order.</param>
    /// <param name="isPassed">Whether a press there goes through that thing.</param>
    public static IInput? FindMeant(IBlocker[] near, Vector2 finger, Func<IInput, Vector2, bool> isPassed)
    {
        Sight[] things = FindThings(near, finger);
        Sight?[] shown = Array.ConvertAll(_fingertip, offset => FindAt(finger + offset, things, isPassed));
        if (shown.OfType<Sight>().Distinct().MaxBy(thing => shown.Count(other => other == thing) / thing.Size) is not { } seen) return null;

        Sight? around = Array.Find(things, thing => thing.HasGapAt(finger, seen) && !isPassed(thing.Target, finger));
        return (around ?? seen).Target;
    }

    // Front first, without what lies wholly behind a blocking zone.
    private static Sight[] FindThings(IBlocker[] near, Vector2 finger)
    {
        IBlocker[] covers = Array.FindAll(near, found => found is Zone { isBlocker: true });
        Sight[] things =
        [
            .. from found in near
               let thing = ((Component)found).GetComponent<IInput>() as IBlocker // a zone may have one beside it
               where thing is not null && !thing.IsCovered(inFront: Array.FindAll(covers, cover => cover.ComesBefore(thing)))
               select new Sight(thing, finger) into sight
               where sight.IsNear && !sight.LeavesFaceTo(finger) && !sight.LeavesNeckTo(finger)
               select sight,
        ];
        InsertionSort.Sort(things, static (a, b) => a.Thing.ComesBefore(b.Thing));
        return things;
    }

    // The frontmost that is seen there, and that no other is drawn over: a basket has a front. Or a part before it that is seen through:
    // an open door has a window. Where nothing is seen, the smallest that is felt: what is small is easier to touch than to see.
    private static Sight? FindAt(Vector2 point, Sight[] things, Func<IInput, Vector2, bool> isPassed)
    {
        Sight[] there = Array.FindAll(things, thing => thing.IsSeenAt(point) && !isPassed(thing.Target, point));
        Sight? seen = Array.Find(there, thing => !thing.IsPaintedOver(there, point));
        return things.TakeWhile(thing => thing != seen)
            .Where(thing => thing.IsFeltAt(point) && !isPassed(thing.Target, point))
            .Where(thing => seen is null || (thing.IsFramedAt(point) && thing.IsPartOf(seen)))
            .MinBy(thing => thing.Area) ?? seen;
    }
}
