namespace Engine;

/// <summary>How serious a line of the log is, from a plain message to an exception.</summary>
public enum LogKind { Plain, Warning, Assertion, Error, Exception }

/// <summary>One entry of the <see cref="Log"/>.</summary>
/// <param name="Stack">The stack trace, or an empty text.</param>
/// <param name="Context">The object that the entry is about, if there is one.</param>
public sealed record LogLine(LogKind Kind, string Message, string Stack, Object? Context)
{
    /// <summary>Whether the line reports an error.</summary>
    public bool IsFailure => Kind >= LogKind.Assertion;

    public override string ToString()
    {
        string context = Context is null ? "" : $" [{Context}]";
        string stack = Stack.Length == 0 ? "" : "\n" + Stack.TrimEnd();
        return $"{Kind}: {Message}{context}{stack}";
    }
}
