using System.Runtime.CompilerServices;

/// <summary>Lines for an editor's console. The game has none, so they are silent.</summary>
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
