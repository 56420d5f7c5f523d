namespace Framework.Core;

/// <summary>Lists the identifiers of an object and everything below it, and writes these objects into files.</summary>
internal static class HierarchyRecords
{
    private const int USUAL_RECORDS_PER_OBJECT = 4; // one for the game object itself, and one for each of its three components
    private const int EXPECTED_RECORDS = 1024; // in the hierarchy of one thing; more are possible

    /// <summary>
    /// Lists the identifiers of an object, of all objects below it and of all their components. Those that have no identifier yet are given
    /// one.
    /// </summary>
    /// <returns>
    /// The identifiers of the last component first, and that of each game object just before its transform's. An object with a transform
    /// and a collider gives: collider, game object, transform. New identifiers are given in this order, so it decides which object gets
    /// which.
    /// </returns>
    public static List<int> IdentifiersOf(this RuntimeAssetDatabase database, GameObject top)
    {
        List<Component> components = top.GetComponentsBelow<Component>(includeInactive: true);
        var identifiers = new List<int>(2 * components.Count); // enough even for objects that have only a transform
        for (int i = components.Count - 1; i >= 0; i--)
        {
            Component component = components[i];
            bool isTransform = ReferenceEquals(component, component.Transform); // each game object has one
            if (isTransform) identifiers.Add(database.GetIdentifier(component.GameObject.InstanceId));
            identifiers.Add(database.GetIdentifier(component.InstanceId));
        }
        return identifiers;
    }

    /// <summary>Returns the identifiers of several objects, of all objects below them and of all their components.</summary>
    public static NonZeroIntSet IdentifierSetOf(this RuntimeAssetDatabase database, IReadOnlyCollection<GameObject> tops)
    {
        int expectedRecords = USUAL_RECORDS_PER_OBJECT * tops.Sum(top => top.Transform.TreeSize);
        var identifiers = new NonZeroIntSet(2 * expectedRecords); // a set that is half empty is fast
        foreach (int identifier in tops.SelectMany(database.IdentifiersOf)) identifiers.Insert(identifier);
        return identifiers;
    }

    /// <summary>Writes the records of an object and of all that is below it.</summary>
    /// <param name="writeRecordCount">Whether the number of records comes first.</param>
    public static void WriteHierarchy(this SerializationTree tree, Stream stream, GameObject top, bool writeRecordCount) =>
        tree.WriteObject(stream, top, EXPECTED_RECORDS, writeRecordCount);
}
