namespace Quorrel;

/// <summary>
/// Saves several GameObjects, with everything below them, as one block of a file, and loads such a block:
/// [identifiers of the saved objects][number of records][records][records that were appended later].
/// </summary>
/// <remarks>
/// The saved objects are the roots of a load. All other objects are found from them: as children, or because a field refers to them.
/// </remarks>
public static class RuntimePrefab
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
    /// Receives the objects that no root leads to, such as appended ones. Only the topmost are listed, and not what lies below them. With
    /// null, such objects are not loaded.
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
    public static void LoadComponentsWithoutUnlinked(
        DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects) =>
        tree.LoadAllObjectsOfType(typeof(Component));

    /// <summary>Loads all objects and components that no load has reached yet.</summary>
    public static void LoadGameObjectsAndComponents(
        DeserializationTree tree, UIntDictionary<ObjectDeserializeData>? loadedObjects)
    {
        tree.LoadAllObjectsOfType(typeof(GameObject));
        tree.LoadAllObjectsOfType(typeof(Component));
    }

    /// <summary>
    /// The second step of a load, after the roots and their children: loads the components, and the unlinked objects, which no root leads
    /// to. An unlinked object was either appended to the file, or it lay in an object that has been deleted from the file.
    /// </summary>
    public sealed class ComponentLoader(SimpleList<GameObject>? unlinkedGameObjects, bool loadComponentsInitially)
    {
        /// <summary>Allows a record to be loaded even if it was appended to the file later.</summary>
        public static void CheckLoadOverflow(ObjectDeserializeData record) => record.LoadOverflow = true;

        /// <summary>Loads all unlinked objects, and adds the topmost of them to the output.</summary>
        public static void LoadUnlinkedGameObjects(
            SimpleList<GameObject> output, IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            List<GameObject> unlinked = LoadRemainingGameObjects(loadedObjects, tree);
            LoadAppendedGameObjects(unlinked, output, loadedObjects, tree);
        }

        public void LoadComponents(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects)
        {
            // A component that doesn't find its object is given up, so all objects come before the components.
            List<GameObject> unlinked = unlinkedGameObjects is null ? [] : LoadRemainingGameObjects(loadedObjects, tree);
            if (loadComponentsInitially) tree.LoadAllObjectsOfType(typeof(Component));

            // Appended objects come last. The socket of a toy still refers to it, even if the toy was in another room since. If the toy
            // were loaded before the socket, it would be in the socket again, and not arrive in this room.
            if (unlinkedGameObjects is not null) LoadAppendedGameObjects(unlinked, unlinkedGameObjects, loadedObjects, tree);
        }

        /// <summary>Loads the appended objects and the remaining components.</summary>
        /// <param name="unlinked">The unlinked objects that are loaded already.</param>
        /// <param name="output">Receives the topmost of all unlinked objects.</param>
        private static void LoadAppendedGameObjects(
            List<GameObject> unlinked,
            SimpleList<GameObject> output,
            IntDictionary<ObjectDeserializeData> loadedObjects,
            DeserializationTree tree)
        {
            loadedObjects.Foreach(CheckLoadOverflow);
            unlinked.AddRange(LoadRemainingGameObjects(loadedObjects, tree));

            HashSet<GameObject> all = [.. unlinked];
            foreach (GameObject candidate in unlinked)
            {
                if (candidate.Scene.IsValid && !LiesBelowAny(candidate, all)) output.Add(candidate);
            }
            tree.LoadAllObjectsOfType(typeof(Component));
        }

        /// <summary>Loads all GameObjects that may be loaded and have not been.</summary>
        /// <returns>These objects, and the appended ones that were loaded before, because another appended object contains them.</returns>
        private static List<GameObject> LoadRemainingGameObjects(
            IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            var found = new List<GameObject>();
            loadedObjects.Foreach(record =>
            {
                if (record.GetObjectType() != typeof(GameObject)) return;
                if (record.WasDeserialized && !record.IsOverflow) return; // a root leads to the object, or it was found earlier
                if (record.GetObject(tree, DeserializeLoadFlags.RootObjectLoad) is GameObject loaded) found.Add(loaded);
            });
            return found;
        }

        private static bool LiesBelowAny(GameObject gameObject, HashSet<GameObject> others)
        {
            for (Transform? above = gameObject.Transform.Parent; above != null; above = above.Parent)
            {
                if (others.Contains(above.GameObject)) return true;
            }
            return false;
        }
    }
}
