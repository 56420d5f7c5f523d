namespace Framework.Diagnostics;

/// <summary>
/// Listens to the log while the game tests itself. It reports errors and exceptions, which its name calls "consoles", and keeps their stack
/// traces.
/// </summary>
public class ConsolesHandler
{
    private string _stackTraces = "";

    /// <summary>An error or an exception was logged.</summary>
    public event Action? OnErrorLogged;

    /// <summary>Returns the stack traces of all errors so far.</summary>
    public string GetConsolesString() => _stackTraces;

    public void StartMonitoring() => Log.Stream += Log_Stream;

    public void StopMonitoring() => Log.Stream -= Log_Stream;

    /// <param name="condition">The text of the line.</param>
    public void LogCallback(string condition, string stackTrace, LogKind type)
    {
        if (type is not (LogKind.Error or LogKind.Exception)) return;
        _stackTraces += stackTrace + "\n \n";
        OnErrorLogged?.Invoke();
    }

    private void Log_Stream(LogLine line) => LogCallback(line.Message, line.Stack, line.Kind);
}
