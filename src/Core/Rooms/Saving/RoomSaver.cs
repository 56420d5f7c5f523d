namespace Framework.Core;

/// <summary>Keeps one room in its files, and sends things from it to the files of other rooms.</summary>
/// <remarks>A save and a move are each one transaction: one that throws has changed no file and destroyed no object.</remarks>
public sealed partial class RoomSaver
{
    private const int MOVE_BUFFER_SIZE = 1024;

    /// <summary>Asked in order to take an arrival: the object, its identifier, and whether this room first had it.</summary>
    public Interogation<GameObject, int, bool> handledUnlinked = new();

    private readonly SaveManager _saveManager;
    private readonly RoomSaveHandler _roomSaveHandler;
    private readonly RoomLoadHandler _roomLoadHandler;
    private readonly RoomManager _roomManager;
    private readonly int _roomIdentifier;

    public RoomSaver(SaveManager saveManager, RoomManager roomManager, int roomIdentifier)
    {
        (_saveManager, _roomManager, _roomIdentifier) = (saveManager, roomManager, roomIdentifier);
        _roomSaveHandler = new RoomSaveHandler(this, roomManager, saveManager, roomIdentifier);
        _roomLoadHandler = new RoomLoadHandler(this, roomManager, saveManager, roomIdentifier);
    }

    /// <summary>The file of appended objects that are now in the room, for the next save to delete; or empty.</summary>
    public string LoadedUnlinked { get; set; } = "";

    /// <summary>
    /// What other files are to say once the room is saved as it is now, in the same commit: that a toy was delivered, which a
    /// stop before that would take away again.
    /// </summary>
    public List<Action> WithNextSave { get; } = [];

    /// <summary>Given the room as it was read from its file, while all of it is still switched off.</summary>
    public Action<Scene>? BeforeWaking { get; init; }

    private RuntimeAssetDatabase Database => _roomManager.AssetDatabase;

    /// <summary>The file of initial identifiers that holds this one, which names the room that first had the object.</summary>
    /// <exception cref="IOException">None does, but some cannot be read.</exception>
    public static string? GetInitialIdentifiersFileFromIdentifier(string directoryToSearch, int identifierToFind) =>
        InitialIdentifiers.FindFile(directoryToSearch, identifierToFind);

    public static void DeleteIdentifiersFromRoomFile(string file, NonZeroIntSet identifiers) =>
        RoomFile.StrikeOut(file, identifiers);

    /// <summary>Adds an object to a room's file or, while the room has none, to its file of appended objects.</summary>
    public static void AppendGameObjectToRoomFile(GameObject toAppend, SerializationTree serializationTree, string roomFile) =>
        RoomFile.Append(toAppend, serializationTree, roomFile);

    public bool IsRoomSaved() => SaveFiles.Settled.FileExists(_saveManager.GetRoomFilePath(_roomIdentifier));

    public void Save(Scene saveScene)
    {
        // A first save comes before the appended objects are read: those that an earlier world read are not these.
        if (!IsRoomSaved()) LoadedUnlinked = "";

        string unlinkedBefore = LoadedUnlinked;
        LoadedShareableData[] shareablesBefore = [.. LoadedShareableObjects.AsSpan().ToArray().Select(data => data.Copy())];
        SaveTransaction.Run(
            () =>
            {
                _roomSaveHandler.Save(saveScene);
                WithNextSave.ForEach(write => write());
            },
            whenDone: WithNextSave.Clear,
            whenFailed: () =>
            {
                // The old files still hold what this save took over from them, so the next one must take it over again.
                LoadedUnlinked = unlinkedBefore;
                LoadedShareableObjects.Clear();
                LoadedShareableObjects.AddArray(shareablesBefore);
            });
    }

    /// <inheritdoc cref="RoomLoadHandler.LoadSaveHierarchyFromSave"/>
    public Scene LoadFromDisk(string originalSceneName) => _roomLoadHandler.LoadFromDisk(originalSceneName);

    /// <inheritdoc cref="RoomLoadHandler.LoadUnlinked"/>
    public void LoadUnlinked() => _roomLoadHandler.LoadUnlinked();

    /// <summary>Offers each arrival to the handlers; a visitor that none takes goes home.</summary>
    public void HandleUnlinkedObjects(SimpleList<GameObject> unlinked)
    {
        if (unlinked.Count == 0) return;

        // Without the file the room must still open; its next save writes one.
        string path = _saveManager.GetInitialIdentifiersFilePath(_roomIdentifier);
        using NonZeroIntSet own = SaveFiles.Current.FileExists(path) ? RoomLoadHandler.LoadInitialIdentifiers(path) : new(0);
        foreach (GameObject arrival in unlinked.AsSpan())
        {
            if (arrival == null) continue;
            int identifier = Database.GetIdentifier(arrival.InstanceId);
            bool isOwn = own.Contains(identifier);
            if (handledUnlinked.AnyTrue(arrival, identifier, isOwn)) continue;

            if (isOwn) Debug.LogError($"{GetType()} Unlinked GameObject original from this game was not handled: {arrival}");
            else SendHome(arrival, identifier);
        }
    }

