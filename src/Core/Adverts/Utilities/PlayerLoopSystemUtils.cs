namespace Framework.Ads;

/// <summary>Strips a description of the frame.</summary>
public static class PlayerLoopSystemUtils
{
    /// <summary>Leaves only the systems of the types to keep, and the groups that still hold one.</summary>
    public static void Cleanup(ref LoopSystem system, Predicate<Type> keep)
    {
        if (system.SubSystems is not { } parts) return;
        var kept = new List<LoopSystem>(parts.Length);
        foreach (LoopSystem each in parts)
        {
            LoopSystem part = each;
            Cleanup(ref part, keep);
            if (!ShouldRemove(part, keep)) kept.Add(part);
        }
        system.SubSystems = kept.Count > 0 ? [.. kept] : null;
    }

    public static bool ShouldRemove(LoopSystem system, Predicate<Type> keep) =>
        system.SubSystems is { } parts ? parts.Length == 0 : !keep(system.Type);
}
