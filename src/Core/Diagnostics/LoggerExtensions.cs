using System.Runtime.CompilerServices;

/// <summary>Methods that log to the console of an editor. The game runs without an editor, so they do nothing.</summary>
public static class LoggerExtensions
{
    public static void LogToEditor(
        this object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0)
    {
    }

    public static void LogJsonToEditor(
        this object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0)
    {
    }
}
