using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Reads what Raylib logs, in place of the terminal. If Raylib could open no window, it only logs that, goes on and crashes. So the
/// program tells the player what to do and ends as soon as such a line is logged.
/// </summary>
internal static unsafe class WindowLog
{
    // The errors of GLFW, with which Raylib opens windows.
    private const string NO_OPENGL = "GLFW: Error: 65542";
    private const string OLD_OPENGL = "GLFW: Error: 65543";
    private const string NO_PIXEL_FORMAT = "GLFW: Error: 65545";

    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&HandleLine);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void HandleLine(int level, sbyte* format, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)arguments).Split(" Description:")[0];
        string? advice = message switch
        {
            "GLFW: Failed to initialize GLFW" or "GLFW: Failed to determine Monitor to center Window" =>
                "there is no display to open a window on. Start the game from a desktop, or set DISPLAY.",
            NO_OPENGL or OLD_OPENGL or NO_PIXEL_FORMAT or "GLFW: Failed to initialize Window" =>
                "no window with OpenGL 3.3 could be opened. Install or update the graphics driver.",
            _ => null,
        };
        if (advice is not null) Environment.Exit(new LaunchException(advice).Report());
    }
}
