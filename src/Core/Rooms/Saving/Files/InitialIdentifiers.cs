using System.Runtime.InteropServices;

namespace Framework.Core;

/// <summary>The file that says which things are at home in a room: the identifiers that it had at its first save.</summary>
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

    public static string? FindFile(string folder, int identifier) =>
        Array.Find(SaveFiles.List(folder, SaveManager.InitialIdentifiersExtension), file => Holds(file, identifier));

    private static ReadOnlySpan<int> IdentifiersIn(ReadOnlySpan<byte> content) => MemoryMarshal.Cast<byte, int>(content);

    private static bool Holds(string file, int identifier)
    {
        try
        {
            byte[] content = SaveFiles.Current.ReadAllBytes(file);
            if (content.Length <= sizeof(int)) return false;
            if (content.Length % sizeof(int) == 0) return IdentifiersIn(content).Contains(identifier);
            Debug.LogError("InitialIdentifiers file don t have a length multiple of 4!");
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Debug.LogError("Could not open InitialIdentifiers file " + file);
        }
        return false;
    }
}
