namespace Framework.Core;

/// <summary>
/// Something with a touch area. If the area lies in front of that of another blocker and covers it wholly, fingers can't reach the other
/// one, unless one of the two allows it.
/// </summary>
public interface IBlocker
{
    /// <summary>Tells how far in front the blocker is drawn.</summary>
    SortingGroup? GetSortingGroup();

    /// <summary>Returns the touch area.</summary>
    Collider2D? GetCollider();

    /// <summary>Whether this blocker keeps fingers from another one that it covers.</summary>
    bool CanBlock(IBlocker toBlock);

    /// <summary>Whether blockers that cover this one keep fingers from it.</summary>
    /// <param name="blockers">All blockers in front that want to do so.</param>
    bool CanBeBlockedBy(IBlocker[] blockers);

    /// <summary>Whether the blocker is found at all by a search for what lies under a finger.</summary>
    bool IsValidBlocker();
}
