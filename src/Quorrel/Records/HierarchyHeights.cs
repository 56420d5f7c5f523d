namespace Quorrel;

/// <summary>Refuses a loaded hierarchy so deep that the engine would run out of stack while walking it.</summary>
internal sealed class HierarchyHeights
{
    private const int MOST_LEVELS = 1000;

    private readonly Dictionary<Transform, int> _levelsBelow = [];

    /// <summary>Takes note of a transform that has just been given its children.</summary>
    public void Check(Transform transform)
    {
        int levels = 0;
        for (int i = 0; i < transform.ChildCount; i++)
        {
            levels = Math.Max(levels, 1 + _levelsBelow.GetValueOrDefault(transform.GetChild(i)));
        }

        if (levels > MOST_LEVELS) throw new DamagedDataException("Saved data is damaged: a hierarchy is too deep.");
        if (levels > 0) _levelsBelow[transform] = levels;
    }
}
