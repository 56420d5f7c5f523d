using System.Diagnostics;
using System.IO.Enumeration;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The files of this computer. On Windows, it waits a little for files that another program has open. On other systems, it takes care
/// that changed files and names survive a power cut.
/// </summary>
public class LocalFileSystem : IFileSystem
{
    private const int MILLISECONDS_BETWEEN_TRIES = 10;

    private static readonly TimeSpan _longestRetry = TimeSpan.FromSeconds(2);

    private readonly DiscardedFiles _discarded = new(); // replaced files, whose disk space is freed only after the next flush

    // Tests override the virtual methods, to let them fail or to watch them.

    public virtual Stream Create(string path)
    {
        CreateParents(path);
        return new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
    }

    public virtual Stream Open(string path) =>
        RetryWhileLocked(() => new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None));

    public virtual Stream OpenRead(string path)
    {
        const int NO_BUFFER = 0; // callers read files whole, or have a buffer of their own
        return RetryWhileLocked(() => new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, NO_BUFFER));
    }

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
            // The file exists already, and another lock may hold it.
        }
        return new LocalFileLock(path);
    }

    public virtual void Move(string from, string to)
    {
        CreateParents(to);
        _discarded.KeepOpen(to);
        if (OperatingSystem.IsWindows()) RetryWhileLocked(() => File.Move(from, to, overwrite: true));
        else if (!UnixFiles.TryRename(from, to)) MoveToOtherVolume(from, to);
    }

    public virtual void DeleteFile(string path)
    {
        if (File.Exists(path)) RetryWhileLocked(() => DiscardedFiles.Delete(path));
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

    /// <summary>Waits until the names of a directory's files are on the disk, as they are now.</summary>
    protected virtual void FlushDirectoryEntries(string directory)
    {
        if (OperatingSystem.IsWindows()) return; // its file system keeps changes of names in their order by itself
        using SafeFileHandle? opened = UnixFiles.TryOpen(directory);
        if (opened is not null) RandomAccess.FlushToDisk(opened);
    }

    /// <inheritdoc cref="RetryWhileLocked{T}"/>
    private static void RetryWhileLocked(Action change) => RetryWhileLocked(() =>
    {
        change();
        return true;
    });

    /// <summary>
    /// Tries something again while Windows refuses it because another program has the file open. Virus scanners and backups open files
    /// that were just written, mostly for a few milliseconds. After two seconds, the exception of Windows is thrown.
    /// </summary>
    private static T RetryWhileLocked<T>(Func<T> attempt)
    {
        long start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                return attempt();
            }
            catch (Exception error) when (IsLockedByAnother(error) && Stopwatch.GetElapsedTime(start) < _longestRetry)
            {
                Thread.Sleep(MILLISECONDS_BETWEEN_TRIES);
            }
        }
    }

    private static bool IsLockedByAnother(Exception error)
    {
        // The lower half of the result is the error code of Windows.
        const int ACCESS_DENIED = 5;
        const int SHARING_VIOLATION = 32;
        const int LOCK_VIOLATION = 33;
        return OperatingSystem.IsWindows() && (error.HResult & 0xFFFF) is ACCESS_DENIED or SHARING_VIOLATION or LOCK_VIOLATION;
    }

    private static string[] List(string directory, SearchOption search, FileSystemEnumerable<string>.FindPredicate isSought)
    {
        // Links are skipped: on Linux and macOS by their attribute, and on Windows by IsWindowsLink, which looks at each entry.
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

    // On Windows, the attribute alone isn't enough: files that a cloud service synchronises have it too.
    private static bool IsWindowsLink(ref FileSystemEntry entry) =>
        OperatingSystem.IsWindows() && (entry.Attributes & FileAttributes.ReparsePoint) != 0
        && entry.ToFileSystemInfo().LinkTarget is not null;

    private static void CreateParents(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } parent && !Directory.Exists(parent)) Directory.CreateDirectory(parent);
    }

    /// <summary>
    /// Copies a file that couldn't be renamed, and flushes the copy, so that it is as safe as the original was. If the rename failed for
    /// another reason than the volumes, <see cref="File.Move(string, string, bool)"/> fails as well, and throws that reason.
    /// </summary>
    private static void MoveToOtherVolume(string from, string to)
    {
        File.Move(from, to, overwrite: true);
        using SafeFileHandle copy = File.OpenHandle(to, access: FileAccess.Write);
        RandomAccess.FlushToDisk(copy);
    }
}
