using System.Runtime.InteropServices;

namespace Framework.Core;

/// <summary>
/// The file that lists which things are at home in a room: the identifiers of all that was there at the room's first save.
/// </summary>
internal static class InitialIdentifiers
{
    private const int EXPECTED_IDENTIFIERS = 512;

    public static void Write(string path, IEnumerable<int> identifiers) =>
        SaveFiles.Current.ReplaceAllBytes(path, MemoryMarshal.AsBytes(identifiers.ToArray().AsSpan()));

    public static NonZeroIntSet Read(string path)
    {
        var identifiers = new NonZeroIntSet(EXPECTED_IDENTIFIERS);
        foreach (int identifier in IdentifiersIn(SaveFiles.Current.ReadAllBytes(path))) identifiers.Insert(identifier);
        return identifiers;
    }

    /// <summary>Finds the file that lists an identifier. None if no file does.</summary>
    /// <exception cref="IOException">No file that can be read lists the identifier, but some files cannot be read.</exception>
    public static string? FindFile(string folder, int identifier)
    {
        bool areAllRead = true;
        foreach (string file in SaveFiles.List(folder, SaveManager.InitialIdentifiersExtension))
        {
            try
            {
                if (Holds(file, identifier)) return file;
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                Debug.LogError("Could not open InitialIdentifiers file " + file);
                areAllRead = false;
            }
        }
        return areAllRead ? null : throw new IOException($"Nobody can tell now which room {identifier} comes from.");
    }

    private static ReadOnlySpan<int> IdentifiersIn(ReadOnlySpan<byte> content) => MemoryMarshal.Cast<byte, int>(content);

    private static bool Holds(string file, int identifier)
    {
        byte[] content = SaveFiles.Current.ReadAllBytes(file);
        if (content.Length <= sizeof(int)) return false;
        if (content.Length % sizeof(int) == 0) return IdentifiersIn(content).Contains(identifier);
        Debug.LogError("InitialIdentifiers file don t have a length multiple of 4!");
        return false;
    }
}
