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
        /// <summary>
        /// Allows a record to be loaded although it was appended. Despite its name, this method checks nothing.
        /// </summary>
        public static void CheckLoadOverflow(ObjectDeserializeData record) => record.LoadOverflow = true;

        /// <summary>
        /// Loads all unlinked objects, and adds the topmost of them to the output. Nothing in the game calls this, and it is only kept for
        /// compatibility.
        /// </summary>
        public static void LoadUnlinkedGameObjects(
            SimpleList<GameObject> output, IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            List<GameObject> unlinked = LoadRemainingGameObjects(loadedObjects, tree);
            LoadAppendedGameObjects(unlinked, output, loadedObjects, tree);
        }

        /// <summary>Loads the rest of a block, in an order that matters.</summary>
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
            AddTopmost(unlinked, output);
            tree.LoadAllObjectsOfType(typeof(Component));
        }

        /// <summary>Loads all unlinked GameObjects that may be loaded now.</summary>
        /// <returns>
        /// The objects that no call has returned before. An appended object may have been loaded already, together with another one that
        /// contains it or refers to it.
        /// </returns>
        private static List<GameObject> LoadRemainingGameObjects(
            IntDictionary<ObjectDeserializeData> loadedObjects, DeserializationTree tree)
        {
            var found = new List<GameObject>();
            loadedObjects.Foreach(record =>
            {
                if (record.GetObjectType() != typeof(GameObject)) return;
                bool isLinkedOrReturned = record.WasDeserialized && !record.IsOverflow;
                if (isLinkedOrReturned) return;

                // For an appended object, GetObject returns null until such objects may be loaded. So only the last call returns them.
                if (record.GetObject(tree, DeserializeLoadFlags.RootObjectLoad) is GameObject loaded) found.Add(loaded);
            });
            return found;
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
