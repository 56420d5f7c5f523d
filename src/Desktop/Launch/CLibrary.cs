using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Finds functions that only Linux's C library has, and not in every version.</summary>
internal static class CLibrary
{
    /// <summary>Returns the address of a function, or 0 if this system doesn't have it.</summary>
    public static nint AddressOf(string function)
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out nint library)) return 0;
        return NativeLibrary.TryGetExport(library, function, out nint address) ? address : 0;
    }
}
