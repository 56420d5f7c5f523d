namespace Framework.Ads;

/// <summary>
/// Removes steps from the list of what the engine does in each frame, which is how <see cref="GamePauser"/> pauses the game. The list is a
/// tree: a <see cref="LoopSystem"/> is either a single step, or a group of further ones.
/// </summary>
public static class PlayerLoopSystemUtils
{
    /// <summary>
    /// Removes all steps below a group, except those of some types. A group that becomes empty then counts as a single step.
    /// </summary>
    /// <param name="keep">Returns whether steps of a type are kept.</param>
    public static void Cleanup(ref LoopSystem system, Predicate<Type> keep)
    {
        if (system.SubSystems is not { } children) return;
        var kept = new List<LoopSystem>(children.Length);
        foreach (LoopSystem child in children)
        {
            LoopSystem cleaned = child; // a copy, because LoopSystem is a struct
            Cleanup(ref cleaned, keep);
            if (!ShouldRemove(cleaned, keep)) kept.Add(cleaned);
        }
        system.SubSystems = kept.Count > 0 ? [.. kept] : null;
    }

    /// <summary>Returns whether a group is empty, or a single step isn't of a type to keep.</summary>
    public static bool ShouldRemove(LoopSystem system, Predicate<Type> keep)
    {
        if (system.SubSystems is { } children) return children.Length == 0;
        return !keep(system.Type);
    }
}
