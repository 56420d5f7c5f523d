using System.Globalization;
using EngineLog = Engine.Log;

/// <summary>Writes messages into the game's log. Any thread may call these methods.</summary>
/// <remarks>
/// <list type="bullet">
/// <item>Most messages are always logged. Those of <see cref="Log"/>, <see cref="LogFramework"/> and <see cref="LogFrameworkWarning"/> are
/// logged only in a development build.</item>
/// <item>Methods with "Framework" in their names put the time before the message, and show it in a colour.</item>
/// <item>Methods with "Cat" in their names join their arguments to one message. Those with "Format" put them into a format.</item>
/// </list>
/// The class has no namespace, so that <c>Debug</c> means this class everywhere, and not the one of <c>System.Diagnostics</c>.
/// </remarks>
public static partial class Debug
{
    // The colours of messages on different subjects, in the markup of the log.
    public static readonly string DEFAULT_TEXT_COLOR = "white";
    public static readonly string LOAD_TEXT_COLOR = "green";
    public static readonly string SAVE_TEXT_COLOR = "blue";
    public static readonly string INPUT_TEXT_COLOR = "magenta";
    public static readonly string RESET_TEXT_COLOR = "red"; // for what happens when a new world is begun
    public static readonly string NAVIGATORS_TEXT_COLOR = "orange";
    public static readonly string AUTO_BUILD_CHECKER_COLOR = "yellow";

    public static bool isDebugBuild => Game.Current?.Setup.Platform is { IsDevelopment: true };

    /// <param name="context">The object that the message is about.</param>
    public static void LogInfo(object? message, Object? context = null) => EngineLog.Information(TextOf(message), context);
    public static void LogWarning(object? message, Object? context = null) => EngineLog.Warning(TextOf(message), context);
    public static void LogError(object? message, Object? context = null) => EngineLog.Error(TextOf(message), context);
    public static void LogException(Exception exception, Object? context = null) => EngineLog.Exception(exception, context);

    public static void LogCat(params object?[] args) => LogInfoCat(args);
    public static void LogInfoCat(params object?[] args) => LogInfo(Joined(args));
    public static void LogWarningCat(params object?[] args) => LogWarning(Joined(args));
    public static void LogErrorCat(params object?[] args) => LogError(Joined(args));

    /// <param name="format">A text in which {0}, {1} … stand for the arguments.</param>
    public static void LogFormat(string format, params object?[] args) => LogInfo(Formatted(format, args));
    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(Formatted(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(Formatted(format, args));

    public static void LogFormat(Object? context, string format, params object?[] args) =>
        LogInfo(Formatted(format, args), context);

    public static void LogWarningFormat(Object? context, string format, params object?[] args) =>
        LogWarning(Formatted(format, args), context);

    public static void LogErrorFormat(Object? context, string format, params object?[] args) =>
        LogError(Formatted(format, args), context);

    /// <param name="color">One of the colours above. An empty text stands for the default one.</param>
    public static void LogFrameworkError(object? message, Object? context = null, string color = "") =>
        LogError(FormatMessageString(message, color), context);

    /// <summary>Adds the time to a message, and the markup for a colour.</summary>
    /// <param name="color">One of the colours above. An empty text stands for the default one.</param>
    public static string FormatMessageString(object? message, string color)
    {
        string shownColor = color == "" ? DEFAULT_TEXT_COLOR : color;
        return $"[{Time.LocalNow.ToLongTimeString()}] <color={shownColor}>### {TextOf(message)}</color>";
    }

    // The next three log only in a development build. But the caller builds the message in every build. So code that runs at each tick
    // should pass a constant text, which costs nothing.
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

    private static string TextOf(object? message) => Convert.ToString(message, CultureInfo.InvariantCulture) ?? "";

    private static string Joined(object?[] args) => string.Concat(args.Select(TextOf));

    private static string Formatted(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);
}
