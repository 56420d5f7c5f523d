using System.Text;

namespace Quorrel;

/// <summary>Whole files through any file interface. A path that leaves the interface's root is refused.</summary>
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

    /// <summary>Writes in place. For a file that must survive a crash, see <see cref="ReplaceAllBytes"/>.</summary>
    public static void WriteAllBytes(this IFileInterface files, string path, byte[] bytes, int offset, int count)
    {
        files.CheckPath(path);
        using Stream stream = files.CreateFile(path);
        stream.Write(bytes, offset, count);
    }

    /// <summary>Writes a file so that, on local files, a crash or a full disk leaves either the old one or the new one.</summary>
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

    /// <summary>Returns once both the content and the name of a file that was just created would survive a power cut.</summary>
    public static void FlushNewFile(this ILocalFileInterface files, Stream stream, string path)
    {
        files.FlushToDisk(stream);
        files.FlushDirectoriesOf([path]);
    }

    /// <summary>Returns once no power cut can take back the creation, renaming or deletion of these files.</summary>
    public static void FlushDirectoriesOf(this ILocalFileInterface files, IEnumerable<string> paths)
    {
        string[] directories = [.. paths.Select(path => path[..path.LastIndexOf('/')]).Distinct()];
        DiskWorkers.ForEach(directories, files.FlushDirectory);
    }

    /// <summary>Whether the path is the root or lies below it, and does not climb out again by "..".</summary>
    public static bool IsInsideRoot(this IFileInterface files, string path)
    {
        string root = files.RootPath.TrimEnd(_separators);
        if (!path.StartsWith(root, StringComparison.Ordinal)) return false;
        ReadOnlySpan<char> below = path.AsSpan(root.Length);
        foreach (Range step in below.SplitAny(_separators))
        {
            if (below[step] is "..") return false;
        }
        return below.IsEmpty || _separators.Contains(below[0]);
    }

    /// <summary>What follows the root and its separator.</summary>
    internal static string RelativePathOf(this IFileInterface files, string path)
    {
        files.CheckPath(path);
        return path[files.RootPath.TrimEnd(_separators).Length..].TrimStart(_separators);
    }

    internal static string FullPathOf(this IFileInterface files, string relativePath) =>
        $"{files.RootPath.TrimEnd(_separators)}/{relativePath}";

    internal static void CheckPath(this IFileInterface files, string path)
    {
        if (!files.IsInsideRoot(path)) throw new IOException("Using bad path");
    }
}
