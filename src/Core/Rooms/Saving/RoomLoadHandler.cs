namespace Framework.Core;

/// <summary>The reading half of a <see cref="RoomSaver"/>.</summary>
public sealed partial class RoomLoadHandler(
    RoomSaver roomSaver, RoomManager roomManager, SaveManager saveManager, int roomIdentifier)
{
    private int _loadCount;

    private RuntimeAssetDatabase Database => roomManager.AssetDatabase;

    public static NonZeroIntSet LoadInitialIdentifiers(string path) => InitialIdentifiers.Read(path);

    /// <inheritdoc cref="LoadSaveHierarchyFromSave"/>
    public Scene LoadFromDisk(string originalSceneName) =>
        LoadSaveHierarchyFromSave(saveManager.GetRoomFilePath(roomIdentifier), originalSceneName);

    /// <summary>Rebuilds the room in a new scene, and places what has arrived since it was saved.</summary>
    /// <returns>An invalid scene if the file was damaged: it is set aside, and the room has to start anew.</returns>
    /// <remarks>Any other error is passed on; it leaves no scene behind and no file set aside.</remarks>
    public Scene LoadSaveHierarchyFromSave(string file, string originalSceneName)
    {
        var reader = new SerializationReader(SaveFiles.Settled.ReadAllBytes(file));
        roomSaver.LoadedUnlinked = "";

        Scene activeBefore = Scenes.Active;
        Scene scene = Scenes.Active = Scenes.CreateScene($"{originalSceneName}Load({_loadCount++})");
        try
        {
            var unlinked = new SimpleList<GameObject>(1);
            RuntimePrefab.DeserializeGameObjects(reader, Database, out _, unlinked, () => roomSaver.BeforeWaking?.Invoke(scene));
            Guarded.Call(() => roomSaver.LoadFavorites(scene), roomManager);
            roomSaver.HandleUnlinkedObjects(unlinked);
            return scene;
        }
        catch (Exception error)
        {
            Discard(scene);
            if (error is not DamagedDataException) throw;

            RoomFile.RescueAppended(file);

            // The room file last: for as long as it is there, a start after a kill comes back to this place.
            SaveFiles.SetAside(Path.ChangeExtension(file, SaveManager.InitialIdentifiersExtension));
            SaveFiles.SetAsideDamaged(file, error);
            return default;
        }
        finally
        {
            Scenes.Active = activeBefore;
        }
    }

    /// <summary>Brings in what was sent to the room before it had a file. A damaged file of those is set aside.</summary>
    public void LoadUnlinked()
    {
        string file = RoomFile.AppendedPathOf(saveManager.GetRoomFilePath(roomIdentifier));
        if (!SaveFiles.Settled.FileExists(file)) return;

        var unlinked = new SimpleList<GameObject>(1);
        BeforeLoadCompleted finish = new RuntimePrefab.ComponentLoader(unlinked, loadComponentsInitially: false).LoadComponents;
        var tree = new DeserializationTree(new SerializationReader(SaveFiles.Current.ReadAllBytes(file)), Database);

        // They are fitted by themselves, for what stands in the room has been fitted already.
        Scene activeBefore = Scenes.Active;
        Scene arrivals = Scenes.Active = Scenes.CreateScene($"Arrivals({_loadCount++})");
        try
        {
            tree.LoadObjects<GameObject>(out _, finish + ((_, _) => roomSaver.BeforeWaking?.Invoke(arrivals)), []);

            // What no surface or socket adopts would otherwise stay outside the room, and be saved by nobody.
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
        roomSaver.LoadedUnlinked = file;
        roomSaver.HandleUnlinkedObjects(unlinked);
    }

    private static void Discard(Scene halfBuilt)
    {
        foreach (GameObject root in halfBuilt.GetRoots()) Object.DestroyNow(root);
        Scenes.UnloadSceneAsync(halfBuilt);
    }
}
