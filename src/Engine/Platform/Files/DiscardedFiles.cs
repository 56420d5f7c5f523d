using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Makes it cheap to delete or replace files, for <see cref="LocalFileSystem"/>: it keeps each file open meanwhile, and lets
/// <see cref="DiskWorkers"/> close it later.
/// </summary>
/// <remarks>
/// A system frees the disk space of a file when the file has neither a name nor an open handle left. This can take as long as a flush,
/// and flushes have to wait for it. So the last handle is closed on another thread, and after the flush.
/// </remarks>
internal sealed class DiscardedFiles
{
    private readonly List<(string Directory, SafeFileHandle File)> _open = [];

    /// <summary>Deletes a file. Its disk space is freed on another thread.</summary>
    public static void Delete(string path)
    {
        SafeFileHandle? file = TryOpen(path);
        try
        {
            File.Delete(path);
        }
        finally
        {
            if (file is not null) DiskWorkers.Start(file.Dispose);
        }
    }

    /// <summary>Keeps a file open that is about to be replaced, until <see cref="CloseAllIn"/>. A missing file is no error.</summary>
    public void KeepOpen(string path)
    {
        SafeFileHandle? file = TryOpen(path);
        if (file is null) return;
        lock (_open) _open.Add((Path.GetDirectoryName(path)!, file));
    }

    /// <summary>Closes the replaced files of a directory on other threads. To be called when the directory has been flushed.</summary>
    public void CloseAllIn(string directory)
    {
        lock (_open)
        {
            foreach (var discarded in _open)
            {
                if (discarded.Directory == directory) DiskWorkers.Start(discarded.File.Dispose);
            }
            _open.RemoveAll(discarded => discarded.Directory == directory);
        }
    }

    // Windows can't replace an open file, so there no file is kept open.
    private static SafeFileHandle? TryOpen(string path) => OperatingSystem.IsWindows() ? null : UnixFiles.TryOpen(path);
}
