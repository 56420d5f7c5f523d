using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The terminal in which the player reads what the program prints. A program that was started by a double click has none.
/// </summary>
internal static partial class Terminal
{
    private const uint ATTACH_PARENT_PROCESS = uint.MaxValue;
    private const int FIRST_PROCESS = 1; // on macOS, the process that starts what is double-clicked

    /// <summary>Whether there is a terminal. On Linux this is always true.</summary>
    public static bool IsOpen
    {
        get
        {
            if (OperatingSystem.IsWindows()) return ConsoleWindow() != 0;
            return !OperatingSystem.IsMacOS() || ParentProcess() != FIRST_PROCESS;
        }
    }

    /// <summary>
    /// Connects the program to the terminal in which it was started. Call it before printing what the player has asked for: on Windows, a
    /// program that opens a window is not connected by itself.
    /// </summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(ATTACH_PARENT_PROCESS);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);

    [LibraryImport("kernel32", EntryPoint = "GetConsoleWindow")]
    private static partial nint ConsoleWindow();

    [LibraryImport("libc", EntryPoint = "getppid")]
    private static partial int ParentProcess();
}
