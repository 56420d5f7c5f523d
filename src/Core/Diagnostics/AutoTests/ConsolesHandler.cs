namespace Framework.Diagnostics;

/// <summary>Listens to the log for whatever goes wrong, and keeps the stack traces.</summary>
public class ConsolesHandler
{
    private string _consolesString = "";

    public event Action? OnErrorLogged;

    public string GetConsolesString() => _consolesString;

    public void StartMonitoring() => Log.Stream += Log_Stream;

    public void StopMonitoring() => Log.Stream -= Log_Stream;

    public void LogCallback(string condition, string stackTrace, LogKind type)
    {
        if (type is not (LogKind.Error or LogKind.Exception)) return;
        _consolesString += stackTrace + "\n \n";
        OnErrorLogged?.Invoke();
    }

    private void Log_Stream(LogLine line) => LogCallback(line.Message, line.Stack, line.Kind);
}
