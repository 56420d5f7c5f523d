using System.Runtime.InteropServices;

namespace Framework.Core;

/// <summary>
/// The file that lists which things are at home in a room. It contains the identifiers of all objects that were there when the room was
/// first saved, four bytes each.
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

    /// <summary>Finds the file that lists an identifier, and so the room in which this object is at home. None if no file does.</summary>
    /// <exception cref="IOException">No file that can be read lists the identifier, but some files cannot be read.</exception>
    public static string? FindFile(string folder, int identifier)
    {
        bool couldReadAll = true;
        foreach (string file in SaveFiles.List(folder, SaveManager.InitialIdentifiersExtension))
        {
            try
            {
                if (ContainsIdentifier(file, identifier)) return file;
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                Debug.LogError("Could not open InitialIdentifiers file " + file);
                couldReadAll = false;
            }
        }
        if (couldReadAll) return null;
        throw new IOException($"Nobody can tell now which room {identifier} comes from.");
    }

    private static ReadOnlySpan<int> IdentifiersIn(ReadOnlySpan<byte> content) => MemoryMarshal.Cast<byte, int>(content);

    // A file of a wrong length is damaged, and counts as if it listed nothing. Even the smallest object has two identifiers, its own and
    // that of its transform, so a single one is a wrong length, too.
    private static bool ContainsIdentifier(string file, int identifier)
    {
        byte[] content = SaveFiles.Current.ReadAllBytes(file);
        if (content.Length <= sizeof(int)) return false;
        if (content.Length % sizeof(int) == 0) return IdentifiersIn(content).Contains(identifier);
        Debug.LogError("InitialIdentifiers file don t have a length multiple of 4!");
        return false;
    }
}
