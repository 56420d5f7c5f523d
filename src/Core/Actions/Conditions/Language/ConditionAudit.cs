namespace Framework.Actions;

/// <summary>Finds the conditions in content that could never hold, for the test that builds every room.</summary>
public static class ConditionAudit
{
    /// <summary>One sentence for each faulty line in the saved fields of the object and of all below it.</summary>
    public static IEnumerable<string> FaultsIn(GameObject root) =>
        from component in root.GetComponentsBelow<Behaviour>(includeInactive: true)
        from block in BlocksIn(component)
        from fault in block.FindFaults()
        select $"{component}: {fault}";

    private static IEnumerable<RawConditions.Block> BlocksIn(object holder) =>
        SavedFields.Of(holder.GetType()).SelectMany(field => BlocksAt(field.GetValue(holder)));

    private static IEnumerable<RawConditions.Block> BlocksAt(object? value) => value switch
    {
        RawConditions.Block block => [block],
        null or Object or string or ValueType => [],
        IList list => list.Cast<object?>().SelectMany(BlocksAt),
        _ => BlocksIn(value),
    };
}
