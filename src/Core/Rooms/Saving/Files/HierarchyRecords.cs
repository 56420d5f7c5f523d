namespace Framework.Core;

/// <summary>Lists the identifiers of an object and everything below it, and writes these objects into files.</summary>
internal static class HierarchyRecords
{
    private const int RECORDS_PER_OBJECT = 4;
    private const int EXPECTED_RECORDS = 1024;

    /// <summary>
    /// Lists the identifiers of an object, of all objects below it and of their components, the last one first. What has no identifier yet
    /// is given one.
    /// </summary>
    public static List<int> IdentifiersOf(this RuntimeAssetDatabase database, GameObject top)
    {
        List<Component> components = top.GetComponentsBelow<Component>(includeInactive: true);
        var identifiers = new List<int>(2 * components.Count);
        for (int i = components.Count - 1; i >= 0; i--)
        {
            Component component = components[i];
            if (ReferenceEquals(component, component.Transform))
                identifiers.Add(database.GetIdentifier(component.GameObject.InstanceId));
            identifiers.Add(database.GetIdentifier(component.InstanceId));
        }
        return identifiers;
    }

    public static NonZeroIntSet IdentifierSetOf(this RuntimeAssetDatabase database, IReadOnlyCollection<GameObject> tops)
    {
        var identifiers = new NonZeroIntSet(2 * RECORDS_PER_OBJECT * tops.Sum(top => top.Transform.HierarchyCount));
        foreach (int identifier in tops.SelectMany(database.IdentifiersOf)) identifiers.Insert(identifier);
        return identifiers;
    }

    public static void WriteHierarchy(this SerializationTree tree, Stream stream, GameObject top, bool writeObjectCount) =>
        tree.WriteObject(stream, top, EXPECTED_RECORDS, writeObjectCount);
}
