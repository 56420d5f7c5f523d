using System.IO.Pipes;

namespace Desktop;

/// <summary>Answers, each on a thread of its own, whoever begins a talk with this game.</summary>
internal sealed class TalkListener : IDisposable
{
    private readonly Lock _changes = new();
    private readonly string _name;
    private readonly Action<Talk> _answer;
    private NamedPipeServerStream? _next; // none once disposed

    public TalkListener(AppFolders game, Action<Talk> answer)
    {
        (_name, _answer) = (Talk.NameOf(game), answer);
        _next = Open();
        new Thread(Listen) { Name = "Family", IsBackground = true }.Start();
    }

    /// <summary>Nobody is answered any more, and nothing is left of it on the disk.</summary>
    public void Dispose()
    {
        using Lock.Scope change = _changes.EnterScope();
        _next?.Dispose();
        _next = null;
    }

    private static bool TryToWait(NamedPipeServerStream pipe)
    {
        try
        {
            pipe.WaitForConnection();
            return true;
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ObjectDisposedException or OperationCanceledException)
        {
            return false; // another user of this computer, one who has hung up already, or the end of this game
        }
    }

    private void Listen()
    {
        while (_next is { } current)
        {
            bool hasCaller = TryToWait(current);
            if (!TryToOpenNext()) return; // before anything else, so that nobody finds the door closed
            if (hasCaller) new Thread(() => _answer(new Talk(current))) { Name = "Talk", IsBackground = true }.Start();
            else current.Dispose();
        }
    }

    private bool TryToOpenNext()
    {
        using Lock.Scope change = _changes.EnterScope();
        if (_next is not null) _next = Open();
        return _next is not null;
    }

    private NamedPipeServerStream Open() => new(
        _name, PipeDirection.InOut, NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte,
        PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
}
