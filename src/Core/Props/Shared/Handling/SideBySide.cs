namespace Framework.Custom;

/// <summary>Places next to each other, for those who would hide one another.</summary>
internal static class SideBySide
{
    /// <returns>The middle of the place that is furthest from all who are there already.</returns>
    public static float FreestPlace(Bounds area, int places, IEnumerable<SceneObject> others)
    {
        float[] taken = [.. others.Select(other => other.Transform.X)];
        return Enumerable.Range(0, places).Select(place => area.Min.X + (place + 0.5f) / places * area.Size.X)
            .MaxBy(x => taken.Select(other => MathF.Abs(other - x)).DefaultIfEmpty().Min());
    }
}
