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

    /// <summary>Answers, each on a thread of its own, whoever begins a talk with the game that has these folders.</summary>
    public static void AnswerFor(AppFolders game, Action<Talk> answer)
    {
        new Thread(Listen) { Name = "Family", IsBackground = true }.Start();

        void Listen()
        {
            NamedPipeServerStream next = Listener();
            while (true)
            {
                NamedPipeServerStream current = next;
                bool hasCaller = TryToWait(current);
                next = Listener(); // before anything else, so that nobody finds the door closed
                if (hasCaller) new Thread(() => answer(new Talk(current))) { Name = "Talk", IsBackground = true }.Start();
                else current.Dispose();
            }
        }

        static bool TryToWait(NamedPipeServerStream pipe)
        {
            try
            {
                pipe.WaitForConnection();
                return true;
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                return false; // another user of this computer, or one who has hung up already
            }
        }

        NamedPipeServerStream Listener() => new(
            NameOf(game), PipeDirection.InOut, NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte,
            PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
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

    // Games that share their saves find each other, and no others.
    private static string NameOf(AppFolders game) => $"talloway-{game.Root.GetInt64Hash():x}";
}
