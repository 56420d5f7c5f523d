using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Keeps replaced files open until their directory has been flushed, and then has workers close them.</summary>
/// <remarks>
/// A file's space is given back when it has lost both its name and its last handle. That can take as long as flushing it,
/// and holds up a flush that comes meanwhile.
/// </remarks>
internal sealed class ReplacedFiles
{
    private readonly List<(string Directory, SafeFileHandle File)> _held = [];

    /// <summary>None if it is missing, and on Windows, which replaces no file that is open.</summary>
    public static SafeFileHandle? TryOpen(string path) => OperatingSystem.IsWindows() ? null : UnixFiles.TryOpen(path);

    /// <summary>To be called before the file loses its name.</summary>
    public void Hold(string path)
    {
        if (TryOpen(path) is not { } file) return;
        lock (_held) _held.Add((Path.GetDirectoryName(path)!, file));
    }

    public void Free(string directory)
    {
        lock (_held)
        {
            foreach (var held in _held.Where(held => held.Directory == directory)) DiskWorkers.Start(held.File.Dispose);
            _held.RemoveAll(held => held.Directory == directory);
        }
    }
}
