using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the player reads what the program prints, if anywhere: a double click opens none.</summary>
internal static partial class Terminal
{
    private const uint OF_PARENT = uint.MaxValue;
    private const int FIRST_PROCESS = 1; // on macOS it starts what is opened by a double click

    public static bool IsThere =>
        OperatingSystem.IsWindows() ? ConsoleWindow() != 0 : !OperatingSystem.IsMacOS() || ParentProcess() != FIRST_PROCESS;

    /// <summary>Due before anything is printed that was asked for: on Windows a program with a window has to join its terminal.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(OF_PARENT);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);

    [LibraryImport("kernel32", EntryPoint = "GetConsoleWindow")]
    private static partial nint ConsoleWindow();

    [LibraryImport("libc", EntryPoint = "getppid")]
    private static partial int ParentProcess();
}
