using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Shows web pages in the player's own browser.</summary>
internal static class Browser
{
    // The system's program that opens an address, and its own arguments. The address is passed as one more argument, and not as part of a
    // command line, so nothing in it can start another program.
    private static readonly string[] _opener =
        OperatingSystem.IsWindows() ? ["rundll32", "url.dll,FileProtocolHandler"]
        : OperatingSystem.IsMacOS() ? ["open"]
        : ["xdg-open"];

    /// <param name="page">An address that <see cref="Platform.OpenUrl"/> has checked.</param>
    public static void Open(Uri page)
    {
        try
        {
            Process.Start(new ProcessStartInfo(_opener[0], [.. _opener[1..], page.AbsoluteUri]))?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Warning($"No browser can be opened for {page}: {error.Message}");
        }
    }
}
