using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What only Linux's C library has, and not each version of it.</summary>
internal static class CLibrary
{
    /// <summary>Its address, or 0.</summary>
    public static nint Function(string name) =>
        NativeLibrary.TryLoad("libc.so.6", out nint libc) && NativeLibrary.TryGetExport(libc, name, out nint export) ? export : 0;
}
