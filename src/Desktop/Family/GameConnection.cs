using System.IO.Pipes;
using Quorrel;

namespace Desktop;

/// <summary>
/// A connection between two running games, which send each other lines of text. It ends when one of the games does. One game opens it with
/// <see cref="TryConnect"/>, the other one gets it from its <see cref="ConnectionListener"/>.
/// </summary>
internal sealed class GameConnection(PipeStream pipe) : IDisposable
{
    private readonly StreamReader _reader = new(pipe);
    private readonly StreamWriter _writer = new(pipe) { AutoFlush = true };

    /// <summary>Connects to the game that uses these folders; returns null if that game is not running.</summary>
    public static GameConnection? TryConnect(AppFolders game)
    {
        var pipe = new NamedPipeClientStream(
            serverName: ".", PipeNameOf(game), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        try
        {
            pipe.Connect(timeout: 0);
            return new GameConnection(pipe);
        }
        catch (Exception error) when (error is TimeoutException || error.IsDiskTrouble())
        {
            pipe.Dispose();
            return null;
        }
    }

    /// <summary>Sends a line. Does nothing if the other game has ended.</summary>
    public void Send(string line)
    {
        try
        {
            _writer.WriteLine(line);
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ObjectDisposedException)
        {
            // Whoever needs to know that the other game has ended learns it from Receive.
        }
    }

    /// <summary>Waits for the other game's next line; returns null once that game has ended.</summary>
    public string? Receive()
    {
        try
        {
            return _reader.ReadLine();
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ObjectDisposedException)
        {
            return null;
        }
    }

    /// <summary>Waits for the other game's next line; returns null once that game has ended or the time is up.</summary>
    /// <remarks>If the time is up, dispose the connection: the next line would be lost.</remarks>
    public string? Receive(TimeSpan timeout)
    {
        Task<string?> line = Task.Run(Receive);
        return line.Wait(timeout) ? line.Result : null;
    }

    public void Dispose() => pipe.Dispose();

    /// <summary>
    /// Returns the name of the pipe on which the game with these folders listens. It is made from the folder, so that only games that
    /// share their saves find each other. All versions of the games have to make the same name.
    /// </summary>
    internal static string PipeNameOf(AppFolders game)
    {
        // Windows and macOS take paths that differ only in capitals for the same folder.
        string root = OperatingSystem.IsLinux() ? game.Root : game.Root.ToUpperInvariant();
        return $"talloway-{root.GetInt64Hash():x}";
    }
}
