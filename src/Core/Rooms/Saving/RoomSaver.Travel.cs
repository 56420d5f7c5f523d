namespace Framework.Core;

// Things that leave this room for another one's files, and those that have come here.
public sealed partial class RoomSaver
{
    private const int MOVE_BUFFER_SIZE = 1024;

    /// <summary>The file of initial identifiers that holds this one, which names the room that first had the object.</summary>
    /// <exception cref="IOException">None does, but some cannot be read.</exception>
    public static string? GetInitialIdentifiersFileFromIdentifier(string directoryToSearch, int identifierToFind) =>
        InitialIdentifiers.FindFile(directoryToSearch, identifierToFind);

    public static void DeleteIdentifiersFromRoomFile(string file, NonZeroIntSet identifiers) =>
        RoomFile.StrikeOut(file, identifiers);

    /// <summary>Adds an object to a room's file or, while the room has none, to its file of appended objects.</summary>
    public static void AppendGameObjectToRoomFile(GameObject toAppend, SerializationTree serializationTree, string roomFile) =>
        RoomFile.Append(toAppend, serializationTree, roomFile);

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

    public void MoveGameObjectToRoom(GameObject objectToMove, string roomName) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(roomName.GetInt32Hash()));

    public void MoveGameObjectToRoom(GameObject objectToMove, Room room) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(room.RoomIdentifier));

    /// <summary>Strikes an object and all below it out of every file, adds it to this one, and destroys it.</summary>
    public void InternalMoveGameObjectToRoom(GameObject objectToMove, string roomPath) =>
        Move(new() { [objectToMove] = roomPath });

    /// <summary>Moves an object to the room that first had it; one that no room had is destroyed.</summary>
    /// <exception cref="IOException">Files that may name its room cannot be read now.</exception>
    public void RestoreToInitialRoom(GameObject? objectToRestore, int unlinkedId)
    {
        if (objectToRestore == null || objectToRestore.HideFlags == Object.NEVER_SAVE) return;
        if (FindHomeFile(objectToRestore, unlinkedId) is { } homeFile) InternalMoveGameObjectToRoom(objectToRestore, homeFile);
        else Object.DestroyNow(objectToRestore);
    }

    /// <summary>Sends each object home by its identifier, all in one commit, and leaves none of them here.</summary>
    /// <remarks>Only those whose home cannot be read now stay, also on the list.</remarks>
    public void RestoreToInitialRoom(Dictionary<int, GameObject> objectsToRestore)
    {
        var homeFiles = new Dictionary<GameObject, string?>();
        var leaving = new List<int>();
        foreach ((int identifier, GameObject objectToRestore) in objectsToRestore)
        {
            try
            {
                if (objectToRestore != null && objectToRestore.HideFlags != Object.NEVER_SAVE)
                    homeFiles.Add(objectToRestore, FindHomeFile(objectToRestore, identifier));
                leaving.Add(identifier);
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                LogStay(objectToRestore, error);
            }
        }

        SaveTransaction.Run(() => Move(homeFiles), whenDone: () =>
        {
            foreach (int identifier in leaving)
            {
                if (objectsToRestore.Remove(identifier, out GameObject? left)) LeaveToFiles(left);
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

    private static void LogStay(GameObject traveller, Exception error) =>
        Debug.LogError($"{traveller} cannot be sent home, and stays in this room. {error.Message}", traveller);

    /// <summary>Moves each object to its file; one without a file is gone. What lies in another goes along with that.</summary>
    private void Move(Dictionary<GameObject, string?> roomPaths)
    {
        if (roomPaths.Count == 0) return;
        GameObject[] travellers = [.. roomPaths.Keys.Where(each => !LiesInOneOf(roomPaths, each))];
        using NonZeroIntSet identifiers = Database.IdentifierSetOf(travellers);
        foreach (LoadedShareableData loaded in LoadedShareableObjects.AsSpan())
        {
            foreach (int destroyed in travellers.SelectMany(loaded.FindDestroyedOf)) identifiers.Insert(destroyed);
        }

        SaveTransaction.Run(
            () =>
            {
                DeleteIdentifiersFromAllRooms(identifiers);
                DeleteIdentifiersFromAllShareables(identifiers);
                var tree = new SerializationTree(new SerializationWriter(MOVE_BUFFER_SIZE), Database);
                foreach (GameObject traveller in travellers)
                {
                    if (roomPaths[traveller] is { } roomPath) AppendGameObjectToRoomFile(traveller, tree, roomPath);
                }
            },
            whenDone: () => Array.ForEach(travellers, LeaveToFiles));
    }

    private static bool LiesInOneOf(Dictionary<GameObject, string?> carriers, GameObject thing)
    {
        Transform? above = thing.Transform.Parent;
        while (above is not null && carriers.GetValueOrDefault(above.GameObject) is null) above = above.Parent;
        return above is not null;
    }

    private string? FindHomeFile(GameObject traveller, int identifier)
    {
        if (GetInitialIdentifiersFileFromIdentifier(_saveManager.GetRoomsPath(), identifier) is not { } initialFile) return null;
        string roomPath = Path.ChangeExtension(initialFile, SaveManager.RoomExtension);
        Debug.LogFramework($"Restoring to original room: {traveller} room: {roomPath}");

        // Its home is this very room if its holder has left it. The room plays on after a pause, and its next save
        // would write over what was added to its file.
        bool isThisRoom = Path.GetFileName(roomPath) == Path.GetFileName(_saveManager.GetRoomFilePath(_roomIdentifier));
        return isThisRoom ? RoomFile.AppendedPathOf(roomPath) : roomPath;
    }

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
