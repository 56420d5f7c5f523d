global using BlockerHits = (Framework.Core.IBlocker[] Blockers, Engine.Collider2D[] Colliders);

namespace Framework.Core;

/// <summary>
/// Finds the blockers at a place, and decides which of them are covered by others. A blocker is anything with a touch area (<see
/// cref="IBlocker"/>).
/// </summary>
public static class IBlockerExtensions
{
    private const int MAX_HITS = 256; // colliders that one search can find; any more are left out

    private static readonly Hit2D[] _hits = new Hit2D[MAX_HITS]; // shared by all searches, so that they allocate less

    // The next four methods find all blockers at a point, or in a circle, a box or a collider. They return the blockers, each of them once,
    // and the colliders by which they were found. Both are in no particular order.

    public static BlockerHits PointCastForBlockers(Vector2 point, int layerMask) =>
        CollectHits(Physics2D.OverlapPoint(point, _hits, new QueryFilter(layerMask)));

    public static BlockerHits CircleCastForBlockers(Vector2 point, float radius, int layerMask) =>
        CollectHits(Physics2D.OverlapCircle(point, radius, _hits, new QueryFilter(layerMask)));

    public static BlockerHits BoxCastForBlockers(Vector2 point, Vector2 size, float angle, int layerMask) =>
        CollectHits(Physics2D.OverlapBox(point, size, angle, _hits, new QueryFilter(layerMask)));

    public static BlockerHits CastColliderForBlockers(this Collider2D? collider, int layerMask) =>
        CollectHits(collider == null ? 0 : collider.Overlap(_hits, new QueryFilter(layerMask)));

    /// <summary>Returns all blockers on those objects that are not covered, the frontmost first. The given array is sorted, too.</summary>
    public static IBlocker[] GetSortedBlockers(this IBlocker[] blockers) => blockers.GetSortedBlockers<IBlocker>();

    /// <summary>
    /// Returns every blocker that is a <typeparamref name="T"/> on those objects that are not covered, the frontmost first. The given array
    /// is sorted, too.
    /// </summary>
    public static T[] GetSortedBlockers<T>(this IBlocker[] blockers)
    {
        InsertionSort.Sort(blockers, static (a, b) => a.ComesBefore(b));
        using var visible = new PooledList<T>();
        using var onObject = new PooledList<IBlocker>();
        for (int i = 0; i < blockers.Length; i++)
        {
            if (i > 0 && IsCovered(blockers[i], inFront: blockers.AsSpan(0, i))) continue;

            // An object may have several blockers, such as a toy that is also a zone. The search has found only one of them.
            onObject.List.Clear();
            if (blockers[i] is Component component) component.GetComponents(onObject.List);
            else onObject.List.Add(blockers[i]);

            foreach (IBlocker blocker in onObject.List)
            {
                if (blocker is T wanted) visible.List.Add(wanted);
            }
        }
        return [.. visible.List];
    }

    /// <summary>Finds the blockers to which the first colliders in <see cref="_hits"/> belong.</summary>
    private static BlockerHits CollectHits(int hitCount)
    {
        using var blockers = new PooledList<IBlocker>();
        using var colliders = new PooledList<Collider2D>();
        foreach (Hit2D hit in _hits.AsSpan(0, hitCount))
        {
            if (!hit.Collider.IsTrigger) continue; // touch areas are triggers; other colliders are there for physics
            if (hit.Collider.BlockerOf() is not { } blocker || !blocker.IsValidBlocker()) continue;
            if (!blockers.List.Contains(blocker)) blockers.List.Add(blocker);
            colliders.List.Add(hit.Collider);
        }
        Array.Clear(_hits, 0, hitCount); // the hits would keep a room in memory after the child has left it
        return ([.. blockers.List], [.. colliders.List]);
    }

    /// <summary>
    /// Finds the blocker to which a collider belongs: on the same object, or on the body of which the collider is a part.
    /// </summary>
    internal static IBlocker? BlockerOf(this Collider2D area) =>
        area.GetComponent<IBlocker>() ?? area.AttachedBody?.GetComponent<IBlocker>();

    /// <summary>Whether the first blocker is drawn in front of the second one.</summary>
    internal static bool ComesBefore(this IBlocker a, IBlocker b) => ComesBefore(a.GetSortingGroup(), b.GetSortingGroup());

    /// <summary>Whether the first group is drawn in front of the second one.</summary>
    internal static bool ComesBefore(SortingGroup? a, SortingGroup? b)
    {
        if (a == null || b == null) return false;
        if (a.IsInFront(b)) return true;
        if (b.IsInFront(a)) return false;
        return a.GameObject.HierarchyOrder > b.GameObject.HierarchyOrder; // of two at the same depth, the later one is drawn on top
    }

    /// <summary>
    /// Whether fingers can't reach a blocker, because one of those in front covers its whole touch area. A blocker without a touch area is
    /// never covered.
    /// </summary>
    /// <param name="inFront">The blockers in front of this one. The nearest to it is the last.</param>
    internal static bool IsCovered(this IBlocker blocker, ReadOnlySpan<IBlocker> inFront)
    {
        if (blocker.GetCollider().OrNone() is not { } touchArea) return false;
        using var blocking = new PooledList<IBlocker>();
        for (int i = inFront.Length - 1; i >= 0; i--) // the nearest one first
        {
            if (inFront[i].CanBlock(blocker) && inFront[i].GetCollider() != null) blocking.List.Add(inFront[i]);
        }
        if (!blocker.CanBeBlockedBy([.. blocking.List])) return false;

        foreach (IBlocker cover in blocking.List)
        {
            if (touchArea.IsColliderAInsideColliders([cover.GetCollider()])) return true;
        }
        return false;
    }
}
