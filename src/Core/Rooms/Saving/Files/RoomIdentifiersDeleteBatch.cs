namespace Framework.Core;

/// <summary>
/// Collects the identifiers of objects that are to be deleted from the files of rooms, so that each file is written only once.
/// </summary>
/// <param name="capacity">How many objects of one room are expected.</param>
public sealed class RoomIdentifiersDeleteBatch(int capacity) : IDisposable
{
    private readonly OrderedDictionary<string, NonZeroIntSet> _files = []; // what to delete, by the path of the room's file

    /// <summary>Returns the set of identifiers that are to be deleted from a room's file. The caller adds to this set.</summary>
    public NonZeroIntSet GetForFile(string fileName)
    {
        if (!_files.TryGetValue(fileName, out NonZeroIntSet? identifiers))
        {
            identifiers = new NonZeroIntSet(capacity);
            _files.Add(fileName, identifiers);
        }
        return identifiers;
    }

    /// <summary>Deletes the collected objects from the files of their rooms, and from the files of appended objects beside these.</summary>
    public void Complete()
    {
        foreach ((string file, NonZeroIntSet identifiers) in _files)
        {
            if (identifiers.Count == 0) continue;
            RoomSaver.DeleteIdentifiersFromRoomFile(file, identifiers);
            RoomSaver.DeleteIdentifiersFromRoomFile(RoomFile.AppendedPathOf(file), identifiers);
        }
        Dispose();
    }

    public void Dispose()
    {
        foreach (NonZeroIntSet identifiers in _files.Values) identifiers.Dispose();
        _files.Clear();
    }
}
