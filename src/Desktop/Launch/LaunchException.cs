namespace Desktop;

/// <summary>The game cannot start. The message is one line that tells the player what to do.</summary>
public sealed class LaunchException(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode { get; } = exitCode;

    /// <summary>Tells the player, and gives the exit code.</summary>
    public int Report()
    {
        string line = Message.ReplaceLineEndings(" ");
        Console.Error.WriteLine($"talloway: {line}");
        if (!Terminal.IsThere) AlertBox.Show(char.ToUpperInvariant(line[0]) + line[1..]);
        return ExitCode;
    }
}
