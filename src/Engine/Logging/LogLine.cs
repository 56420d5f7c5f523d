namespace Engine;

public enum LogKind { Plain, Warning, Assertion, Error, Exception }

/// <summary>One entry of the log; the context is the object that it is about.</summary>
public sealed record LogLine(LogKind Kind, string Message, string Stack, Object? Context)
{
    /// <summary>Whether something went wrong, as opposed to being worth a remark.</summary>
    public bool IsFailure => Kind >= LogKind.Assertion;

    public override string ToString() =>
        $"{Kind}: {Message}{(Context is null ? "" : $" [{Context}]")}{(Stack.Length == 0 ? "" : "\n" + Stack.TrimEnd())}";
}
