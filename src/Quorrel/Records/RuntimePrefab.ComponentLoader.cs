namespace Quorrel;

// The order in which the objects of a block are loaded, after its roots.
public static partial class RuntimePrefab
{
    /// <summary>The second step of a load, after the roots and their children: loads the components and the unlinked objects.</summary>
    /// <param name="unlinkedGameObjects">Receives the topmost unlinked objects. With null, none is loaded.</param>
    /// <param name="loadComponentsInitially">
    /// Whether the components are loaded before the appended objects. A file that has only appended objects doesn't need this, because
    /// their components can't be loaded earlier than they.
    /// </param>
    public sealed class ComponentLoader(SimpleList<GameObject>? unlinkedGameObjects, bool loadComponentsInitially)
    {
        /// <summary>Loads the rest of a block, in an order that matters.</summary>
        public void LoadComponents(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects)
        {
            // 1. The unlinked objects that were not appended. A component that doesn't find its object is given up, so they come first.
            List<GameObject> unlinked = unlinkedGameObjects is null ? [] : LoadUnlinkedObjects(loadedObjects, tree);

            // 2. The components of all these objects.
            if (loadComponentsInitially) tree.LoadAllObjectsOfType(typeof(Component));
            if (unlinkedGameObjects is null) return;

            // 3. The appended objects. A toy that was taken to another room and back is such an object, and its former socket still refers
            // to it. If the toy were loaded before the socket, it would be in the socket again, and not arrive in this room.
            List<GameObject> appended = LoadAppendedObjects(loadedObjects, tree);
            AddTopmost([.. unlinked, .. appended], unlinkedGameObjects);

            // 4. All components that are not loaded yet.
            tree.LoadAllObjectsOfType(typeof(Component));
        }

        /// <summary>Allows a record to be loaded although it was appended. Despite its name, this method checks nothing.</summary>
        public static void CheckLoadOverflow(ObjectDeserializeData record) => record.LoadOverflow = true;

        /// <summary>
        /// Loads all unlinked objects and all components, and adds the topmost of the unlinked objects to the output. Nothing in the game
        /// calls this, and it is only kept for compatibility.
        /// </summary>
        public static void LoadUnlinkedGameObjects(
            SimpleList<GameObject> output, IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree) =>
            new ComponentLoader(output, loadComponentsInitially: false).LoadComponents(tree, loadedObjects);

        /// <summary>Loads the objects that were not appended, and that no loaded object contains or refers to.</summary>
        private static List<GameObject> LoadUnlinkedObjects(IntDictionary<ObjectDeserializeData> records, DeserializationTree tree)
        {
            var unlinked = new List<GameObject>();
            records.Foreach(record =>
            {
                if (!record.IsOverflow && !record.WasDeserialized) AddGameObject(record, tree, unlinked);
            });
            return unlinked;
        }

        /// <summary>Loads the appended objects. Returns all of them, also those that lie in others.</summary>
        private static List<GameObject> LoadAppendedObjects(IntDictionary<ObjectDeserializeData> records, DeserializationTree tree)
        {
            records.Foreach(CheckLoadOverflow); // for all first, because appended objects can refer to each other
            var appended = new List<GameObject>();
            records.Foreach(record =>
            {
                if (record.IsOverflow) AddGameObject(record, tree, appended);
            });
            return appended;
        }

        /// <summary>Adds the object of a record to a list, if it is a GameObject. Loads it if it isn't loaded yet.</summary>
        private static void AddGameObject(ObjectDeserializeData record, DeserializationTree tree, List<GameObject> output)
        {
            if (record.GetObjectType() != typeof(GameObject)) return;
            if (record.GetObject(tree, DeserializeLoadFlags.RootObjectLoad) is GameObject loaded) output.Add(loaded);
        }

        /// <summary>Adds those of the objects to the output that lie in none of the others.</summary>
        private static void AddTopmost(List<GameObject> objects, SimpleList<GameObject> output)
        {
            HashSet<GameObject> all = [.. objects];
            foreach (GameObject candidate in objects)
            {
                bool isInScene = candidate.Scene.IsValid; // templates aren't
                if (isInScene && !LiesBelowAny(candidate, all)) output.Add(candidate);
            }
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
