namespace Framework.Core;

/// <summary>
/// Changes to a room that is not loaded. Its file is [roots][count][records]; its file of appended objects lacks the roots.
/// </summary>
internal static class RoomFile
{
    public static string AppendedPathOf(string roomFile) =>
        Path.ChangeExtension(roomFile, SaveManager.RoomAppendedObjectsExtension);

    public static void StrikeOut(string file, NonZeroIntSet identifiers)
    {
        IFileInterface files = SaveFiles.Settled;
        if (!files.FileExists(file)) return;

        var reader = new SerializationReader(files.ReadAllBytes(file));
        bool hasChanged = HasRoots(file)
            ? RuntimePrefab.RemoveIdentifiersFromGameObjects(reader, identifiers)
            : DeserializationTree.RemoveObjects(reader, identifiers);
        if (hasChanged) files.ReplaceAllBytes(file, reader.GetBuffer());
    }

    public static void Append(GameObject toAppend, SerializationTree tree, string roomFile)
    {
        // Behind a damaged record the object could never be read: it waits beside the file until the room starts anew.
        IFileInterface files = SaveFiles.Settled;
        string file = !files.FileExists(roomFile) || DamageOf(roomFile) is not null ? PlaceBeside(roomFile) : roomFile;

        bool isNew = !files.FileExists(file);
        using Stream stream = isNew ? files.CreateFile(file) : files.OpenFile(file);
        stream.Position = stream.Length;
        tree.WriteHierarchy(stream, toAppend, writeObjectCount: isNew);
    }

    /// <summary>
    /// Puts beside the file what was appended to it: its damage may show only as the room is loaded, and what the child has just
    /// brought along must not be set aside with it.
    /// </summary>
    public static void RescueAppended(string roomFile)
    {
        if (DamageOf(roomFile) is not null) return; // nothing is appended to such a file

        IFileInterface files = SaveFiles.Settled;
        byte[] content = files.ReadAllBytes(roomFile);
        var reader = new SerializationReader(content);
        reader.IgnoreField();
        int count = RecordHeader.ReadDeclaredCount(reader);
        List<RecordHeader> records = RecordHeader.ReadAll(reader, count);
        if (records.Count == count) return;

        string file = PlaceBeside(roomFile);
        byte[] before = files.FileExists(file) ? files.ReadAllBytes(file) : BitConverter.GetBytes(records.Count - count);
        files.ReplaceAllBytes(file, [.. before, .. content.AsSpan(records[count].Position)]);
    }

    /// <summary>The file of appended objects, ready for more: a damaged one is set aside.</summary>
    private static string PlaceBeside(string roomFile)
    {
        string file = AppendedPathOf(roomFile);
        if (SaveFiles.Current.FileExists(file) && DamageOf(file) is { } damage) SaveFiles.SetAsideDamaged(file, damage);
        return file;
    }

    private static bool HasRoots(string file) =>
        !file.EndsWith(SaveManager.RoomAppendedObjectsExtension, StringComparison.Ordinal);

    private static DamagedDataException? DamageOf(string file)
    {
        try
        {
            var reader = new SerializationReader(SaveFiles.Current.ReadAllBytes(file));
            if (HasRoots(file)) reader.IgnoreField();
            RecordHeader.ReadAll(reader, RecordHeader.ReadDeclaredCount(reader));
            return null;
        }
        catch (DamagedDataException damage)
        {
            return damage;
        }
    }
}
