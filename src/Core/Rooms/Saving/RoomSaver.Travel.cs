namespace Framework.Core;

// Things that are moved from this room into the files of others, and things that were sent here.
public sealed partial class RoomSaver
{
    private const int MOVE_BUFFER_SIZE = 1024;

    /// <summary>Finds the file of initial identifiers of the room that first had an object. None if no room had it.</summary>
    /// <exception cref="IOException">No file that can be read lists the object, but some files cannot be read.</exception>
    public static string? GetInitialIdentifiersFileFromIdentifier(string directoryToSearch, int identifierToFind) =>
        InitialIdentifiers.FindFile(directoryToSearch, identifierToFind);

    public static void DeleteIdentifiersFromRoomFile(string file, NonZeroIntSet identifiers) =>
        RoomFile.DeleteObjects(file, identifiers);

    /// <summary>Adds an object to a room's file or, while the room has none, to its file of appended objects.</summary>
    public static void AppendGameObjectToRoomFile(GameObject toAppend, SerializationTree serializationTree, string roomFile) =>
        RoomFile.Append(toAppend, serializationTree, roomFile);

    /// <summary>
    /// Offers each thing that was sent to this room to the handlers. What none of them takes is sent home, unless it is at home here.
    /// </summary>
    public void HandleUnlinkedObjects(SimpleList<GameObject> unlinked)
    {
        if (unlinked.Count == 0) return;

        // If the file is missing, the room has to open all the same. Its next save writes the file.
        string path = _saveManager.GetInitialIdentifiersFilePath(_roomIdentifier);
        using NonZeroIntSet atHomeHere = SaveFiles.Current.FileExists(path) ? RoomLoadHandler.LoadInitialIdentifiers(path) : new(0);
        foreach (GameObject arrival in unlinked.AsSpan())
        {
            if (arrival == null) continue;
            int identifier = Database.GetIdentifier(arrival.InstanceId);
            bool isAtHome = atHomeHere.Contains(identifier);
            if (handledUnlinked.AnyTrue(arrival, identifier, isAtHome)) continue;

            if (isAtHome) Debug.LogError($"{GetType()} Unlinked GameObject original from this game was not handled: {arrival}");
            else SendHome(arrival, identifier);
        }
    }

    public void MoveGameObjectToRoom(GameObject objectToMove, string roomName) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(roomName.GetInt32Hash()));

    public void MoveGameObjectToRoom(GameObject objectToMove, Room room) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(room.RoomIdentifier));

    /// <summary>Deletes an object with all that is below it from every file, adds it to one room's file, and destroys it here.</summary>
    public void InternalMoveGameObjectToRoom(GameObject objectToMove, string roomPath) =>
        Move(new() { [objectToMove] = roomPath });

    /// <summary>Moves an object to the file of the room that first had it. If no room had it, the object is destroyed.</summary>
    /// <exception cref="IOException">The object's room is not known, because some files cannot be read now.</exception>
    public void RestoreToInitialRoom(GameObject? objectToRestore, int unlinkedId)
    {
        if (objectToRestore == null || objectToRestore.HideFlags == Object.NEVER_SAVE) return;
        if (FindHomeFile(objectToRestore, unlinkedId) is { } homeFile) InternalMoveGameObjectToRoom(objectToRestore, homeFile);
        else Object.DestroyNow(objectToRestore);
    }

    /// <summary>Moves several objects, in one transaction, to the files of the rooms that first had them, and empties the list.</summary>
    /// <param name="objectsToRestore">The objects by their identifiers. One whose room is not known now stays here and on the list.</param>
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
                if (objectsToRestore.Remove(identifier, out GameObject? gone)) DestroyButKeepFile(gone);
            }
        });
    }

    /// <summary>Deletes objects from every room file and every file of appended objects.</summary>
    public void DeleteIdentifiersFromAllRooms(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List(
            _saveManager.GetRoomsPath(), SaveManager.RoomExtension, SaveManager.RoomAppendedObjectsExtension);
        foreach (string file in files) DeleteIdentifiersFromRoomFile(file, identifiers);
    }

    private static void LogStay(GameObject traveller, Exception error) =>
        Debug.LogError($"{traveller} cannot be sent home, and stays in this room. {error.Message}", traveller);

    /// <summary>Moves each object into the room file that is given for it. An object without a file is deleted.</summary>
    private void Move(Dictionary<GameObject, string?> roomPaths)
    {
        if (roomPaths.Count == 0) return;

        // What lies in another of these objects goes along with that.
        GameObject[] travellers = [.. roomPaths.Keys.Where(thing => !IsCarriedByAnother(thing, roomPaths))];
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
            whenDone: () =>
            {
                foreach (GameObject traveller in travellers) DestroyButKeepFile(traveller);
            });
    }

    private static bool IsCarriedByAnother(GameObject thing, Dictionary<GameObject, string?> roomPaths)
    {
        for (Transform? carrier = thing.Transform.Parent; carrier is not null; carrier = carrier.Parent)
        {
            if (roomPaths.GetValueOrDefault(carrier.GameObject) is not null) return true;
        }
        return false;
    }

    private string? FindHomeFile(GameObject traveller, int identifier)
    {
        if (GetInitialIdentifiersFileFromIdentifier(_saveManager.GetRoomsPath(), identifier) is not { } initialFile) return null;
        string roomPath = Path.ChangeExtension(initialFile, SaveManager.RoomExtension);
        Debug.LogFramework($"Restoring to original room: {traveller} room: {roomPath}");

        // A thing whose first holder has left this room may be sent home from here to here. It must not go into the room's own file: the
        // child may play on after a pause, and the next save of the room would write over it.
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
