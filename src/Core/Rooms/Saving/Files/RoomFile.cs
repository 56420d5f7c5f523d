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
        string file = roomFile;
        if (!files.FileExists(roomFile) || DamageOf(roomFile) is not null)
        {
            file = AppendedPathOf(roomFile);
            if (files.FileExists(file) && DamageOf(file) is { } damage) SaveFiles.SetAsideDamaged(file, damage);
        }

        bool isNew = !files.FileExists(file);
        using Stream stream = isNew ? files.CreateFile(file) : files.OpenFile(file);
        stream.Position = stream.Length;
        tree.WriteHierarchy(stream, toAppend, writeObjectCount: isNew);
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
