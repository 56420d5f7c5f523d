using System.Runtime.InteropServices;
using Desktop.Tests;

namespace Bench;

/// <summary>Opens a virtual screen on a Linux machine that has no display, for this process and those that it starts.</summary>
internal static partial class VirtualDisplay
{
    private const string VARIABLE = "DISPLAY";

    /// <summary>Returns the virtual screen, which is closed when the result is disposed; or null if none is needed.</summary>
    public static VirtualScreen? OpenIfNeeded()
    {
        bool hasDisplay = Environment.GetEnvironmentVariable(VARIABLE) is { Length: > 0 };
        if (!OperatingSystem.IsLinux() || hasDisplay) return null;

        var screen = new VirtualScreen(TimedWindow.Size.X, TimedWindow.Size.Y);
        Environment.SetEnvironmentVariable(VARIABLE, screen.Display); // for the processes that this one starts
        SetNativeVariable(VARIABLE, screen.Display, overwrite: 1); // for Raylib, which doesn't see .NET's copy of the variables
        return screen;
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNativeVariable(string name, string value, int overwrite);
}
