using System.Globalization;
using EngineLog = Engine.Log;

/// <summary>
/// The game's log. Information, warnings and errors reach the engine's; chatter does in a development build only, and assertions
/// never do.
/// </summary>
/// <remarks>It has no namespace, so that <c>Debug</c> means this class everywhere. Any thread may call it.</remarks>
public static class Debug
{
    public static readonly string DEFAULT_TEXT_COLOR = "white";
    public static readonly string LOAD_TEXT_COLOR = "green";
    public static readonly string SAVE_TEXT_COLOR = "blue";
    public static readonly string INPUT_TEXT_COLOR = "magenta";
    public static readonly string RESET_TEXT_COLOR = "red";
    public static readonly string NAVIGATORS_TEXT_COLOR = "orange";
    public static readonly string AUTO_BUILD_CHECKER_COLOR = "yellow";

    public static bool isDebugBuild => Game.Current?.Setup.Platform is { IsDevelopment: true };

    public static bool developerConsoleVisible { get; set; }

    public static void LogInfo(object? message, Object? context = null) => EngineLog.Information(TextOf(message), context);
    public static void LogWarning(object? message, Object? context = null) => EngineLog.Warning(TextOf(message), context);
    public static void LogError(object? message, Object? context = null) => EngineLog.Error(TextOf(message), context);
    public static void LogException(Exception exception, Object? context = null) => EngineLog.Exception(exception, context);

    public static void LogCat(params object?[] args) => LogInfoCat(args);
    public static void LogInfoCat(params object?[] args) => LogInfo(Joined(args));
    public static void LogWarningCat(params object?[] args) => LogWarning(Joined(args));
    public static void LogErrorCat(params object?[] args) => LogError(Joined(args));

    public static void LogFormat(string format, params object?[] args) => LogInfo(Formatted(format, args));
    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(Formatted(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(Formatted(format, args));

    public static void LogFormat(Object? context, string format, params object?[] args) =>
        LogInfo(Formatted(format, args), context);

    public static void LogWarningFormat(Object? context, string format, params object?[] args) =>
        LogWarning(Formatted(format, args), context);

    public static void LogErrorFormat(Object? context, string format, params object?[] args) =>
        LogError(Formatted(format, args), context);

    public static void LogFrameworkError(object? message, Object? context = null, string color = "") =>
        LogError(FormatMessageString(message, color), context);

    /// <summary>The time, and the message in the markup of its category's colour.</summary>
    public static string FormatMessageString(object? message, string color) =>
        $"[{Time.LocalNow.ToLongTimeString()}] <color={(color == "" ? DEFAULT_TEXT_COLOR : color)}>### {TextOf(message)}</color>";

    // Chatter. The caller always pays for building a message, so hot paths pass constant ones.
    public static void Log(object? message, Object? context = null)
    {
        if (isDebugBuild) LogInfo(message, context);
    }

    public static void LogFramework(object? message, Object? context = null, string color = "")
    {
        if (isDebugBuild) LogInfo(FormatMessageString(message, color), context);
    }

    public static void LogFrameworkWarning(object? message, Object? context = null, string color = "")
    {
        if (isDebugBuild) LogWarning(FormatMessageString(message, color), context);
    }

    // Silent.
    public static void Assert(bool condition, string? message = null) { }
    public static void Assert(bool condition, string format, params object?[] args) { }
    public static void AssertFormat(bool condition, string format, params object?[] args) { }

    // The engine has no editor view to draw into, to halt or to clear.
    public static void DrawLine(Vector3 start, Vector3 end, Color? color = null, float duration = 0, bool depthTest = true) { }
    public static void DrawRay(Vector3 start, Vector3 along, Color? color = null, float duration = 0, bool depthTest = true) { }
    public static void Break() { }
    public static void DebugBreak() { }
    public static void ClearDeveloperConsole() { }

    private static string TextOf(object? message) => Convert.ToString(message, CultureInfo.InvariantCulture) ?? "";

    private static string Joined(object?[] args) => string.Concat(args.Select(TextOf));

    private static string Formatted(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);
}
