using System.IO.Pipes;
using Quorrel;

namespace Desktop;

/// <summary>A talk between two running games, in lines of text. It ends when one of them does, however that came.</summary>
internal sealed class Talk(PipeStream pipe) : IDisposable
{
    private readonly StreamReader _reader = new(pipe);
    private readonly StreamWriter _writer = new(pipe) { AutoFlush = true };

    /// <summary>Begins one with the game that has these folders; null if that is not running.</summary>
    public static Talk? With(AppFolders game)
    {
        var pipe = new NamedPipeClientStream(
            ".", NameOf(game), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        try
        {
            pipe.Connect(0);
            return new Talk(pipe);
        }
        catch (Exception error) when (error is TimeoutException || error.IsDiskTrouble())
        {
            pipe.Dispose();
            return null;
        }
    }

    /// <summary>Says nothing to one who is gone.</summary>
    public void Say(string line)
    {
        try
        {
            _writer.WriteLine(line);
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ObjectDisposedException)
        {
            // Whoever listens for the other's lines hears of its end.
        }
    }

    /// <summary>The other's next line; null if it is gone.</summary>
    public string? Hear()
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

    /// <summary>The same; null too if nothing is said for so long.</summary>
    public string? Hear(TimeSpan patience)
    {
        Task<string?> line = Task.Run(Hear);
        return line.Wait(patience) ? line.Result : null;
    }

    public void Dispose() => pipe.Dispose();

    /// <summary>By it games that share their saves find each other, and no others.</summary>
    /// <remarks>Only Linux tells a folder from another by the case of its letters.</remarks>
    internal static string NameOf(AppFolders game) =>
        $"talloway-{(OperatingSystem.IsLinux() ? game.Root : game.Root.ToUpperInvariant()).GetInt64Hash():x}";
}
