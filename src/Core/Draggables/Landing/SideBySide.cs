namespace Framework.Core;

/// <summary>Finds spots side by side for people and things that would otherwise hide one another.</summary>
internal static class SideBySide
{
    private const float SAME_PLACE = 0.01f; // units: two alike things that are closer together look like one

    // Somebody who has to step aside tries one spot after another, to the left and to the right. All widths are counted in these steps.
    private const float STEP = 0.14f; // units: the smallest distance at which two alike things are seen as two
    private const int FACE_STEPS = 8; // the width of a face
    private const int HEAD_STEPS = 13; // the width of a head with its hair

    /// <summary>Divides an area into places of equal width, and finds the one that is furthest from all who are there.</summary>
    /// <param name="near">Of places that are equally far from them, the one nearest to this x is taken.</param>
    /// <returns>The x of the middle of that place.</returns>
    public static float FindFreestPlaceIn(float near, Bounds area, int placeCount, IEnumerable<SceneObject> others)
    {
        float[] taken = [.. others.Select(other => other.Transform.X)];
        IEnumerable<float> middles =
            Enumerable.Range(0, placeCount).Select(place => area.Min.X + (place + 0.5f) / placeCount * area.Size.X);
        IEnumerable<float> nearestFirst = middles.OrderBy(middle => MathF.Abs(middle - near));
        return nearestFirst.MaxBy(DistanceToOthers); // the first of several that are equally far

        // Rounded, or of two places that are equally far from the others, one would win by a rounding error.
        float DistanceToOthers(float middle) =>
            taken.Select(other => MathF.Round(MathF.Abs(other - middle) / SAME_PLACE)).DefaultIfEmpty().Min();
    }

    /// <summary>
    /// Whether two alike things are so close together that they look like one. This happens when a machine puts each thing where it put the
    /// last. Where a child puts a thing, it stays, even if another one nearly hides it.
    /// </summary>
    public static bool Coincide(float x, float other) => MathF.Abs(x - other) < SAME_PLACE;

    /// <summary>Finds the nearest spot that suits, to the left or right of <paramref name="x"/>.</summary>
    /// <returns>Null if there is none within the width of a head.</returns>
    public static float? FindNearestSpot(float x, Predicate<float> suits)
    {
        foreach (float spot in SpotsBeside(x, HEAD_STEPS))
        {
            if (suits(spot)) return spot;
        }
        return null;
    }

    /// <summary>
    /// Finds the spot where a newcomer is seen best among others: the width of a head away from all of them, or as far as possible.
    /// </summary>
    /// <param name="x">Where the newcomer is now.</param>
    /// <param name="others">Where the others are.</param>
    /// <param name="suits">Whether the newcomer may go to a spot that is at most the width of a head away.</param>
    /// <param name="suitsFurtherAway">
    /// Whether the newcomer may go to a spot that is up to two heads away. This is asked only if a face would be hidden at every nearer
    /// spot, and must allow all that <paramref name="suits"/> allows. It is null for toys, which have no face.
    /// </param>
    /// <returns>The best spot, or <paramref name="x"/> if none suits.</returns>
    public static float FindSpotAmong(
        float x, IEnumerable<float> others, Predicate<float> suits, Predicate<float>? suitsFurtherAway)
    {
        float[] taken = [.. others];
        float? spot = FindFreestWithin(HEAD_STEPS, suits);
        bool showsFaces = spot is { } found && StepsToOthers(found) >= FACE_STEPS;
        if (!showsFaces && suitsFurtherAway is not null) spot = FindFreestWithin(2 * HEAD_STEPS, suitsFurtherAway);
        return spot ?? x;

        float? FindFreestWithin(int steps, Predicate<float> isSuitable)
        {
            // The sorting keeps spots that are equally free in their order, so the nearest of them comes first.
            IEnumerable<float> nearestFirst = SpotsBeside(x, steps).Prepend(x);
            foreach (float candidate in nearestFirst.OrderByDescending(StepsToOthers))
            {
                if (isSuitable(candidate)) return candidate;
            }
            return null;
        }

        // At most a head: whoever is further away than that hides nobody.
        int StepsToOthers(float candidate) =>
            taken.Select(other => (int)MathF.Round(MathF.Abs(candidate - other) / STEP)).Append(HEAD_STEPS).Min();
    }

    /// <summary>Whether two people or seats are so close that somebody can shift from one spot to the other without getting up.</summary>
    public static bool AreNeighbours(SceneObject one, SceneObject other) =>
        Vector2.Distance(one.Transform.PositionXY, other.Transform.PositionXY) < HEAD_STEPS * STEP;

    /// <summary>Lists the spots on both sides, the nearest first.</summary>
    private static IEnumerable<float> SpotsBeside(float x, int steps)
    {
        for (int step = 1; step <= steps; step++)
        {
            yield return x - step * STEP;
            yield return x + step * STEP;
        }
    }
}
