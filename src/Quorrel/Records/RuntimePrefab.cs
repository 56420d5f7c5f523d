namespace Quorrel;

/// <summary>
/// Saves several GameObjects, with everything below them, as one block of a file, and loads such a block:
/// [identifiers of the saved objects][number of records][records][records that were appended later].
/// </summary>
/// <remarks>
/// The saved objects are the roots of a load. All other objects are found from them: as children, or because a field refers to them. An
/// object that no root leads to is called unlinked. It was either appended to the file later, or it lay in an object that was deleted from
/// the file. In names, appended objects are also called overflow, and a block is called a prefab, though it has nothing to do with
/// templates.
/// </remarks>
public static partial class RuntimePrefab
{
    /// <summary>Writes a block, and leaves the stream right behind the number of records.</summary>
    public static void SerializeGameObjects(
        Stream stream, SerializationWriter writer, RuntimeAssetDatabase assetDatabase, IReadOnlyList<GameObject> gameObjects) =>
        SerializeGameObjects(stream, new SerializationTree(writer, assetDatabase), gameObjects);

    /// <inheritdoc cref="SerializeGameObjects(Stream, SerializationWriter, RuntimeAssetDatabase, IReadOnlyList{GameObject})"/>
    public static void SerializeGameObjects(Stream stream, SerializationTree tree, IReadOnlyList<GameObject> gameObjects)
    {
        RuntimeAssetDatabase assetDatabase = tree.GetAssetDatabase();
        tree.writer.WriteIntArray([.. gameObjects.Select(root => assetDatabase.GetIdentifier(root.InstanceId))]);
        tree.writer.FlushContent(stream);
        tree.WriteObjects(stream, gameObjects, gameObjects.Count, capacity: gameObjects.Count, writeObjectCount: true);
    }

    /// <summary>Loads a whole block.</summary>
    /// <param name="unlinkedGameObjects">
    /// Receives the unlinked objects. Only the topmost are listed, and not what lies below them. With null, such objects are not loaded.
    /// </param>
    /// <param name="beforeWaking">Called when everything is loaded, and before any object is switched on.</param>
    /// <returns>The roots in the order in which they were saved; null for those that were deleted from the file.</returns>
    public static GameObject?[] DeserializeGameObjects(
        SerializationReader reader,
        RuntimeAssetDatabase assetDatabase,
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        SimpleList<GameObject>? unlinkedGameObjects,
        Action? beforeWaking = null)
    {
        var tree = new DeserializationTree(reader, assetDatabase);
        int[] roots = reader.ReadIntArrayField() ?? [];
        var componentLoader = new ComponentLoader(unlinkedGameObjects, loadComponentsInitially: true);
        return tree.LoadObjects<GameObject>(out loadedObjects, LoadTheRest, roots);

        void LoadTheRest(DeserializationTree currentTree, IntDictionary<ObjectDeserializeData> records)
        {
            componentLoader.LoadComponents(currentTree, records);
            beforeWaking?.Invoke();
        }
    }

    /// <summary>Loads only the objects with these identifiers from a block, and everything below them.</summary>
    public static GameObject?[] DeserializePartGameObjects(
        SerializationReader reader,
        RuntimeAssetDatabase assetDatabase,
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        int[] runtimeIdentifiers)
    {
        var tree = new DeserializationTree(reader, assetDatabase);
        reader.IgnoreField(); // the identifiers of all roots
        return tree.LoadObjects<GameObject>(out loadedObjects, LoadComponentsWithoutUnlinked, runtimeIdentifiers);
    }

    /// <summary>Deletes objects from a block in the reader's buffer. Leaves a damaged block as it is.</summary>
    /// <returns>Whether the block had any of these objects.</returns>
    public static bool RemoveIdentifiersFromGameObjects(SerializationReader reader, NonZeroIntSet identifiers)
    {
        try
        {
            reader.IgnoreField(); // the identifiers of the roots
        }
        catch (DamagedDataException)
        {
            return false;
        }
        return DeserializationTree.RemoveObjects(reader, identifiers);
    }

    /// <summary>Loads the components of the objects that are loaded. This can be passed to a load as its last step.</summary>
    /// <param name="loadedObjects">Not needed here, but <see cref="BeforeLoadCompleted"/> has this parameter.</param>
    public static void LoadComponentsWithoutUnlinked(
        DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects) =>
        tree.LoadAllObjectsOfType(typeof(Component));

    /// <summary>
    /// Loads all objects and components that the load has not reached yet. Nothing in the game calls this, and it is only kept for
    /// compatibility.
    /// </summary>
    /// <param name="loadedObjects">Not needed here.</param>
    public static void LoadGameObjectsAndComponents(
        DeserializationTree tree, UIntDictionary<ObjectDeserializeData>? loadedObjects)
    {
        tree.LoadAllObjectsOfType(typeof(GameObject));
        tree.LoadAllObjectsOfType(typeof(Component));
    }
}
