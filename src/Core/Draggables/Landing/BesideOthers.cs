namespace Framework.Core;

/// <summary>Places next to each other, for those who would hide one another. A step aside is a head wide, or two to show a face.</summary>
internal static class BesideOthers
{
    // Units; one sees by the latter that there are two.
    private const float ROUNDING = 0.01f;
    private const float APART = 0.14f;
    // Such steps, the latter with its hair.
    private const int A_FACE = 8;
    private const int A_HEAD = 13;

    /// <returns>The middle of the place that is furthest from all who are there already, and of such the nearest.</returns>
    public static float FindFreest(float near, Bounds area, int places, IEnumerable<SceneObject> others)
    {
        float[] taken = [.. others.Select(other => other.Transform.X)];
        return Enumerable.Range(0, places).Select(place => area.Min.X + (place + 0.5f) / places * area.Size.X)
            .OrderBy(place => MathF.Abs(place - near))
            .MaxBy(x => taken.Select(other => MathF.Round(MathF.Abs(other - x) / ROUNDING)).DefaultIfEmpty().Min());
    }

    /// <summary>
    /// Whether two like things would seem to be one: what a machine hands out comes to lie exactly where it put the last. A child
    /// puts things where they are to be, even if they are nearly hidden there.
    /// </summary>
    public static bool Coincide(float x, float other) => MathF.Abs(x - other) < ROUNDING;

    /// <returns>The nearest place to the left or right that suits; the same if none near it does.</returns>
    public static float FindPlace(float x, Predicate<float> suits) => PlacesBeside(x, A_HEAD).FirstOrDefault(place => suits(place), x);

    /// <summary>The same for those who are to be seen: a head away from all others, or as far as can be.</summary>
    /// <param name="far">Suits as well, up to two heads away, if they would hide a face wherever it is near.</param>
    public static float FindPlaceAmong(float x, IEnumerable<float> others, Predicate<float> near, Predicate<float>? far)
    {
        float[] taken = [.. others];
        float? place = Freest(A_HEAD, near);
        if (far is not null && (place is not { } found || Freedom(found) < A_FACE)) place = Freest(2 * A_HEAD, far);
        return place ?? x;

        float? Freest(int steps, Predicate<float> suits) =>
            PlacesBeside(x, steps).Prepend(x).OrderByDescending(Freedom).Where(suits.Invoke).Cast<float?>().FirstOrDefault();

        // In steps, so that of places that are as good the nearest comes first.
        int Freedom(float place) => taken.Select(other => (int)MathF.Round(MathF.Abs(place - other) / APART)).Append(A_HEAD).Min();
    }

    /// <summary>Whether one shifts from one place to the other without getting up.</summary>
    public static bool AreNeighbours(SceneObject one, SceneObject other) =>
        Vector2.Distance(one.Transform.PositionXY, other.Transform.PositionXY) < A_HEAD * APART;

    private static IEnumerable<float> PlacesBeside(float x, int steps) =>
        Enumerable.Range(1, steps).SelectMany(step => new float[] { x - step * APART, x + step * APART });
}
