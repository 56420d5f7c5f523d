// The calls that do nothing, because the engine has no editor and no console. Other code may still contain them.
public static partial class Debug
{
    public static bool developerConsoleVisible { get; set; }

    public static void ClearDeveloperConsole() { }

    // Assertions aren't checked, in any build. They only tell the reader of the calling code what holds there.
    public static void Assert(bool condition, string? message = null) { }
    public static void Assert(bool condition, string format, params object?[] args) { }
    public static void AssertFormat(bool condition, string format, params object?[] args) { }

    // Lines would be drawn over the scene of an editor.
    public static void DrawLine(Vector3 start, Vector3 end, Color? color = null, float duration = 0, bool depthTest = true) { }
    public static void DrawRay(Vector3 start, Vector3 along, Color? color = null, float duration = 0, bool depthTest = true) { }

    // These would halt the game, for a look at it in an editor.
    public static void Break() { }
    public static void DebugBreak() { }
}
