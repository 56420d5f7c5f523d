using System.Buffers.Binary;

namespace Framework.Core;

/// <summary>Changes to a shareable that is not loaded. Its file is [header][count][records].</summary>
internal static class ShareableFile
{
    private const int FAVORITE_AT = 3 * sizeof(int); // after room, identifier and category
    private const int START = 1024; // bytes, in which nearly every header ends

    public static string NameOf(int identifier) => FormattableString.Invariant($"{identifier}{SaveManager.ShareablesExtension}");

    /// <summary>None if the file does not tell, being too short or closed: one such must keep no room from being saved.</summary>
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

    /// <summary>Its header, without all that follows: a person is a hundred times as long, and a world has hundreds.</summary>
    public static ShareableHeader HeaderOf(string file)
    {
        using Stream content = SaveFiles.Settled.OpenFileToRead(file);
        var start = new byte[Math.Min(content.Length, START)];
        content.ReadExactly(start);
        try
        {
            return ShareableHeader.Read(new SerializationReader(start));
        }
        catch (DamagedDataException) when (content.Length > START)
        {
            return ShareableHeader.Read(new SerializationReader(SaveFiles.Settled.ReadAllBytes(file)));
        }
    }

    /// <summary>The favourite mark in the header; none without a file that has one.</summary>
    public static uint? FavoriteOf(string file)
    {
        if (!SaveFiles.Settled.FileExists(file)) return null;
        using var reader = new BinaryReader(SaveFiles.Settled.OpenFileToRead(file));
        byte[] start = reader.ReadBytes(FAVORITE_AT + sizeof(uint));
        if (start.Length < FAVORITE_AT + sizeof(uint)) return null;
        return BinaryPrimitives.ReadUInt32LittleEndian(start.AsSpan(FAVORITE_AT));
    }

    public static void SetFavorite(string file, uint favorite)
    {
        if (FavoriteOf(file) is not { } before || before == favorite) return;
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        BinaryPrimitives.WriteUInt32LittleEndian(content.AsSpan(FAVORITE_AT), favorite);
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>From now on no room has what is in it.</summary>
    public static void LeaveToNoRoom(string file)
    {
        byte[] content = SaveFiles.Settled.ReadAllBytes(file);
        content.AsSpan(0, sizeof(int)).Clear();
        SaveFiles.Settled.ReplaceAllBytes(file, content);
    }

    /// <summary>Whether the shared folder holds something with that tag, wherever it is in the world.</summary>
    public static bool ExistsWith(ShareableTag tag, string folder) =>
        SaveFiles.List(folder, SaveManager.ShareablesExtension).Any(file => TagOf(file) == tag.Name);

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

    /// <summary>None if it cannot be read.</summary>
    public static string? TagOf(string file)
    {
        try
        {
            return HeaderOf(file).Tag;
        }
        catch (Exception error) when (error is DamagedDataException || error.IsDiskTrouble())
        {
            return null; // the loaders report it
        }
    }
}
