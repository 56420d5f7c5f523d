namespace Framework.Core;

/// <summary>
/// Changes the file of a room that is not loaded. A room's file is [roots][count][records]. Things that were sent there since the last
/// save are appended, and not counted. If the room has no file, or a damaged one, they wait in its file of appended objects, which is
/// [count][records].
/// </summary>
internal static class RoomFile
{
    public static string AppendedPathOf(string roomFile) =>
        Path.ChangeExtension(roomFile, SaveManager.RoomAppendedObjectsExtension);

    /// <summary>Deletes objects from a room's file, or from its file of appended objects.</summary>
    public static void DeleteObjects(string file, NonZeroIntSet identifiers)
    {
        IFileInterface files = SaveFiles.Settled;
        if (!files.FileExists(file)) return;

        var reader = new SerializationReader(files.ReadAllBytes(file));
        bool hasChanged = HasRoots(file)
            ? RuntimePrefab.RemoveIdentifiersFromGameObjects(reader, identifiers)
            : DeserializationTree.RemoveObjects(reader, identifiers);
        if (hasChanged) files.ReplaceAllBytes(file, reader.GetBuffer());
    }

    /// <summary>Adds an object to a room's file or, if that is missing or damaged, to the file of appended objects.</summary>
    public static void Append(GameObject toAppend, SerializationTree tree, string roomFile)
    {
        IFileInterface files = SaveFiles.Settled;
        bool isUsable = files.FileExists(roomFile) && DamageOf(roomFile) is null;
        string file = isUsable ? roomFile : PrepareAppendedFile(roomFile);

        bool isNew = !files.FileExists(file);
        using Stream stream = isNew ? files.CreateFile(file) : files.OpenFile(file);
        stream.Position = stream.Length;
        tree.WriteHierarchy(stream, toAppend, writeObjectCount: isNew);
    }

    /// <summary>
    /// Copies the things that were sent to a room since its last save into the file of appended objects. This is for a room whose damage
    /// shows only as it is loaded: what the child has just brought along must not be lost with the room's file.
    /// </summary>
    public static void RescueAppended(string roomFile)
    {
        if (DamageOf(roomFile) is not null) return; // Append has added nothing to this file

        IFileInterface files = SaveFiles.Settled;
        byte[] content = files.ReadAllBytes(roomFile);
        var reader = new SerializationReader(content);
        reader.IgnoreField();
        int savedCount = RecordHeader.ReadDeclaredCount(reader);
        List<RecordHeader> records = RecordHeader.ReadAll(reader, savedCount);
        int appendedCount = records.Count - savedCount;
        if (appendedCount == 0) return;

        string file = PrepareAppendedFile(roomFile);
        byte[] start = files.FileExists(file) ? files.ReadAllBytes(file) : BitConverter.GetBytes(appendedCount);
        files.ReplaceAllBytes(file, [.. start, .. content.AsSpan(records[savedCount].Position)]);
    }

    /// <summary>Sets a room's file of appended objects aside if it is damaged, and returns its path.</summary>
    private static string PrepareAppendedFile(string roomFile)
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
