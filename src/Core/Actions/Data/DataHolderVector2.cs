namespace Framework.Extensions;

/// <summary>Points in the room, and how far things are from them.</summary>
[Saved]
public sealed class DataHolderVector2 : DataHolderBase<Vector2>
{
    /// <param name="transform">None means the holder itself.</param>
    public bool IsInRange(int index, float range, Transform? transform) =>
        Has(index) && Distance(transform.OrNone() ?? Transform, values[index]) <= range;

    /// <summary>The origin if there is no point away from the transform.</summary>
    public Vector2 GetFurthest(Transform? transform) => transform == null
        ? default
        : Values.Where(point => Distance(transform, point) > 0).DefaultIfEmpty().MaxBy(point => Distance(transform, point));

    /// <summary>The origin if there is no point.</summary>
    public Vector2 GetClosest(Transform? transform) =>
        transform == null ? default : Values.DefaultIfEmpty().MinBy(point => Distance(transform, point));

    private static float Distance(Transform from, Vector2 point) => Vector2.Distance(from.PositionXY, point);
}
