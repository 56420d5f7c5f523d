using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>System calls of Linux and macOS for which .NET has no equivalent.</summary>
internal static partial class UnixFiles
{
    private const int READ_ONLY = 0; // O_RDONLY

    /// <summary>Opens a file or a directory without locking it. Returns null if it is missing or may not be read.</summary>
    public static SafeFileHandle? TryOpen(string path)
    {
        int descriptor = Open(path, READ_ONLY);
        return descriptor >= 0 ? new SafeFileHandle(descriptor, ownsHandle: true) : null;
    }

    /// <summary>
    /// Renames a file, replacing what lies at the target. Returns false if that failed, as it does between two volumes.
    /// <see cref="File.Move(string, string, bool)"/> would then copy the file, which isn't safe against a power cut.
    /// </summary>
    public static bool TryRename(string from, string to) => Rename(from, to) == 0;

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "rename", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Rename(string from, string to);
}
