namespace Quorrel;

/// <summary>
/// Saves several GameObjects, with everything below them, as one block of a file, and loads such a block:
/// [identifiers of the saved objects][number of records][records][records that were appended later].
/// </summary>
/// <remarks>
/// The saved objects are the roots of a load. All other objects are found from them: as children, or because a field refers to them. An
/// object that no root leads to is called unlinked. It was either appended to the file later, or it lay in an object that was deleted from
/// the file. Names with "Overflow" are about appended records.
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

    /// <summary>Loads all objects and components that no load has reached yet.</summary>
    public static void LoadGameObjectsAndComponents(
        DeserializationTree tree, UIntDictionary<ObjectDeserializeData>? loadedObjects)
    {
        tree.LoadAllObjectsOfType(typeof(GameObject));
        tree.LoadAllObjectsOfType(typeof(Component));
    }

    /// <summary>The second step of a load, after the roots and their children: loads the components and the unlinked objects.</summary>
    /// <param name="unlinkedGameObjects">Receives the topmost unlinked objects. With null, none is loaded.</param>
    /// <param name="loadComponentsInitially">
    /// Whether the components are loaded before the appended objects. This doesn't matter for a file that has only appended objects.
    /// </param>
    public sealed class ComponentLoader(SimpleList<GameObject>? unlinkedGameObjects, bool loadComponentsInitially)
    {
        /// <summary>Allows an appended record to be loaded. Despite its name, this method checks nothing.</summary>
        public static void CheckLoadOverflow(ObjectDeserializeData record) => record.LoadOverflow = true;

        /// <summary>Loads all unlinked objects, and adds the topmost of them to the output.</summary>
        public static void LoadUnlinkedGameObjects(
            SimpleList<GameObject> output, IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            List<GameObject> unlinked = LoadRemainingGameObjects(loadedObjects, tree);
            LoadAppendedGameObjects(unlinked, output, loadedObjects, tree);
        }

        /// <summary>Loads all that is left, in an order that matters.</summary>
        public void LoadComponents(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects)
        {
            // 1. The unlinked objects that were not appended. A component that doesn't find its object is given up, so they come first.
            List<GameObject> unlinked = unlinkedGameObjects is null ? [] : LoadRemainingGameObjects(loadedObjects, tree);

            // 2. The components of all these objects.
            if (loadComponentsInitially) tree.LoadAllObjectsOfType(typeof(Component));

            // 3. The appended objects. A toy that was taken to another room and back is such an object, and its former socket still refers
            // to it. If the toy were loaded before the socket, it would be in the socket again, and not arrive in this room.
            if (unlinkedGameObjects is not null) LoadAppendedGameObjects(unlinked, unlinkedGameObjects, loadedObjects, tree);
        }

        /// <summary>Loads the appended objects, and all components that are not loaded yet.</summary>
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

        /// <summary>Loads all unlinked GameObjects that may be loaded now.</summary>
        /// <returns>
        /// The objects that were not returned before. They include appended objects that lie in other appended ones, and so were loaded
        /// together with these.
        /// </returns>
        private static List<GameObject> LoadRemainingGameObjects(
            IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            var found = new List<GameObject>();
            loadedObjects.Foreach(record =>
            {
                if (record.GetObjectType() != typeof(GameObject)) return;
                bool isKnown = record.WasDeserialized && !record.IsOverflow; // a root leads to the object, or it was returned before
                if (isKnown) return;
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
