namespace Framework.Core;

/// <summary>Collects the objects that are to be deleted from room files, so that each file is written only once.</summary>
public sealed class RoomIdentifiersDeleteBatch(int capacity) : IDisposable
{
    private readonly OrderedDictionary<string, NonZeroIntSet> _files = [];

    /// <summary>Returns the set of objects that are to be deleted from a file, for the caller to add to.</summary>
    public NonZeroIntSet GetForFile(string fileName)
    {
        if (!_files.TryGetValue(fileName, out NonZeroIntSet? identifiers))
        {
            identifiers = new NonZeroIntSet(capacity);
            _files.Add(fileName, identifiers);
        }
        return identifiers;
    }

    /// <summary>Deletes the collected objects from all files.</summary>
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
