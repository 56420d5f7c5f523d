namespace Framework.Core;

/// <summary>Changes to a shareable that is not loaded. Its file is [header][count][records].</summary>
internal static class ShareableFile
{
    public static string NameOf(int identifier) => FormattableString.Invariant($"{identifier}{SaveManager.ShareablesExtension}");

    /// <summary>None if the file is too short to tell.</summary>
    public static int? WriterRoomOf(string file)
    {
        using var reader = new BinaryReader(SaveFiles.Current.OpenFileToRead(file));
        return reader.BaseStream.Length < sizeof(int) ? null : reader.ReadInt32();
    }

    public static void StrikeOut(string file, NonZeroIntSet identifiers)
    {
        IFileInterface files = SaveFiles.Settled;
        if (!files.FileExists(file)) return;

        var reader = new SerializationReader(files.ReadAllBytes(file));
        try
        {
            if (identifiers.Contains(ShareableHeader.Read(reader).Identifier)) files.DeleteFile(file);
            else if (DeserializationTree.RemoveObjects(reader, identifiers)) files.ReplaceAllBytes(file, reader.GetBuffer());
        }
        catch (DamagedDataException)
        {
            // Nothing can be loaded from it, so it doubles nothing; the loaders report it.
        }
    }
}
