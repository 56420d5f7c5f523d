namespace Framework.Core;

// Which of several things a finger gets that lie in front of one another.
public abstract partial class DraggableBase : IBlocker
{
    // Questions to the listeners. The answer is yes only if all of them say yes.
    public Interogation<IBlocker> shouldBlockInputBehind = new(); // this thing keeps fingers from another one that it covers
    public Interogation<IBlocker[]> canBeBlocked = new(); // the things in front, which cover this one, keep fingers from it

    /// <summary>
    /// Whether somebody wears the thing. A finger takes it off only where it touches the thing itself; beside it, the finger grabs the
    /// wearer.
    /// </summary>
    internal bool IsWorn => GetComponent<SocketHandlerBase>()?.CurrentSocket is { } socket && socket.HasTag(SocketTagValues.Worn);

    public virtual SortingGroup? GetSortingGroup() => sortingGroup;

    public virtual Collider2D? GetCollider() => draggableCollider;

    public virtual bool CanBlock(IBlocker toBlock) => !IsWorn && shouldBlockInputBehind.AllTrue(toBlock);

    public virtual bool CanBeBlockedBy(IBlocker[] blockers) => canBeBlocked.AllTrue(blockers);

    public virtual bool IsValidBlocker() => IsEnabled;
}
