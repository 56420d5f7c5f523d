namespace Framework.Utility;

/// <summary>Which of two things a child sees in front.</summary>
public static class SortingGroupExtensions
{
    /// <summary>
    /// The depth order of the whole game. Nested groups are compared from the outermost inward, by order and then by z;
    /// a group is in front of the one around it. Sorting layers take no part.
    /// </summary>
    public static bool IsInFront(this SortingGroup? a, SortingGroup? b)
    {
        if (a == null || b == null || b.Transform.IsChildOf(a.Transform)) return false;
        if (a.Transform.IsChildOf(b.Transform)) return true;

        using Scratch<SortingGroup> scratchA = new();
        using Scratch<SortingGroup> scratchB = new();
        List<SortingGroup> aroundA = FindAround(a, scratchA.List);
        List<SortingGroup> aroundB = FindAround(b, scratchB.List);
        for (int level = 1; level <= Math.Max(aroundA.Count, aroundB.Count); level++)
        {
            if (level > aroundB.Count) return Compare(aroundA[^level], b) >= 0;
            if (level > aroundA.Count) return Compare(a, aroundB[^level]) > 0;
            if (Compare(aroundA[^level], aroundB[^level]) is not 0 and int nearer) return nearer > 0;
        }
        return Compare(a, b) > 0;
    }

    // Itself first, and last the one that is sorted among all in the room.
    private static List<SortingGroup> FindAround(SortingGroup group, List<SortingGroup> around)
    {
        group.GetComponentsAbove(around);
        int outermost = around.FindIndex(static each => each.StandsOut);
        if (outermost >= 0) around.RemoveRange(outermost + 1, around.Count - outermost - 1);
        return around;
    }

    private static int Compare(SortingGroup a, SortingGroup b) =>
        a.SortingOrder != b.SortingOrder ? a.SortingOrder.CompareTo(b.SortingOrder) : b.Transform.Z.CompareTo(a.Transform.Z);
}
