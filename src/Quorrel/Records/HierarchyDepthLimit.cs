namespace Quorrel;

/// <summary>
/// Refuses damaged files in which so many objects lie one below the other that the engine would run out of stack while it walks them.
/// </summary>
internal sealed class HierarchyDepthLimit
{
    private const int MAX_LEVELS = 1000;

    private readonly Dictionary<Transform, int> _levelsBelow = []; // none for transforms without children

    /// <summary>Counts the levels below a transform. Call this once its children are loaded, and after it was called for them.</summary>
    /// <exception cref="DamagedDataException">There are too many levels.</exception>
    public void Check(Transform transform)
    {
        int levels = 0;
        for (int i = 0; i < transform.ChildCount; i++)
        {
            int levelsBelowChild = _levelsBelow.GetValueOrDefault(transform.GetChild(i));
            levels = Math.Max(levels, 1 + levelsBelowChild);
        }

        if (levels > MAX_LEVELS) throw new DamagedDataException("Saved data is damaged: a hierarchy is too deep.");
        if (levels > 0) _levelsBelow[transform] = levels;
    }
}
