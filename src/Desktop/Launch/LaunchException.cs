namespace Desktop;

/// <summary>An error because of which the game cannot start. The message is one line that tells the player what to do.</summary>
public sealed class LaunchException(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode { get; } = exitCode;

    /// <summary>Shows the message to the player, in the terminal or else in a message box, and returns the exit code.</summary>
    public int Report()
    {
        string line = Message.ReplaceLineEndings(" ");
        Console.Error.WriteLine($"talloway: {line}");
        if (!Terminal.IsOpen) AlertBox.Show(char.ToUpperInvariant(line[0]) + line[1..]);
        return ExitCode;
    }
}
