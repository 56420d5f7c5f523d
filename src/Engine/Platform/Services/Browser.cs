using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>The web browser that the player has chosen.</summary>
internal static class Browser
{
    // Each is a program that takes the address as one argument of its own: no shell ever reads it.
    private static readonly string[] _opener =
        OperatingSystem.IsWindows() ? ["rundll32", "url.dll,FileProtocolHandler"]
        : OperatingSystem.IsMacOS() ? ["open"]
        : ["xdg-open"];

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
