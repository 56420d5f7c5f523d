namespace Framework.Core;

/// <summary>Something that can be hit, and that may hide what lies wholly behind it.</summary>
public interface IBlocker
{
    SortingGroup? GetSortingGroup();

    /// <summary>The area that it covers.</summary>
    Collider2D? GetCollider();

    bool CanBlock(IBlocker toBlock);

    bool CanBeBlockedBy(IBlocker[] blockers);

    /// <summary>Whether it takes part in picking at all.</summary>
    bool IsValidBlocker();
}
