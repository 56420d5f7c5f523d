namespace Framework.Core;

/// <summary>Changes the file of a room that is not loaded.</summary>
/// <remarks>
/// A room's file consists of
/// <list type="number">
/// <item>a list of the root objects,</item>
/// <item>the number of records at the last save,</item>
/// <item>one record for each object and component,</item>
/// <item>the records of things that were sent to the room since then. The number doesn't include these.</item>
/// </list>
/// The number tells what was in the room from what was sent there, and shows whether the file is cut off.
/// <para>
/// If the room has no file, or a damaged one, things that are sent there wait in the room's file of appended objects. That file has no
/// list of root objects. It begins with the number of records that were first written into it. All its things were sent to the room,
/// whether they are among these records or follow them.
/// </para>
/// </remarks>
internal static class RoomFile
{
    /// <summary>Returns the path of the file of appended objects that belongs to a room's file.</summary>
    public static string AppendedPathOf(string roomFile) =>
        Path.ChangeExtension(roomFile, SaveManager.RoomAppendedObjectsExtension);

    /// <summary>Deletes objects from a room's file, or from its file of appended objects.</summary>
    public static void DeleteObjects(string file, NonZeroIntSet identifiers)
    {
        IFileInterface files = SaveFiles.Settled;
        if (!files.FileExists(file)) return;

        var reader = new SerializationReader(files.ReadAllBytes(file));
        bool hasChanged = IsRoomsOwnFile(file) // only such a file begins with a list of the root objects, which has to be skipped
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

        // Only a new file of appended objects still needs the number of records. This number stays as it is when further things are added.
        bool isNew = !files.FileExists(file);
        using Stream stream = isNew ? files.CreateFile(file) : files.OpenFile(file);
        stream.Position = stream.Length;
        tree.WriteHierarchy(stream, toAppend, writeRecordCount: isNew);
    }

    /// <summary>
    /// Copies the things that were sent to a room since its last save from the room's file into its file of appended objects. This is
    /// called when the room turns out to be damaged while it is loaded: what the child has just brought along must not be lost with that
    /// file.
    /// </summary>
    public static void RescueAppended(string roomFile)
    {
        if (DamageOf(roomFile) is not null) return; // Append adds nothing to such a file, so there is nothing to rescue

        IFileInterface files = SaveFiles.Settled;
        byte[] content = files.ReadAllBytes(roomFile);
        var reader = new SerializationReader(content);
        reader.IgnoreField(); // the list of the root objects
        int savedCount = RecordHeader.ReadDeclaredCount(reader);
        List<RecordHeader> records = RecordHeader.ReadAll(reader, savedCount);
        int appendedCount = records.Count - savedCount;
        if (appendedCount == 0) return;

        string file = PrepareAppendedFile(roomFile);
        byte[] start = files.FileExists(file) ? files.ReadAllBytes(file) : BitConverter.GetBytes(appendedCount);
        Span<byte> appendedRecords = content.AsSpan(records[savedCount].Position);
        files.ReplaceAllBytes(file, [.. start, .. appendedRecords]);
    }

    /// <summary>Sets a room's file of appended objects aside if it is damaged, and returns its path.</summary>
    private static string PrepareAppendedFile(string roomFile)
    {
        string file = AppendedPathOf(roomFile);
        if (SaveFiles.Current.FileExists(file) && DamageOf(file) is { } damage) SaveFiles.SetAsideDamaged(file, damage);
        return file;
    }

    private static bool IsRoomsOwnFile(string file) =>
        !file.EndsWith(SaveManager.RoomAppendedObjectsExtension, StringComparison.Ordinal);

    /// <summary>Returns what is wrong with a file, or null if all its records can be found.</summary>
    private static DamagedDataException? DamageOf(string file)
    {
        try
        {
            var reader = new SerializationReader(SaveFiles.Current.ReadAllBytes(file));
            if (IsRoomsOwnFile(file)) reader.IgnoreField(); // the list of the root objects
            RecordHeader.ReadAll(reader, RecordHeader.ReadDeclaredCount(reader));
            return null;
        }
        catch (DamagedDataException damage)
        {
            return damage;
        }
    }
}
