using System.Buffers.Binary;

namespace Framework.Core;

/// <summary>Reads and changes the file of a shareable that is not loaded. The file is [header][count][records].</summary>
internal static class ShareableFile
{
    private const int FAVORITE_POSITION = 3 * sizeof(int); // in the header, after room, identifier and category
    private const int USUAL_HEADER_SIZE = 1024; // bytes, in which nearly every header fits

    public static string NameOf(int identifier) => FormattableString.Invariant($"{identifier}{SaveManager.ShareablesExtension}");

    /// <summary>
    /// Reads which room wrote a file. None if the file is too short or cannot be read, as a single bad file must not keep a room from being
    /// saved.
    /// </summary>
    public static int? WriterRoomOf(string file)
    {
        try
        {
            using var reader = new BinaryReader(SaveFiles.Current.OpenFileToRead(file));
            return reader.BaseStream.Length < sizeof(int) ? null : reader.ReadInt32();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Debug.LogError($"{file} cannot be read. {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Reads the header of a file. A world has hundreds of these files, and what follows the header is a hundred times as long, so only the
    /// start of the file is read.
    /// </summary>
    public static ShareableHeader HeaderOf(string file)
    {
        using Stream content = SaveFiles.Settled.OpenFileToRead(file);
        var start = new byte[Math.Min(content.Length, USUAL_HEADER_SIZE)];
        content.ReadExactly(start);
        try
        {
            return ShareableHeader.Read(new SerializationReader(start));
        }
        catch (DamagedDataException) when (content.Length > USUAL_HEADER_SIZE)
        {
            // The header may only be longer than usual.
            return ShareableHeader.Read(new SerializationReader(SaveFiles.Settled.ReadAllBytes(file)));
        }
    }

    /// <summary>Reads the favourite mark in the header. None if there is no such file, or if it is too short to have one.</summary>
    public static uint? FavoriteOf(string file)
    {
        if (!SaveFiles.Settled.FileExists(file)) return null;
        using var reader = new BinaryReader(SaveFiles.Settled.OpenFileToRead(file));
        byte[] start = reader.ReadBytes(FAVORITE_POSITION + sizeof(uint));
        if (start.Length < FAVORITE_POSITION + sizeof(uint)) return null;
        return BinaryPrimitives.ReadUInt32LittleEndian(start.AsSpan(FAVORITE_POSITION));
    }

    public static void SetFavorite(string file, uint favorite)
    {
        if (FavoriteOf(file) is not { } before || before == favorite) return;
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        BinaryPrimitives.WriteUInt32LittleEndian(content.AsSpan(FAVORITE_POSITION), favorite);
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>Writes into the header that no room has the shareable.</summary>
    public static void LeaveToNoRoom(string file)
    {
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        content.AsSpan(0, sizeof(int)).Clear(); // the identifier of the room comes first
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>Whether the shared folder holds something with that tag, wherever it is in the world.</summary>
    public static bool ExistsWith(ShareableTag tag, string folder) =>
        SaveFiles.List(folder, SaveManager.ShareablesExtension).Any(file => TagOf(file) == tag.Name);

    /// <summary>Deletes objects from a file. If the shareable itself is among them, the file is deleted.</summary>
    public static void DeleteObjects(string file, NonZeroIntSet identifiers)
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
            // Nothing can be loaded from a damaged file, so there is no need to change it. The loaders report the damage.
        }
    }

    /// <summary>Reads the name of the shareable's tag. None if the file cannot be read.</summary>
    public static string? TagOf(string file)
    {
        try
        {
            return HeaderOf(file).Tag;
        }
        catch (Exception error) when (error is DamagedDataException || error.IsDiskTrouble())
        {
            return null; // the loaders report the error
        }
    }
}
