namespace Quorrel;

/// <summary>A set of root objects as one body of a file: [root identifiers][count][records][records appended later].</summary>
public static class RuntimePrefab
{
    /// <summary>Writes a body and leaves the stream just behind its count.</summary>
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

    /// <summary>Loads a whole body and returns its roots in their stored order, null for a deleted one.</summary>
    /// <param name="unlinkedGameObjects">Receives the topmost objects that no root leads to; null leaves those unloaded.</param>
    public static GameObject?[] DeserializeGameObjects(
        SerializationReader reader,
        RuntimeAssetDatabase assetDatabase,
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        SimpleList<GameObject>? unlinkedGameObjects,
        Action? beforeWaking = null)
    {
        var tree = new DeserializationTree(reader, assetDatabase);
        int[] roots = reader.ReadIntArrayField() ?? [];
        var loader = new ComponentLoader(unlinkedGameObjects, loadComponentsInitially: true);
        BeforeLoadCompleted finish = loader.LoadComponents;
        return tree.LoadObjects<GameObject>(out loadedObjects, finish + ((_, _) => beforeWaking?.Invoke()), roots);
    }

    /// <summary>Loads only the given objects of a body, each as a root.</summary>
    public static GameObject?[] DeserializePartGameObjects(
        SerializationReader reader,
        RuntimeAssetDatabase assetDatabase,
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        int[] runtimeIdentifiers)
    {
        var tree = new DeserializationTree(reader, assetDatabase);
        reader.IgnoreField();
        return tree.LoadObjects<GameObject>(out loadedObjects, LoadComponentsWithoutUnlinked, runtimeIdentifiers);
    }

    /// <summary>Deletes records in the reader's buffer and says whether there were any. A damaged body is left alone.</summary>
    public static bool RemoveIdentifiersFromGameObjects(SerializationReader reader, NonZeroIntSet identifiers)
    {
        try
        {
            reader.IgnoreField();
        }
        catch (DamagedDataException)
        {
            return false;
        }
        return DeserializationTree.RemoveObjects(reader, identifiers);
    }

    public static void LoadComponentsWithoutUnlinked(
        DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects) =>
        tree.LoadAllObjectsOfType(typeof(Component));

    public static void LoadGameObjectsAndComponents(
        DeserializationTree tree, UIntDictionary<ObjectDeserializeData>? loadedObjects)
    {
        tree.LoadAllObjectsOfType(typeof(GameObject));
        tree.LoadAllObjectsOfType(typeof(Component));
    }

    /// <summary>The step of a load that follows the roots: their components, then the objects that no root leads to.</summary>
    public sealed class ComponentLoader(SimpleList<GameObject>? unlinkedGameObjects, bool loadComponentsInitially)
    {
        public static void CheckLoadOverflow(ObjectDeserializeData record) => record.LoadOverflow = true;

        /// <summary>Loads the appended and the orphaned objects, and adds the topmost of them to the output.</summary>
        public static void LoadUnlinkedGameObjects(
            SimpleList<GameObject> output, IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            List<GameObject> found = LoadGameObjects(loadedObjects, tree);
            LoadAppendedGameObjects(found, output, loadedObjects, tree);
        }

        public void LoadComponents(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects)
        {
            // Orphans first: a component looks for its object only once. What was appended must wait, or a socket would
            // find the toy again that has left it, been away and come back.
            List<GameObject> orphans = unlinkedGameObjects is null ? [] : LoadGameObjects(loadedObjects, tree);
            if (loadComponentsInitially) tree.LoadAllObjectsOfType(typeof(Component));
            if (unlinkedGameObjects is not null) LoadAppendedGameObjects(orphans, unlinkedGameObjects, loadedObjects, tree);
        }

        private static void LoadAppendedGameObjects(
            List<GameObject> found,
            SimpleList<GameObject> output,
            IntDictionary<ObjectDeserializeData> loadedObjects,
            DeserializationTree tree)
        {
            loadedObjects.Foreach(CheckLoadOverflow);
            found.AddRange(LoadGameObjects(loadedObjects, tree));

            HashSet<GameObject> all = [.. found];
            foreach (GameObject candidate in found)
            {
                if (candidate.Scene.IsValid && !LiesBelowAny(candidate, all)) output.Add(candidate);
            }
            tree.LoadAllObjectsOfType(typeof(Component));
        }

        /// <summary>Loads those that no load has reached yet, and gives them with the appended ones that one has.</summary>
        private static List<GameObject> LoadGameObjects(
            IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            var found = new List<GameObject>();
            loadedObjects.Foreach(record =>
            {
                if ((record.WasDeserialized && !record.IsOverflow) || record.GetObjectType() != typeof(GameObject)) return;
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
