namespace Framework.Utility;

/// <summary>Finds out which of two things the child sees in front of the other.</summary>
public static class SortingGroupExtensions
{
    /// <summary>
    /// Returns whether group a is drawn in front of group b. A group is in front of those that contain it. Otherwise, the outermost groups
    /// around a and b are compared first, by their sorting orders and then by their z, and then those inside them. Sorting layers don't
    /// count.
    /// </summary>
    public static bool IsInFront(this SortingGroup? a, SortingGroup? b)
    {
        if (a == null || b == null || b.Transform.IsChildOf(a.Transform)) return false;
        if (a.Transform.IsChildOf(b.Transform)) return true;

        using PooledList<SortingGroup> scratchA = new();
        using PooledList<SortingGroup> scratchB = new();
        List<SortingGroup> aroundA = FindAround(a, scratchA.List);
        List<SortingGroup> aroundB = FindAround(b, scratchB.List);
        // Level 1 is the outermost. If one list ends first, the group itself is compared with what is left of the other.
        for (int level = 1; level <= Math.Max(aroundA.Count, aroundB.Count); level++)
        {
            if (level > aroundB.Count) return Compare(aroundA[^level], b) >= 0;
            if (level > aroundA.Count) return Compare(a, aroundB[^level]) > 0;
            int difference = Compare(aroundA[^level], aroundB[^level]);
            if (difference != 0) return difference > 0;
        }
        return Compare(a, b) > 0;
    }

    /// <summary>
    /// Lists a group and those that contain it, from the inside out. The last one is the group that is sorted among all things of the room.
    /// </summary>
    /// <param name="around">An empty list, which is filled and returned.</param>
    private static List<SortingGroup> FindAround(SortingGroup group, List<SortingGroup> around)
    {
        group.GetComponentsAbove(around);
        int outermost = around.FindIndex(static each => each.IgnoresOuterGroup);
        if (outermost >= 0) around.RemoveRange(outermost + 1, around.Count - outermost - 1);
        return around;
    }

    /// <returns>More than 0 if a is in front, less than 0 if b is, and 0 if neither is.</returns>
    private static int Compare(SortingGroup a, SortingGroup b) =>
        a.SortingOrder != b.SortingOrder ? a.SortingOrder.CompareTo(b.SortingOrder) : b.Transform.Z.CompareTo(a.Transform.Z);
}
