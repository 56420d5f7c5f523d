using System.IO.Pipes;
using System.Net.Sockets;

namespace Desktop;

/// <summary>Answers, each on a thread of its own, whoever begins a talk with this game.</summary>
internal sealed class TalkListener : IDisposable
{
    private readonly Lock _changes = new();
    private readonly string _name;
    private readonly Action<Talk> _answer;
    private NamedPipeServerStream? _next;
    private volatile bool _isOver;

    public TalkListener(AppFolders game, Action<Talk> answer)
    {
        _name = Talk.NameOf(game);
        _answer = answer;
        new Thread(Listen) { Name = "Family", IsBackground = true }.Start();
    }

    /// <summary>Nobody is answered any more, and nothing is left of it on the disk.</summary>
    public void Dispose()
    {
        using Lock.Scope change = _changes.EnterScope();
        _isOver = true;
        _next?.Dispose();
    }

    private bool TryToWait(NamedPipeServerStream pipe)
    {
        try
        {
            pipe.WaitForConnection();
            return true;
        }
        catch (Exception error) when (_isOver || error is SocketException || error.IsDiskTrouble())
        {
            return false; // another user of this computer, or one who has hung up already
        }
    }

    private void Listen()
    {
        for (NamedPipeServerStream? current = OpenNext(); current is not null;)
        {
            bool hasCaller = TryToWait(current);
            NamedPipeServerStream? next = OpenNext(); // before anything else, so that nobody finds the door closed
            if (hasCaller) Answer(new Talk(current));
            else current.Dispose();
            current = next;
        }
    }

    private void Answer(Talk talk) => new Thread(() => _answer(talk)) { Name = "Talk", IsBackground = true }.Start();

    // None at the end of the game.
    private NamedPipeServerStream? OpenNext()
    {
        using Lock.Scope change = _changes.EnterScope();
        if (_isOver) return null;
        try
        {
            return _next = new NamedPipeServerStream(
                _name, PipeDirection.InOut, NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The family's other games cannot reach this one. {error.Message}");
            return null;
        }
    }
}