    public void DeleteUnlinked()
    {
        if (LoadedUnlinked == "") return;
        if (SaveFiles.Current.FileExists(LoadedUnlinked)) SaveFiles.Current.DeleteFile(LoadedUnlinked);
        LoadedUnlinked = "";
    }

    public void MoveGameObjectToRoom(GameObject objectToMove, string roomName) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(roomName.GetInt32Hash()));

    public void MoveGameObjectToRoom(GameObject objectToMove, Room room) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(room.RoomIdentifier));

    /// <summary>Strikes an object and all below it out of every file, adds it to this one, and destroys it.</summary>
    public void InternalMoveGameObjectToRoom(GameObject objectToMove, string roomPath)
    {
        using NonZeroIntSet identifiers = Database.IdentifierSetOf(objectToMove);
        foreach (LoadedShareableData loaded in LoadedShareableObjects.AsSpan())
        {
            foreach (int destroyed in loaded.FindDestroyedOf(objectToMove)) identifiers.Insert(destroyed);
        }

        SaveTransaction.Run(() =>
        {
            DeleteIdentifiersFromAllRooms(identifiers);
            DeleteIdentifiersFromAllShareables(identifiers);
            var tree = new SerializationTree(new SerializationWriter(MOVE_BUFFER_SIZE), Database);
            AppendGameObjectToRoomFile(objectToMove, tree, roomPath);
        }, whenDone: () => LeaveToFiles(objectToMove));
    }

    /// <summary>Moves an object to the room that first had it; one that no room had is destroyed.</summary>
    /// <exception cref="IOException">Files that may name its room cannot be read now.</exception>
    public void RestoreToInitialRoom(GameObject? objectToRestore, int unlinkedId)
    {
        if (objectToRestore == null || objectToRestore.HideFlags == Object.NEVER_SAVE) return;
        if (FindHomeFile(unlinkedId) is { } homeFile) InternalMoveGameObjectToRoom(objectToRestore, homeFile);
        else Object.DestroyNow(objectToRestore);
    }

    /// <summary>Sends each object home by its identifier, all in one commit, and leaves none of them here.</summary>
    /// <remarks>Only those whose home cannot be read now stay, also on the list.</remarks>
    public void RestoreToInitialRoom(Dictionary<int, GameObject> objectsToRestore)
    {
        var restored = new List<int>();
        SaveTransaction.Run(
            () =>
            {
                foreach ((int identifier, GameObject objectToRestore) in objectsToRestore)
                {
                    if (!TryToFindHomeFile(objectToRestore, identifier, out string? homeFile)) continue;
                    if (homeFile is not null) InternalMoveGameObjectToRoom(objectToRestore, homeFile);
                    restored.Add(identifier);
                }
            },
            whenDone: () =>
            {
                foreach (int identifier in restored)
                {
                    if (objectsToRestore.Remove(identifier, out GameObject? leaving)) LeaveToFiles(leaving);
                }
            });
    }

    /// <summary>Strikes the identifiers out of every room file and every file of appended objects.</summary>
    public void DeleteIdentifiersFromAllRooms(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List(
            _saveManager.GetRoomsPath(), SaveManager.RoomExtension, SaveManager.RoomAppendedObjectsExtension);
        foreach (string file in files) DeleteIdentifiersFromRoomFile(file, identifiers);
    }

    private string? FindHomeFile(int identifier)
    {
        if (GetInitialIdentifiersFileFromIdentifier(_saveManager.GetRoomsPath(), identifier) is not { } initialFile) return null;
        string roomPath = Path.ChangeExtension(initialFile, SaveManager.RoomExtension);

        // Its home is this very room if its holder has left it. The room plays on after a pause, and its next save
        // would write over what was added to its file.
        bool isThisRoom = Path.GetFileName(roomPath) == Path.GetFileName(_saveManager.GetRoomFilePath(_roomIdentifier));
        return isThisRoom ? RoomFile.AppendedPathOf(roomPath) : roomPath;
    }

    /// <summary>False if that cannot be told now. What is never saved has no home.</summary>
    private bool TryToFindHomeFile(GameObject traveller, int identifier, out string? homeFile)
    {
        homeFile = null;
        if (traveller == null || traveller.HideFlags == Object.NEVER_SAVE) return true;
        try
        {
            homeFile = FindHomeFile(identifier);
            return true;
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            LogStay(traveller, error);
            return false;
        }
    }

    private static void LogStay(GameObject traveller, Exception error) =>
        Debug.LogError($"{traveller} cannot be sent home, and stays in this room. {error.Message}", traveller);

    private void SendHome(GameObject visitor, int identifier)
    {
        try
        {
            RestoreToInitialRoom(visitor, identifier);
            Object.Destroy(visitor);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            LogStay(visitor, error);
        }
    }
}
