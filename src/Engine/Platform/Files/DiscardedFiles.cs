using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Keeps files open while they are deleted or replaced, and has workers close them.</summary>
/// <remarks>
/// A file's space is given back when it has lost both its name and its last handle. That can take as long as flushing it,
/// and holds up a flush that comes meanwhile.
/// </remarks>
internal sealed class DiscardedFiles
{
    private readonly List<(string Directory, SafeFileHandle File)> _held = [];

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

    /// <summary>Holds a file that is about to be replaced, if there is one, until <see cref="CloseAllIn"/>.</summary>
    public void KeepOpen(string path)
    {
        if (TryOpen(path) is not { } file) return;
        lock (_held) _held.Add((Path.GetDirectoryName(path)!, file));
    }

    /// <summary>Due once the directory has been flushed.</summary>
    public void CloseAllIn(string directory)
    {
        lock (_held)
        {
            foreach (var held in _held.Where(held => held.Directory == directory)) DiskWorkers.Start(held.File.Dispose);
            _held.RemoveAll(held => held.Directory == directory);
        }
    }

    // Windows replaces no file that is open.
    private static SafeFileHandle? TryOpen(string path) => OperatingSystem.IsWindows() ? null : UnixFiles.TryOpen(path);
}
