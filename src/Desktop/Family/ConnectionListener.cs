using System.IO.Pipes;
using System.Net.Sockets;

namespace Desktop;

/// <summary>Accepts the connections that other games open to this one, and hands out each on a thread of its own.</summary>
internal sealed class ConnectionListener : IDisposable
{
    private readonly Lock _lock = new(); // guards the two fields that Dispose shares with the listening thread
    private NamedPipeServerStream? _openPipe;
    private volatile bool _isDisposed;

    private readonly string _pipeName;
    private readonly Action<GameConnection> _onConnected;

    /// <param name="game">The folders of this game, by which the others find it.</param>
    /// <param name="onConnected">Called on a new thread for each connection, which it has to dispose.</param>
    public ConnectionListener(AppFolders game, Action<GameConnection> onConnected)
    {
        _pipeName = GameConnection.PipeNameOf(game);
        _onConnected = onConnected;
        new Thread(Listen) { Name = "Family", IsBackground = true }.Start();
    }

    /// <summary>Stops listening, and removes the pipe from the disk.</summary>
    public void Dispose()
    {
        using Lock.Scope scope = _lock.EnterScope();
        _isDisposed = true;
        _openPipe?.Dispose();
    }

    private void Listen()
    {
        NamedPipeServerStream? current = OpenPipe();
        while (current is not null)
        {
            bool isConnected = WaitForConnection(current);

            // The next pipe opens before this connection is answered, so that no game finds none.
            NamedPipeServerStream? next = OpenPipe();
            if (isConnected) HandOut(new GameConnection(current));
            else current.Dispose();
            current = next;
        }
    }

    /// <summary>Returns false if the connection failed, or if the listener was disposed.</summary>
    private bool WaitForConnection(NamedPipeServerStream pipe)
    {
        try
        {
            pipe.WaitForConnection();
            return true;
        }
        catch (Exception error) when (_isDisposed || error is SocketException || error.IsDiskTrouble())
        {
            return false; // it came from another user of this computer, or was closed at once
        }
    }

    private void HandOut(GameConnection connection) =>
        new Thread(() => _onConnected(connection)) { Name = "Talk", IsBackground = true }.Start();

    /// <summary>Opens a pipe for the next connection; returns null if the listener was disposed or the system refuses.</summary>
    private NamedPipeServerStream? OpenPipe()
    {
        using Lock.Scope scope = _lock.EnterScope();
        if (_isDisposed) return null;
        try
        {
            _openPipe = new NamedPipeServerStream(
                _pipeName, PipeDirection.InOut, NamedPipeServerStream.MaxAllowedServerInstances, PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            return _openPipe;
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The family's other games cannot reach this one. {error.Message}");
            return null;
        }
    }
}
