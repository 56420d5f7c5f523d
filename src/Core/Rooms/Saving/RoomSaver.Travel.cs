namespace Framework.Core;

// Moves things out of this room and into the files of other rooms, which are not loaded. A thing goes either to a given room or to its
// home, which is the room that first had it. Files change first, in one transaction, and then the things are destroyed here. Shareables,
// such as people, can also be in files of their own (see RoomSaver.Shareables.cs), so these change as well.
public sealed partial class RoomSaver
{
    private const int MOVE_BUFFER_SIZE = 1024; // bytes; the buffer grows if need be

    /// <summary>Moves an object, with all that is below it, to another room, and destroys it here.</summary>
    public void MoveGameObjectToRoom(GameObject objectToMove, string roomName) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(roomName.GetInt32Hash()));

    /// <inheritdoc cref="MoveGameObjectToRoom(GameObject, string)"/>
    public void MoveGameObjectToRoom(GameObject objectToMove, Room room) =>
        InternalMoveGameObjectToRoom(objectToMove, _saveManager.GetRoomFilePath(room.RoomIdentifier));

    /// <inheritdoc cref="MoveGameObjectToRoom(GameObject, string)"/>
    /// <param name="roomPath">The file of the other room.</param>
    public void InternalMoveGameObjectToRoom(GameObject objectToMove, string roomPath) => SaveTransaction.Run(
        () => MoveInFiles([new RoomMove(objectToMove, roomPath)]),
        whenDone: () => DestroyButKeepFile(objectToMove)); // the file is the other room's now

    /// <summary>
    /// Moves an object home that was sent to this room and finds no place here. If it has no home, it is only destroyed, and the next
    /// save leaves it out of this room's files. An object that is never saved stays here.
    /// </summary>
    /// <exception cref="IOException">The object's home is not known, because some files cannot be read now.</exception>
    public void RestoreToInitialRoom(GameObject? objectToRestore, int identifier)
    {
        if (objectToRestore == null || objectToRestore.HideFlags == Object.NEVER_SAVE) return;
        if (FindTargetFile(objectToRestore, identifier) is { } file) InternalMoveGameObjectToRoom(objectToRestore, file);
        else Object.DestroyNow(objectToRestore);
    }

    /// <summary>
    /// Moves several objects home in one transaction, such as all that was used up here, and removes them from the list. An object without
    /// a home is deleted from all files, because this room may just have been saved with it. One that is never saved is destroyed. An
    /// object whose home is not known, because some files cannot be read now, stays here and on the list.
    /// </summary>
    /// <param name="objectsToRestore">The objects by their identifiers.</param>
    public void RestoreToInitialRoom(Dictionary<int, GameObject> objectsToRestore)
    {
        var moves = new List<RoomMove>();
        var identifiersToRemove = new List<int>(); // also of objects that are in no file, and so need no move
        foreach ((int identifier, GameObject objectToRestore) in objectsToRestore)
        {
            try
            {
                if (objectToRestore != null && objectToRestore.HideFlags != Object.NEVER_SAVE)
                    moves.Add(new RoomMove(objectToRestore, FindTargetFile(objectToRestore, identifier)));
                identifiersToRemove.Add(identifier); // not if FindTargetFile has thrown: then the object stays on the list
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                LogStay(objectToRestore, error);
            }
        }

        SaveTransaction.Run(() => MoveInFiles(moves), whenDone: () =>
        {
            foreach (int identifier in identifiersToRemove)
            {
                if (objectsToRestore.Remove(identifier, out GameObject? gone)) DestroyButKeepFile(gone);
            }
        });
    }

    private static void LogStay(GameObject traveller, Exception error) =>
        Debug.LogError($"{traveller} cannot be sent home, and stays in this room. {error.Message}", traveller);

    /// <summary>
    /// Deletes things from all files, and adds them to the files of their new rooms. The caller has to do this in a
    /// <see cref="SaveTransaction"/>, and then destroys the things.
    /// </summary>
    private void MoveInFiles(List<RoomMove> moves)
    {
        if (moves.Count == 0) return;

        // A thing that lies in another travelling thing is written together with that one.
        RoomMove[] separateMoves = [.. moves.Where(move => !moves.Exists(other => move.LiesIn(other)))];

        // If any file kept a thing that another file gets, the thing would be in the world twice.
        using NonZeroIntSet identifiers = FindIdentifiersOf([.. separateMoves.Select(move => move.Thing)]);
        DeleteIdentifiersFromAllRooms(identifiers);
        DeleteIdentifiersFromAllShareables(identifiers);

        var tree = new SerializationTree(new SerializationWriter(MOVE_BUFFER_SIZE), Database);
        foreach (RoomMove move in separateMoves)
        {
            if (move.TargetFile is { } file) AppendGameObjectToRoomFile(move.Thing, tree, file);
        }
    }

    /// <summary>
    /// Lists the identifiers of things, of all that is below them, and of those parts that were destroyed since the things were loaded:
    /// the files still have these parts.
    /// </summary>
    private NonZeroIntSet FindIdentifiersOf(GameObject[] things)
    {
        NonZeroIntSet identifiers = Database.IdentifierSetOf(things);
        foreach (LoadedShareableData loaded in LoadedShareableObjects.AsSpan())
        {
            foreach (int destroyedPart in things.SelectMany(loaded.FindDestroyedOf)) identifiers.Insert(destroyedPart);
        }
        return identifiers;
    }

    /// <summary>Finds the file into which an object has to go at its home. Returns null if the object is at home in no room.</summary>
    private string? FindTargetFile(GameObject traveller, int identifier)
    {
        if (GetInitialIdentifiersFileFromIdentifier(_saveManager.GetRoomsPath(), identifier) is not { } initialFile) return null;
        string roomPath = Path.ChangeExtension(initialFile, SaveManager.RoomExtension);
        Debug.LogFramework($"Restoring to original room: {traveller} room: {roomPath}");

        // This room may itself be the home of a thing that was used up here, such as an eaten apple. Such a thing must not go into the
        // room's own file: the child may play on after a pause, and the next save of the room would write over that file. From the file of
        // appended objects, the thing comes back when the room is next loaded.
        bool isThisRoom = Path.GetFileName(roomPath) == Path.GetFileName(_saveManager.GetRoomFilePath(_roomIdentifier));
        return isThisRoom ? RoomFile.AppendedPathOf(roomPath) : roomPath;
    }

    /// <param name="Thing">Leaves this room, with all that is below it.</param>
    /// <param name="TargetFile">
    /// The file that the thing goes into. If this is null, the thing has no home, and is deleted from the world.
    /// </param>
    private readonly record struct RoomMove(GameObject Thing, string? TargetFile)
    {
        /// <summary>Whether the thing lies in the thing of another move, and so goes into the same file.</summary>
        public bool LiesIn(RoomMove other) =>
            other.TargetFile is not null && other.Thing != Thing && Thing.Transform.IsChildOf(other.Thing.Transform);
    }
}
