namespace Framework.Core;

/// <summary>Collects what several rooms are to lose, so that the files of each are rewritten only once.</summary>
public sealed class RoomIdentifiersDeleteBatch(int capacity) : IDisposable
{
    private readonly OrderedDictionary<string, NonZeroIntSet> _files = [];

    public NonZeroIntSet GetForFile(string fileName)
    {
        if (!_files.TryGetValue(fileName, out NonZeroIntSet? identifiers)) _files[fileName] = identifiers = new(capacity);
        return identifiers;
    }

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
