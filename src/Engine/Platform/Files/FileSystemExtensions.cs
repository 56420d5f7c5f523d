namespace Engine;

/// <summary>Reads and writes whole files, and tells errors of the disk from others.</summary>
public static class FileSystemExtensions
{
    /// <summary>Returns the whole content of a file.</summary>
    public static byte[] ReadWhole(this IFileSystem files, string path)
    {
        using Stream stream = files.OpenRead(path);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>
    /// Creates or replaces a file. If the game crashes or the disk is full meanwhile, either the old file or the new one is there, and
    /// never a part of one.
    /// </summary>
    public static void WriteWhole(this IFileSystem files, string path, ReadOnlySpan<byte> bytes)
    {
        string newPath = path + ".new";
        using (Stream stream = files.Create(newPath))
        {
            stream.Write(bytes);
            files.FlushToDisk(stream);
        }
        files.Move(newPath, path);
        files.FlushDirectory(Path.GetDirectoryName(path)!);
    }

    /// <summary>
    /// Whether the cause of an error is the disk, which may be full or write-protected, and not a fault in the code or in a file's content.
    /// </summary>
    public static bool IsDiskTrouble(this Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Returns a path of this computer as the game writes paths: with "/" on every system.</summary>
    internal static string WithForwardSlashes(this string path) => path.Replace(Path.DirectorySeparatorChar, '/');
}
