namespace Framework.Actions;

/// <summary>Finds mistakes in the conditions that content has written. A test calls this for every room.</summary>
public static class ConditionAudit
{
    /// <summary>Looks through all conditions in the saved fields of an object's components, and of all objects below it.</summary>
    /// <returns>One sentence for each condition that can never hold, such as one with a misspelt property.</returns>
    public static IEnumerable<string> FaultsIn(GameObject root) =>
        from component in root.GetComponentsBelow<Behaviour>(includeInactive: true)
        from block in FindBlocksInFields(component)
        from fault in block.FindFaults()
        select $"{component}: {fault}";

    private static IEnumerable<RawConditions.Block> FindBlocksInFields(object holder) =>
        SavedFields.Of(holder.GetType()).SelectMany(field => FindBlocks(field.GetValue(holder)));

    private static IEnumerable<RawConditions.Block> FindBlocks(object? value) => value switch
    {
        RawConditions.Block block => [block],
        null or Object or string or ValueType => [], // a reference to another object isn't followed: that object is looked through itself
        IList list => list.Cast<object?>().SelectMany(FindBlocks),
        _ => FindBlocksInFields(value),
    };
}
