namespace Framework.Utility;

/// <summary>Places next to each other, for those who would hide one another.</summary>
internal static class SideBySide
{
    private const float ROUNDING = 0.01f, APART = 0.14f; // units; one sees by the latter that there are two
    private const int MOST_STEPS = 12;

    /// <returns>The middle of the place that is furthest from all who are there already.</returns>
    public static float FreestPlace(Bounds area, int places, IEnumerable<SceneObject> others)
    {
        float[] taken = [.. others.Select(other => other.Transform.X)];
        return Enumerable.Range(0, places).Select(place => area.Min.X + (place + 0.5f) / places * area.Size.X)
            .MaxBy(x => taken.Select(other => MathF.Abs(other - x)).DefaultIfEmpty().Min());
    }

    /// <summary>
    /// Whether two like things would seem to be one: what a machine hands out comes to lie exactly where it put the last. A child
    /// puts things where they are to be, even if they are nearly hidden there.
    /// </summary>
    public static bool Coincide(float x, float other) => MathF.Abs(x - other) < ROUNDING;

    /// <returns>The nearest place to the left or right that suits; the same if none near it does.</returns>
    public static float PlaceBeside(float x, Predicate<float> suits)
    {
        for (int step = 1; step <= MOST_STEPS; step++)
        {
            float way = step * APART;
            if (suits(x - way)) return x - way;
            if (suits(x + way)) return x + way;
        }
        return x;
    }
}
