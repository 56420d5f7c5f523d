namespace Engine;

/// <summary>Whole files at once, and what their failures mean.</summary>
public static class FileSystemExtensions
{
    public static byte[] ReadWhole(this IFileSystem files, string path)
    {
        using Stream stream = files.OpenRead(path);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Replaces a file so that a crash or a full disk leaves either the old one or the new one.</summary>
    public static void WriteWhole(this IFileSystem files, string path, ReadOnlySpan<byte> bytes)
    {
        var neighbour = path + ".new";
        using (Stream stream = files.Create(neighbour))
        {
            stream.Write(bytes);
            files.FlushToDisk(stream);
        }
        files.Move(neighbour, path);
        files.FlushDirectory(Path.GetDirectoryName(path)!);
    }

    /// <summary>Whether the disk is to blame, being full or closed to us, and not the code or a file's content.</summary>
    public static bool IsDiskTrouble(this Exception error) => error is IOException or UnauthorizedAccessException;

    internal static string WithForwardSlashes(this string path) => path.Replace(Path.DirectorySeparatorChar, '/');
}
