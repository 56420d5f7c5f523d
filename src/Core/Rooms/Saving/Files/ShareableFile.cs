using System.Buffers.Binary;

namespace Framework.Core;

/// <summary>
/// Reads and changes the file of a shareable that is not loaded, such as a person whom the character menu can fetch. The file has three
/// parts: a <see cref="ShareableHeader"/>, the number of records, and one record for each object and component.
/// </summary>
internal static class ShareableFile
{
    private const int USUAL_HEADER_SIZE = 1024; // bytes, in which nearly every header fits

    public static string NameOf(int identifier) => FormattableString.Invariant($"{identifier}{SaveManager.ShareablesExtension}");

    /// <summary>
    /// Reads which room wrote a file. Returns null if the file is too short or cannot be read: a single bad file must not keep a room from
    /// being saved.
    /// </summary>
    public static int? WriterRoomOf(string file)
    {
        try
        {
            using var reader = new BinaryReader(SaveFiles.Current.OpenFileToRead(file));
            bool isTooShort = reader.BaseStream.Length < sizeof(int);
            return isTooShort ? null : reader.ReadInt32(); // the first field of the header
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
            // The file may be whole, with a header that is longer than usual.
            return ShareableHeader.Read(new SerializationReader(SaveFiles.Settled.ReadAllBytes(file)));
        }
    }

    /// <summary>Reads the favourite mark in the header: 0, or another number for one of the child's favourites.</summary>
    /// <returns>Null if there is no such file, or if it is too short.</returns>
    public static uint? FavoriteOf(string file)
    {
        if (!SaveFiles.Settled.FileExists(file)) return null;
        using var reader = new BinaryReader(SaveFiles.Settled.OpenFileToRead(file));
        const int LENGTH_WITH_MARK = ShareableHeader.FAVORITE_POSITION + sizeof(uint);
        byte[] start = reader.ReadBytes(LENGTH_WITH_MARK);
        if (start.Length < LENGTH_WITH_MARK) return null;
        return BinaryPrimitives.ReadUInt32LittleEndian(start.AsSpan(ShareableHeader.FAVORITE_POSITION));
    }

    /// <summary>Changes the favourite mark in the header. Does nothing if there is no such file, or if it has that mark already.</summary>
    public static void SetFavorite(string file, uint favorite)
    {
        if (FavoriteOf(file) is not { } before || before == favorite) return;
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        BinaryPrimitives.WriteUInt32LittleEndian(content.AsSpan(ShareableHeader.FAVORITE_POSITION), favorite);
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>Changes the header so that no room counts as the writer of this file, which must exist.</summary>
    public static void LeaveToNoRoom(string file)
    {
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        content.AsSpan(ShareableHeader.WRITER_ROOM_POSITION, sizeof(int)).Clear(); // 0 stands for no room
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>Whether a shareable with this tag has a file, in whichever room of the world it is.</summary>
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
            ShareableHeader header = ShareableHeader.Read(reader); // takes the reader to the records
            if (identifiers.Contains(header.Identifier))
            {
                files.DeleteFile(file);
                return;
            }

            bool hasChanged = DeserializationTree.RemoveObjects(reader, identifiers);
            if (hasChanged) files.ReplaceAllBytes(file, reader.GetBuffer());
        }
        catch (DamagedDataException)
        {
            // Nothing can be loaded from a damaged file, so there is no need to change it. The loaders report the damage.
        }
    }

    /// <summary>Reads the name of the shareable's tag, which tells who or what it is. Returns null if the file cannot be read.</summary>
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
