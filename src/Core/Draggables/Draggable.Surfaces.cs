namespace Framework.Core;

// What a thing stands on, and what is below it.
public sealed partial class Draggable
{
    /// <summary>
    /// The greatest difference in height, in units, between things on the same ground. A floor consists of strips, and this is half the
    /// distance between two of them.
    /// </summary>
    internal const float SAME_HEIGHT = 0.11f;

    private const float PROBE_SIZE = 0.5f; // units: the width in which the way down is searched for surfaces

    /// <summary>The surface on which the thing lies, or onto which it is falling. In a finger or another holder it has none.</summary>
    internal PlacementCollider? Surface => Transform.Parent?.GetComponent<PlacementCollider>();

    /// <summary>
    /// The height of the ground on which the thing stands or lies. For a swimmer that is the water, and their feet are lower.
    /// </summary>
    internal float GroundY => Surface is { IsEdge: true } edge ? edge.Top : draggableCollider.Bounds.Min.Y;

    /// <summary>Whether the foot of the thing is in a floor area, also while a finger holds the thing there.</summary>
    internal bool StandsOnFloor => Placement.RaycastForPlacementCollider(supportCollider) is not null;

    /// <summary>
    /// Whether the foot is below the lower edge of the place, which is at the height 0. The thing is then meant for the foremost strip of
    /// the floor.
    /// </summary>
    internal bool IsUnderFloor => FootY <= 0;

    /// <summary>
    /// Finds the surfaces through which the thing must fall to land at the foot of a zone: all down to there but the last, on which it
    /// lands.
    /// </summary>
    /// <param name="distance">How far below the thing to search, in units.</param>
    /// <param name="layerName">The layer of the surfaces. Others are not found.</param>
    public List<Collider2D> GetCollidersToIgnore(Zone? zone, float distance, string layerName)
    {
        if (zone == null) return [];
        float footY = zone.zoneCollider != null ? zone.GetPhysicsBounds().Min.Y : zone.CalculateBoundsFromRenderers().Y;
        return [.. FindSurfacesBelow(distance, layerName).Where(hit => hit.Point.Y >= footY).Select(hit => hit.Collider).SkipLast(1)];
    }

    /// <summary>Finds the surfaces through which the thing must fall to land on the ground at that height.</summary>
    /// <param name="layerName">The layer of the surfaces. Others are not found.</param>
    internal IEnumerable<Collider2D> FindSurfacesAbove(float groundY, string layerName) =>
        FindSurfacesBelow(Transform.Y - groundY, layerName)
            .Where(hit => hit.Point.Y > groundY + SAME_HEIGHT).Select(hit => hit.Collider);

    /// <summary>Finds the surfaces that the thing would meet in a fall of that length, the nearest first.</summary>
    private List<Hit2D> FindSurfacesBelow(float distance, string layerName)
    {
        List<Hit2D> hits = [];
        Vector2 foot = supportCollider.Transform.PositionXY;
        Physics2D.CastBox(foot, new Vector2(PROBE_SIZE), 0, -Vector2.UnitY, hits, distance, LayerMask.Named(layerName));
        hits.RemoveAll(hit => hit.Collider.IsTrigger);
        return hits;
    }
}
