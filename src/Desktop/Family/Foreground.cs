using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Windows lets only the program that the player has just used bring a window in front of all others.</summary>
internal static partial class Foreground
{
    private const uint ANY_PROCESS = uint.MaxValue;

    /// <summary>
    /// Until the player does something else, any game may do so too. Without this, its button only flashes in the task bar.
    /// </summary>
    public static void Share()
    {
        if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(ANY_PROCESS);
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);
}
