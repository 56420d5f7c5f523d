using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>What .NET does not offer of the files of Linux and macOS.</summary>
internal static partial class UnixFiles
{
    private const int READ_ONLY = 0;

    /// <summary>Opens a file or a directory without locking it; none if it is missing or may not be read.</summary>
    public static SafeFileHandle? TryOpen(string path) =>
        Open(path, READ_ONLY) is >= 0 and int descriptor ? new SafeFileHandle(descriptor, ownsHandle: true) : null;

    /// <summary>Unlike <see cref="File.Move(string, string, bool)"/>, this never copies: between two volumes it fails.</summary>
    public static bool TryRename(string from, string to) => Rename(from, to) == 0;

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "rename", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Rename(string from, string to);
}
