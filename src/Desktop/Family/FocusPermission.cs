using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The right to bring a window in front of all others. Windows gives it only to the program that the player has used last.
/// </summary>
internal static partial class FocusPermission
{
    private const uint ANY_PROCESS = uint.MaxValue;

    /// <summary>
    /// Passes the right on, until the player does something else. Without it, another game that is to come to the front would only
    /// flash in the task bar.
    /// </summary>
    public static void GiveToAllPrograms()
    {
        if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(ANY_PROCESS);
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);
}
