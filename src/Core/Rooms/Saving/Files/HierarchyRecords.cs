namespace Framework.Core;

/// <summary>Lists the identifiers of an object and everything below it, and writes these objects into files.</summary>
internal static class HierarchyRecords
{
    private const int USUAL_RECORDS_PER_OBJECT = 4; // one for the game object itself, and one for each of its components
    private const int EXPECTED_RECORDS = 1024;

    /// <summary>
    /// Lists the identifiers of an object, of all objects below it and of all their components. Those that have no identifier yet are given
    /// one.
    /// </summary>
    /// <returns>The identifiers of the last component first, and that of each game object just before its transform's.</returns>
    public static List<int> IdentifiersOf(this RuntimeAssetDatabase database, GameObject top)
    {
        List<Component> components = top.GetComponentsBelow<Component>(includeInactive: true);
        var identifiers = new List<int>(2 * components.Count);
        for (int i = components.Count - 1; i >= 0; i--)
        {
            Component component = components[i];
            bool isFirstOfObject = ReferenceEquals(component, component.Transform); // each game object has one transform
            if (isFirstOfObject) identifiers.Add(database.GetIdentifier(component.GameObject.InstanceId));
            identifiers.Add(database.GetIdentifier(component.InstanceId));
        }
        return identifiers;
    }

    /// <summary>Returns the identifiers of several objects, of all objects below them and of all their components.</summary>
    public static NonZeroIntSet IdentifierSetOf(this RuntimeAssetDatabase database, IReadOnlyCollection<GameObject> tops)
    {
        int expectedRecords = USUAL_RECORDS_PER_OBJECT * tops.Sum(top => top.Transform.HierarchyCount);
        var identifiers = new NonZeroIntSet(2 * expectedRecords); // a set that is half empty is fast
        foreach (int identifier in tops.SelectMany(database.IdentifiersOf)) identifiers.Insert(identifier);
        return identifiers;
    }

    /// <summary>Writes the records of an object and of all that is below it.</summary>
    /// <param name="writeObjectCount">Whether the number of records comes first.</param>
    public static void WriteHierarchy(this SerializationTree tree, Stream stream, GameObject top, bool writeObjectCount) =>
        tree.WriteObject(stream, top, EXPECTED_RECORDS, writeObjectCount);
}
