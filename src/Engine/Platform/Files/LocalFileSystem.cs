using System.Diagnostics;
using System.IO.Enumeration;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>The files of this computer.</summary>
public class LocalFileSystem : IFileSystem
{
    private const int BETWEEN_TRIES = 10; // milliseconds

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    private readonly DiscardedFiles _discarded = new();

    public virtual Stream Create(string path)
    {
        CreateParents(path);
        return new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
    }

    public virtual Stream Open(string path) =>
        Patiently(() => new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None));

    // Without a buffer: files are read whole, or by readers that have their own.
    public virtual Stream OpenRead(string path) =>
        Patiently(() => new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0));

    public virtual void FlushToDisk(Stream stream)
    {
        if (stream is FileStream file) file.Flush(flushToDisk: true);
        else stream.Flush();
    }

    public void FlushDirectory(string path)
    {
        FlushDirectoryEntries(path);
        _discarded.CloseAllIn(path);
    }

    public IFileLock OpenLock(string path)
    {
        CreateParents(path);
        try
        {
            File.OpenHandle(path, FileMode.CreateNew, FileAccess.Write, FileShare.ReadWrite).Dispose();
        }
        catch (IOException) when (File.Exists(path))
        {
            // It was there already, and may be locked.
        }
        return new LocalFileLock(path);
    }

    public virtual void Move(string from, string to)
    {
        CreateParents(to);
        _discarded.KeepOpen(to);
        if (OperatingSystem.IsWindows()) Patiently(() => File.Move(from, to, overwrite: true));
        else if (!UnixFiles.TryRename(from, to)) MoveToOtherVolume(from, to);
    }

    public virtual void DeleteFile(string path)
    {
        if (File.Exists(path)) Patiently(() => DiscardedFiles.Delete(path));
    }

    public bool FileExists(string path) => File.Exists(path);

    public DateTime LastWritten(string path) => File.GetLastWriteTimeUtc(path);

    public bool IsLink(string path) => new FileInfo(path).LinkTarget is not null;

    public void CreateDirectory(string path) => Directory.CreateDirectory(path);

    public virtual void DeleteDirectory(string path) => Directory.Delete(path, recursive: true);

    public bool DirectoryExists(string path) => Directory.Exists(path);

    public string[] GetFiles(string directory, SearchOption search = SearchOption.TopDirectoryOnly) =>
        List(directory, search, (ref entry) => !entry.IsDirectory);

    public string[] GetDirectories(string directory, SearchOption search = SearchOption.TopDirectoryOnly) =>
        List(directory, search, (ref entry) => entry.IsDirectory);

    protected virtual void FlushDirectoryEntries(string directory)
    {
        // Windows' own file system keeps such changes in order.
        if (OperatingSystem.IsWindows()) return;
        using SafeFileHandle? opened = UnixFiles.TryOpen(directory);
        if (opened is not null) RandomAccess.FlushToDisk(opened);
    }

    private static void Patiently(Action change) => Patiently(() =>
    {
        change();
        return true;
    });

    // A virus scanner or a backup looks at what was just written, and Windows neither opens, moves nor deletes it meanwhile.
    private static T Patiently<T>(Func<T> attempt)
    {
        for (long start = Stopwatch.GetTimestamp(); ; Thread.Sleep(BETWEEN_TRIES))
        {
            try
            {
                return attempt();
            }
            catch (Exception error) when (IsHeldByAnother(error) && Stopwatch.GetElapsedTime(start) < _patience)
            {
                // Such looks last some milliseconds.
            }
        }
    }

    private static bool IsHeldByAnother(Exception error)
    {
        const int ACCESS_DENIED = 5;
        const int SHARING_VIOLATION = 32;
        const int LOCK_VIOLATION = 33;
        return OperatingSystem.IsWindows() && (error.HResult & 0xFFFF) is ACCESS_DENIED or SHARING_VIOLATION or LOCK_VIOLATION;
    }

    private static string[] List(string directory, SearchOption search, FileSystemEnumerable<string>.FindPredicate isSought)
    {
        // Elsewhere the system tells links along with the names. To ask for each of a world's files would take long.
        var options = new EnumerationOptions
        {
            AttributesToSkip = OperatingSystem.IsWindows() ? 0 : FileAttributes.ReparsePoint,
            IgnoreInaccessible = false,
            RecurseSubdirectories = search == SearchOption.AllDirectories,
        };
        var found = new FileSystemEnumerable<string>(directory, (ref entry) => entry.ToSpecifiedFullPath().WithForwardSlashes(), options)
        {
            ShouldIncludePredicate = (ref entry) => isSought(ref entry) && !IsWindowsLink(ref entry),
            ShouldRecursePredicate = (ref entry) => !IsWindowsLink(ref entry),
        };
        return [.. found.Order(StringComparer.Ordinal)];
    }

    // A file that a cloud keeps in step is marked like a link.
    private static bool IsWindowsLink(ref FileSystemEntry entry) =>
        OperatingSystem.IsWindows() && (entry.Attributes & FileAttributes.ReparsePoint) != 0
        && entry.ToFileSystemInfo().LinkTarget is not null;

    private static void CreateParents(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } parent && !Directory.Exists(parent)) Directory.CreateDirectory(parent);
    }

    // The copy must be as safe as the original was. If the rename failed for another reason, this throws it.
    private static void MoveToOtherVolume(string from, string to)
    {
        File.Move(from, to, overwrite: true);
        using SafeFileHandle copy = File.OpenHandle(to, access: FileAccess.Write);
        RandomAccess.FlushToDisk(copy);
    }
}
