using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Keeps the window library's chatter off the terminal, and listens for one thing: that it could open no window. It would
/// carry on after that and crash, so the program has to end from inside the call.
/// </summary>
internal static unsafe class WindowLog
{
    private const string NO_OPENGL = "GLFW: Error: 65542";
    private const string OLD_OPENGL = "GLFW: Error: 65543";
    private const string NO_PIXEL_FORMAT = "GLFW: Error: 65545";

    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        var advice = Logging.GetLogMessage((nint)format, (nint)arguments).Split(" Description:")[0] switch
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
