namespace Framework.Core;

/// <summary>
/// Loads one room from its files, for a <see cref="RoomSaver"/>. Also loads shareables: people and things with a file of their own.
/// </summary>
/// <remarks>
/// Things that were sent to the room since its last save are called unlinked, because no root object of the room leads to them. They are
/// appended to the room's file or, if the room has none yet, wait in a file of appended objects.
/// </remarks>
public sealed partial class RoomLoadHandler(
    RoomSaver roomSaver, RoomManager roomManager, SaveManager saveManager, int roomIdentifier)
{
    private int _loadCount; // numbers the names of the scenes

    private RuntimeAssetDatabase Database => roomManager.AssetDatabase;

    /// <summary>Reads the identifiers of all objects that are at home in a room.</summary>
    public static NonZeroIntSet LoadInitialIdentifiers(string path) => InitialIdentifiers.Read(path);

    /// <inheritdoc cref="LoadSaveHierarchyFromSave"/>
    public Scene LoadFromDisk(string originalSceneName) =>
        LoadSaveHierarchyFromSave(saveManager.GetRoomFilePath(roomIdentifier), originalSceneName);

    /// <summary>Rebuilds the room in a new scene, and places what was sent there since the last save.</summary>
    /// <returns>An invalid scene if the file is damaged. The file is set aside then, and the room has to start anew.</returns>
    /// <remarks>If anything else fails, this throws. It leaves no scene behind then, and sets no file aside.</remarks>
    public Scene LoadSaveHierarchyFromSave(string file, string originalSceneName)
    {
        var reader = new SerializationReader(SaveFiles.Settled.ReadAllBytes(file));
        roomSaver.LoadedUnlinked = ""; // the new scene has nothing from the file of appended objects yet

        Scene activeBefore = Scenes.Active;
        Scene scene = Scenes.CreateScene($"{originalSceneName}Load({_loadCount++})");
        Scenes.Active = scene;
        try
        {
            var unlinked = new SimpleList<GameObject>(1); // receives what was appended to the file
            RuntimePrefab.DeserializeGameObjects(reader, Database, out _, unlinked, () => roomSaver.BeforeWaking?.Invoke(scene));
            Guarded.Call(() => roomSaver.LoadFavorites(scene), roomManager);
            roomSaver.HandleUnlinkedObjects(unlinked);
            return scene;
        }
        catch (Exception error)
        {
            Discard(scene);
            if (error is not DamagedDataException) throw;

            RoomFile.RescueAppended(file); // what was sent here waits for the new room

            // The room's own file is set aside last. If the game is killed before that, the next start finds the damaged file again, and
            // repeats these steps.
            SaveFiles.SetAside(Path.ChangeExtension(file, SaveManager.InitialIdentifiersExtension));
            SaveFiles.SetAsideDamaged(file, error);
            return default;
        }
        finally
        {
            Scenes.Active = activeBefore;
        }
    }

    /// <summary>
    /// Loads the things that were sent to the room before it had a file, and places them. The room has to be the current one, and its own
    /// things have to be loaded. If the file in which the others wait is damaged, it is set aside.
    /// </summary>
    public void LoadUnlinked()
    {
        string file = RoomFile.AppendedPathOf(saveManager.GetRoomFilePath(roomIdentifier));
        if (!SaveFiles.Settled.FileExists(file)) return;

        var unlinked = new SimpleList<GameObject>(1); // receives the things

        // The file has nothing but arrivals, so no other components have to be loaded before theirs.
        var componentLoader = new RuntimePrefab.ComponentLoader(unlinked, loadComponentsInitially: false);
        var tree = new DeserializationTree(new SerializationReader(SaveFiles.Current.ReadAllBytes(file)), Database);

        // The arrivals are loaded into a scene of their own, because BeforeWaking adds components to everything in a scene. The things in
        // the room's scene have theirs already.
        Scene activeBefore = Scenes.Active;
        Scene arrivals = Scenes.CreateScene($"Arrivals({_loadCount++})");
        Scenes.Active = arrivals;
        try
        {
            tree.LoadObjects<GameObject>(out _, AddComponents, []);

            // Only what is in the room's scene is saved with the room.
            foreach (GameObject arrival in arrivals.GetRoots()) Scenes.Move(arrival, roomManager.CurrentRoom!.SaveScene);
        }
        catch (DamagedDataException damage)
        {
            SaveFiles.SetAsideDamaged(file, damage);
            return;
        }
        finally
        {
            Scenes.Active = activeBefore;
            Scenes.UnloadSceneAsync(arrivals);
        }
        roomSaver.LoadedUnlinked = file; // the next save of the room deletes this file
        roomSaver.HandleUnlinkedObjects(unlinked);

        void AddComponents(DeserializationTree currentTree, IntDictionary<ObjectDeserializeData> records)
        {
            componentLoader.LoadComponents(currentTree, records);
            roomSaver.BeforeWaking?.Invoke(arrivals);
        }
    }

    private static void Discard(Scene halfBuilt)
    {
        foreach (GameObject root in halfBuilt.GetRoots()) Object.DestroyNow(root);
        Scenes.UnloadSceneAsync(halfBuilt);
    }
}
