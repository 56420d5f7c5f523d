namespace Desktop;

/// <summary>The game cannot start. The message is one line that tells the player what to do.</summary>
public sealed class LaunchException(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode { get; } = exitCode;

    /// <summary>Prints the line and gives the exit code.</summary>
    public int Report()
    {
        Console.Error.WriteLine($"talloway: {Message.ReplaceLineEndings(" ")}");
        return ExitCode;
    }
}
