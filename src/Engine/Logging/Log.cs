using System.Diagnostics;

namespace Engine;

/// <summary>Where every remark and failure of the program goes. Any thread may write.</summary>
public static class Log
{
    [ThreadStatic] private static bool _isStreaming;

    /// <summary>Every line, on the thread that wrote it: the host shows or keeps it.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>The lines written on the main thread, for listeners that are part of the game and end with it.</summary>
    public static event Action<LogLine>? Stream;

    /// <summary>Whether plain lines and warnings carry a stack trace too; failures always do.</summary>
    public static bool TracesInformation { get; set; }

    public static void Information(string message, Object? context = null) => Write(LogKind.Plain, message, context);

    public static void Warning(string message, Object? context = null) => Write(LogKind.Warning, message, context);

    public static void Assertion(string message, Object? context = null) => Write(LogKind.Assertion, message, context);

    public static void Error(string message, Object? context = null) => Write(LogKind.Error, message, context);

    public static void Exception(Exception exception, Object? context = null)
    {
        string cause = exception.InnerException is { } inner ? $"\nCaused by {inner}" : "";
        Deliver(new LogLine(
            LogKind.Exception, $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace + cause, context));
    }

    private static void Write(LogKind kind, string message, Object? context)
    {
        string stack = kind >= LogKind.Assertion || TracesInformation ? new StackTrace(skipFrames: 2).ToString() : "";
        Deliver(new LogLine(kind, message, stack, context));
    }

    private static void Deliver(LogLine line)
    {
        Written?.Invoke(line);
        if (_isStreaming || !MainThread.IsCurrent) return; // a listener that logs must not hear itself
        _isStreaming = true;
        try { Stream?.Invoke(line); }
        catch (Exception exception) { Exception(exception); }
        finally { _isStreaming = false; }
    }

    [WhenGameEnds]
    private static void Reset()
    {
        Stream = null;
        TracesInformation = false;
    }
}
