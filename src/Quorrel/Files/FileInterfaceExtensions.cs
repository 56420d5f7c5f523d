using System.Text;

namespace Quorrel;

/// <summary>Reads and writes whole files. A path outside the folder of the file interface throws an <see cref="IOException"/>.</summary>
public static class FileInterfaceExtensions
{
    private static readonly char[] _separators = ['/', '\\'];

    public static string ReadAllText(this IFileInterface files, string path, Encoding? encoding = null) =>
        (encoding ?? Encoding.UTF8).GetString(files.ReadAllBytes(path));

    public static byte[] ReadAllBytes(this IFileInterface files, string path)
    {
        files.CheckPath(path);
        using Stream stream = files.OpenFileToRead(path);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public static void WriteAllText(this IFileInterface files, string path, string text, Encoding? encoding = null) =>
        files.WriteAllBytes(path, (encoding ?? Encoding.UTF8).GetBytes(text));

    public static void WriteAllBytes(this IFileInterface files, string path, byte[] bytes) =>
        files.WriteAllBytes(path, bytes, 0, bytes.Length);

    /// <summary>Writes a file. If the program ends meanwhile, half a file is left; <see cref="ReplaceAllBytes"/> prevents this.</summary>
    public static void WriteAllBytes(this IFileInterface files, string path, byte[] bytes, int offset, int count)
    {
        files.CheckPath(path);
        using Stream stream = files.CreateFile(path);
        stream.Write(bytes, offset, count);
    }

    /// <summary>Writes a file. If this is interrupted or the disk is full, a local file keeps its old content.</summary>
    public static void ReplaceAllBytes(this IFileInterface files, string path, ReadOnlySpan<byte> bytes)
    {
        if (files is ILocalFileInterface local)
        {
            FileCommit.ReplaceOne(local, path, bytes);
            return;
        }

        files.CheckPath(path);
        using Stream stream = files.CreateFile(path);
        stream.Write(bytes);
    }

    /// <summary>Makes sure that a power cut can take back neither the creation of a file nor what has been written to its stream.</summary>
    public static void FlushNewFile(this ILocalFileInterface files, Stream stream, string path)
    {
        files.FlushToDisk(stream);
        files.FlushDirectoriesOf([path]);
    }

    /// <summary>Makes sure that a power cut cannot take back the creation, renaming or deletion of these files.</summary>
    public static void FlushDirectoriesOf(this ILocalFileInterface files, IEnumerable<string> paths)
    {
        string[] directories = [.. paths.Select(path => path[..path.LastIndexOf('/')]).Distinct()];
        DiskWorkers.ForEach(directories, files.FlushDirectory);
    }

    /// <summary>
    /// Whether a path is the folder of the file interface, or lies in it. A path with a ".." below this folder counts as outside.
    /// </summary>
    public static bool IsInsideRoot(this IFileInterface files, string path)
    {
        string root = files.RootPath.TrimEnd(_separators);
        if (!path.StartsWith(root, StringComparison.Ordinal)) return false;
        ReadOnlySpan<char> rest = path.AsSpan(root.Length);
        foreach (Range part in rest.SplitAny(_separators))
        {
            if (rest[part] is "..") return false;
        }
        return rest.IsEmpty || _separators.Contains(rest[0]); // "/saves-old" doesn't lie in "/saves"
    }

    /// <summary>Returns the part of a full path that follows the folder of the file interface.</summary>
    internal static string RelativePathOf(this IFileInterface files, string path)
    {
        files.CheckPath(path);
        return path[files.RootPath.TrimEnd(_separators).Length..].TrimStart(_separators);
    }

    /// <summary>Returns the full path of a file, of which only the part below the folder of the file interface is given.</summary>
    internal static string FullPathOf(this IFileInterface files, string relativePath) =>
        $"{files.RootPath.TrimEnd(_separators)}/{relativePath}";

    /// <exception cref="IOException">The path lies outside the folder of the file interface.</exception>
    internal static void CheckPath(this IFileInterface files, string path)
    {
        if (!files.IsInsideRoot(path)) throw new IOException("Using bad path");
    }
}
