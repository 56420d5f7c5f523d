namespace Framework.Core;

// Changes the files of rooms and shareables that are not loaded. RoomFile and ShareableFile know how these files are built.
//
// An identifier is the number by which all files know an object. Each room has a file of initial identifiers, which lists the objects that
// are at home there. Some rooms have a file of appended objects, in which things wait that were sent to the room before it had its main
// file. A shareable is a thing or a person with a file of its own, besides the room's file.
public sealed partial class RoomSaver
{
    /// <summary>Finds the home of an object, which is the room that first had the object.</summary>
    /// <param name="directoryToSearch">The folder with the files of all rooms.</param>
    /// <returns>The path of that room's file of initial identifiers. Null if the object is at home in no room.</returns>
    /// <exception cref="IOException">No file that can be read lists the object, but some files cannot be read.</exception>
    public static string? GetInitialIdentifiersFileFromIdentifier(string directoryToSearch, int identifierToFind) =>
        InitialIdentifiers.FindFile(directoryToSearch, identifierToFind);

    /// <summary>Adds an object to a room's file or, while the room has none, to its file of appended objects.</summary>
    public static void AppendGameObjectToRoomFile(GameObject toAppend, SerializationTree serializationTree, string roomFile) =>
        RoomFile.Append(toAppend, serializationTree, roomFile);

    /// <summary>Deletes objects from a room's file, or from its file of appended objects.</summary>
    public static void DeleteIdentifiersFromRoomFile(string file, NonZeroIntSet identifiers) =>
        RoomFile.DeleteObjects(file, identifiers);

    /// <summary>Deletes objects from a shareable's file. If the shareable itself is among them, the file is deleted.</summary>
    public static void DeleteIdentifiersFromShareableFile(string file, NonZeroIntSet identifiers) =>
        ShareableFile.DeleteObjects(file, identifiers);

    /// <summary>Deletes objects from every room's file and every file of appended objects.</summary>
    public void DeleteIdentifiersFromAllRooms(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List(
            _saveManager.GetRoomsPath(), SaveManager.RoomExtension, SaveManager.RoomAppendedObjectsExtension);
        foreach (string file in files) DeleteIdentifiersFromRoomFile(file, identifiers);
    }

    private void DeleteIdentifiersFromAllShareables(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List( // a phone task is a shareable as well
            _saveManager.GetSharablesPath(), SaveManager.ShareablesExtension, SaveManager.ShareableTasksExtension);
        foreach (string file in files) DeleteIdentifiersFromShareableFile(file, identifiers);
    }
}
