using System.Diagnostics;

namespace Engine;

/// <summary>Takes all messages and errors of the program. It can be used on any thread.</summary>
public static class Log
{
    [ThreadStatic] private static bool _isStreaming;

    /// <summary>A line was logged. This is raised on the thread that has logged it, and is meant for the program around the game.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>
    /// A line was logged on the main thread. This is meant for components of the game: their handlers are removed when the game ends.
    /// </summary>
    public static event Action<LogLine>? Stream;

    /// <summary>Whether plain lines and warnings contain a stack trace too. Errors always do.</summary>
    public static bool TracesInformation { get; set; }

    /// <param name="context">The object that the message is about, if there is one.</param>
    public static void Information(string message, Object? context = null) => Write(LogKind.Plain, message, context);

    /// <inheritdoc cref="Information"/>
    public static void Warning(string message, Object? context = null) => Write(LogKind.Warning, message, context);

    /// <inheritdoc cref="Information"/>
    public static void Assertion(string message, Object? context = null) => Write(LogKind.Assertion, message, context);

    /// <inheritdoc cref="Information"/>
    public static void Error(string message, Object? context = null) => Write(LogKind.Error, message, context);

    /// <param name="context">The object whose code has thrown the exception, if there is one.</param>
    public static void Exception(Exception exception, Object? context = null)
    {
        string message = $"{exception.GetType().Name}: {exception.Message}";
        string cause = exception.InnerException is { } inner ? $"\nCaused by {inner}" : "";
        Deliver(new LogLine(LogKind.Exception, message, exception.StackTrace + cause, context));
    }

    private static void Write(LogKind kind, string message, Object? context)
    {
        bool hasTrace = kind >= LogKind.Assertion || TracesInformation;
        string stack = hasTrace ? new StackTrace(skipFrames: 2).ToString() : ""; // without this method and the one that has called it
        Deliver(new LogLine(kind, message, stack, context));
    }

    private static void Deliver(LogLine line)
    {
        Written?.Invoke(line);
        if (!MainThread.IsCurrent) return;
        if (_isStreaming) return; // a handler of Stream has logged this; if it got the line, it could log another, without end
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
