namespace Framework.Utility;

/// <summary>Finds out which of two things the child sees in front of the other.</summary>
public static class SortingGroupExtensions
{
    /// <summary>
    /// Returns whether group a is drawn in front of group b. A group is in front of those that contain it. Otherwise, the outermost groups
    /// around a and b are compared first, by their sorting orders and then by their z, and then those inside them. If all are equal, the
    /// group that is contained in more others is in front. Sorting layers don't count.
    /// </summary>
    public static bool IsInFront(this SortingGroup? a, SortingGroup? b)
    {
        if (a == null || b == null || b.Transform.IsChildOf(a.Transform)) return false;
        if (a.Transform.IsChildOf(b.Transform)) return true;

        using PooledList<SortingGroup> pooledA = new();
        using PooledList<SortingGroup> pooledB = new();
        List<SortingGroup> aroundA = pooledA.List;
        List<SortingGroup> aroundB = pooledB.List;
        FindAround(a, aroundA);
        FindAround(b, aroundB);

        int sharedLevels = Math.Min(aroundA.Count, aroundB.Count);
        for (int level = 1; level <= sharedLevels; level++) // level 1 is the outermost
        {
            int difference = Compare(aroundA[^level], aroundB[^level]);
            if (difference != 0) return difference > 0;
        }

        // One group is contained in more others, such as a cup on a tray that equals the plate beside it. Then what is next inside the
        // tray, here the cup, is compared with the plate. If these are equal too, the cup is in front.
        int nextLevel = sharedLevels + 1;
        if (aroundA.Count > sharedLevels) return Compare(aroundA[^nextLevel], b) >= 0;
        if (aroundB.Count > sharedLevels) return Compare(a, aroundB[^nextLevel]) > 0;
        return Compare(a, b) > 0; // differs from the loop's last result only for hidden groups, which the lists leave out
    }

    /// <summary>
    /// Lists a group and those that contain it, from the inside out. The last one is the group that is sorted among all things of the room.
    /// </summary>
    /// <param name="around">An empty list, which is filled.</param>
    private static void FindAround(SortingGroup group, List<SortingGroup> around)
    {
        group.GetComponentsAbove(around);
        int outermost = around.FindIndex(static each => each.IgnoresOuterGroup);
        if (outermost >= 0) around.RemoveRange(outermost + 1, around.Count - outermost - 1);
    }

    /// <summary>Compares two groups by their sorting orders and then by their z, which is larger for what is farther back.</summary>
    /// <returns>More than 0 if a is in front, less than 0 if b is, and 0 if neither is.</returns>
    private static int Compare(SortingGroup a, SortingGroup b) =>
        a.SortingOrder != b.SortingOrder ? a.SortingOrder.CompareTo(b.SortingOrder) : b.Transform.Z.CompareTo(a.Transform.Z);
}
