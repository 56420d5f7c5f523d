using System.Runtime.InteropServices;
using Desktop.Tests;

namespace Bench;

/// <summary>A virtual screen for this process and its children, on a Linux machine that has no display.</summary>
internal static partial class VirtualDisplay
{
    private const string VARIABLE = "DISPLAY";

    public static VirtualScreen? OpenIfNeeded()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable(VARIABLE) is { Length: > 0 }) return null;
        var screen = new VirtualScreen(TimedWindow.Size.X, TimedWindow.Size.Y);
        Environment.SetEnvironmentVariable(VARIABLE, screen.Display);
        SetNativeVariable(VARIABLE, screen.Display, overwrite: 1); // the runtime keeps a copy that Raylib does not see
        return screen;
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNativeVariable(string name, string value, int overwrite);
}
