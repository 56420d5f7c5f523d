namespace Framework.Extensions;

/// <summary>Points in the room, such as the corners of an area. They are in units of the world.</summary>
[Saved]
public sealed class DataHolderVector2 : DataHolderBase<Vector2>
{
    /// <summary>Whether an object is near one of the points.</summary>
    /// <param name="index">The index of the point.</param>
    /// <param name="range">The greatest distance, in units.</param>
    /// <param name="transform">The object. If null, the one that has this holder.</param>
    public bool IsInRange(int index, float range, Transform? transform) =>
        Has(index) && Distance(transform.OrNone() ?? Transform, values[index]) <= range;

    /// <returns>The point that is furthest from an object, or (0, 0) if there is no point elsewhere than at the object.</returns>
    public Vector2 GetFurthest(Transform? transform)
    {
        if (transform == null) return default;
        IEnumerable<Vector2> pointsElsewhere = Values.Where(point => Distance(transform, point) > 0);
        return pointsElsewhere.DefaultIfEmpty().MaxBy(point => Distance(transform, point));
    }

    /// <returns>The point that is nearest to an object, or (0, 0) if there is no point.</returns>
    public Vector2 GetClosest(Transform? transform) =>
        transform == null ? default : Values.DefaultIfEmpty().MinBy(point => Distance(transform, point));

    private static float Distance(Transform from, Vector2 point) => Vector2.Distance(from.PositionXY, point);
}
