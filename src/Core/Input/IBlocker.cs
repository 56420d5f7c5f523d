namespace Framework.Core;

/// <summary>Something with a touch area. It may keep fingers from another blocker whose area lies wholly behind its own.</summary>
public interface IBlocker
{
    SortingGroup? GetSortingGroup();

    /// <summary>The touch area.</summary>
    Collider2D? GetCollider();

    bool CanBlock(IBlocker toBlock);

    bool CanBeBlockedBy(IBlocker[] blockers);

    /// <summary>Whether it counts at all when things under a finger are looked for.</summary>
    bool IsValidBlocker();
}
