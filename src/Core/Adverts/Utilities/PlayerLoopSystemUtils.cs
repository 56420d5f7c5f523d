namespace Framework.Ads;

/// <summary>
/// Removes steps from the list of what the engine does in each frame. The list is a tree: a <see cref="LoopSystem"/> is either a single
/// step, or a group of further ones.
/// </summary>
public static class PlayerLoopSystemUtils
{
    /// <summary>Removes all steps below a group, except those of some types, and then the groups that have become empty.</summary>
    /// <param name="keep">Returns whether steps of a type are kept.</param>
    public static void Cleanup(ref LoopSystem system, Predicate<Type> keep)
    {
        if (system.SubSystems is not { } children) return;
        var kept = new List<LoopSystem>(children.Length);
        foreach (LoopSystem child in children)
        {
            LoopSystem cleaned = child;
            Cleanup(ref cleaned, keep);
            if (!ShouldRemove(cleaned, keep)) kept.Add(cleaned);
        }
        system.SubSystems = kept.Count > 0 ? [.. kept] : null;
    }

    /// <summary>Whether a group is empty, or a single step isn't of a type to keep.</summary>
    public static bool ShouldRemove(LoopSystem system, Predicate<Type> keep) =>
        system.SubSystems is { } children ? children.Length == 0 : !keep(system.Type);
}
