using System.Diagnostics;

namespace Framework.Core;

/// <summary>
/// A connection to the saved files of another game of the family. It may be lost and found again at any time, for example when the other
/// game is updated.
/// </summary>
public sealed class FileInterfaceConnection(string packageName) : IConnectionCallbacks, IDisposable
{
    private const int MILLISECONDS_BETWEEN_CHECKS = 5;
    private const int LONGEST_WAIT_MILLISECONDS = 20_000;

    // The connection has a thread of its own, which calls the methods of IConnectionCallbacks. They and Dispose exclude each other by this
    // lock. The two volatile fields are also read without the lock.
    private readonly Lock _oneCallAtATime = new();
    private volatile AndroidCoreAppFileInterface? _fileInterface;
    private volatile ConnectionState _state;
    private object? _nativeObject; // is needed to end the connection; null before it has been received, and after this was disposed of
    private bool _isDisposed;

    /// <summary>
    /// The files can be used: for the first time, or again after the connection was lost. Is raised on the main thread, with null if the
    /// connection was lost once more in the meantime.
    /// </summary>
    public event Action<AndroidCoreAppFileInterface?>? OnConnected;

    /// <summary>
    /// The same has happened, but this event comes before <see cref="OnConnected"/>, and on the connection's own thread. That thread waits
    /// for the listeners, so these must not wait for the connection.
    /// </summary>
    public event Action<AndroidCoreAppFileInterface>? OnConnectedThreaded;

    // These three are raised on the main thread when the connection is lost. IConnectionCallbacks explains the difference.
    public event Action? OnDisconnected;
    public event Action? OnDied;
    public event Action? OnNullBinding;

    public enum ConnectionState
    {
        None, // the other game hasn't answered yet
        Connected,
        NotConnected,
    }

    /// <summary>The files. Null while there is no connection.</summary>
    public AndroidCoreAppFileInterface? FileInterface => _fileInterface;

    /// <summary>The identifier by which the device knows the other game.</summary>
    public string PackageName => packageName;

    /// <summary>Connects to another game. This blocks the calling thread until the other game has answered, but not for ever.</summary>
    /// <param name="connection">
    /// Null if the other game isn't installed or doesn't answer. If it answers that it offers no files now, this is a connection without
    /// files.
    /// </param>
    /// <returns>Whether the files can be used now.</returns>
    public static bool TryCreate(string packageName, out FileInterfaceConnection? connection)
    {
        connection = new FileInterfaceConnection(packageName);
        var watch = Stopwatch.StartNew();
        bool hasAnswer = connection.Bind() && connection.WaitForAnswer(watch);
        if (!hasAnswer)
        {
            connection = null; // if the other game still answers later, nobody listens
            return false;
        }

        bool isConnected = connection._state == ConnectionState.Connected;
        Debug.Log($"Connected to {packageName}  = {isConnected} and it took{watch.ElapsedMilliseconds} ms");
        return isConnected;
    }

    /// <summary>Connects to another game while this one goes on, however long that takes.</summary>
    /// <returns>Null if the other game isn't installed, or offers no files now.</returns>
    public static async Task<FileInterfaceConnection?> TryCreateAsync(string packageName, CancellationToken token)
    {
        var connection = new FileInterfaceConnection(packageName);
        if (!connection.Bind()) return null;

        // The token isn't passed on, because a connection that is cancelled must still be disposed of.
        await MainThread.Until(() => connection._state != ConnectionState.None, CancellationToken.None);
        if (!token.IsCancellationRequested && connection._state == ConnectionState.Connected) return connection;
        connection.Dispose();
        token.ThrowIfCancellationRequested();
        return null;
    }

    /// <inheritdoc cref="FileServiceConnection.GetOthers"/>
    public static string[] GetOthersNames() => FileServiceConnection.GetOthers(Platform.Current);

    /// <summary>
    /// Connects to all other games that have files to offer, one after the other. This blocks the calling thread as <see cref="TryCreate"/>
    /// does, for each of them.
    /// </summary>
    public static IReadOnlyList<FileInterfaceConnection> GetOthers()
    {
        var others = new List<FileInterfaceConnection>();
        foreach (string name in GetOthersNames().Where(name => name != Platform.Current.AppIdentifier))
        {
            if (TryCreate(name, out FileInterfaceConnection? connection)) others.Add(connection!);
            else Debug.LogError("Failed to connect to:" + name);
        }
        return others;
    }

    /// <summary>Ends a connection for the device. To end one, call <see cref="Dispose"/>, which also calls this.</summary>
    public static void Unbind(FileInterfaceConnection connection)
    {
        Debug.Log("Unbind from " + connection.PackageName);
        if (connection._nativeObject is { } nativeObject) FileServiceConnection.Unbind(Platform.Current, nativeObject);
    }

    // Only the connection itself calls the next five methods: see IConnectionCallbacks.

    public void SetNativeObject(object connection) => _nativeObject = connection;

    public void Connected(FileService service)
    {
        using Lock.Scope call = _oneCallAtATime.EnterScope();
        if (_isDisposed) return;
        var files = new AndroidCoreAppFileInterface(packageName, service);
        _fileInterface = files;
        OnConnectedThreaded?.Invoke(files);
        _state = ConnectionState.Connected; // only now, so that whoever waits for this goes on after the listeners
        Debug.Log("Connected from AndroidInterface");
        ActionQueueRunner.Add(() => OnConnected?.Invoke(FileInterface));
    }

    public void NullBinding() => Lose(nameof(NullBinding), () => OnNullBinding?.Invoke());

    public void Died() => Lose(nameof(Died), () => OnDied?.Invoke());

    public void Disconnected() => Lose(nameof(Disconnected), () => OnDisconnected?.Invoke());

    /// <summary>Ends the connection. No event is raised any more.</summary>
    public void Dispose()
    {
        using Lock.Scope call = _oneCallAtATime.EnterScope();
        if (_isDisposed) return;
        _isDisposed = true;
        OnConnected = null;
        OnConnectedThreaded = null;
        OnDisconnected = null;
        OnDied = null;
        OnNullBinding = null;
        DropFiles();
        Unbind(this);
        _nativeObject = null;
    }

    /// <summary>Begins to connect. Returns false if the other game isn't installed.</summary>
    private bool Bind() =>
        FileServiceConnection.GetBound(Platform.Current, this, packageName, FileServiceConnection.SERVICE) is not null;

    /// <summary>Blocks this thread until the other game has answered. Returns false if it doesn't answer in time.</summary>
    /// <param name="watch">Has run since the beginning of the attempt.</param>
    private bool WaitForAnswer(Stopwatch watch)
    {
        Debug.Log("Began the wait for connection");
        while (_state == ConnectionState.None && watch.ElapsedMilliseconds <= LONGEST_WAIT_MILLISECONDS)
        {
            Thread.Sleep(MILLISECONDS_BETWEEN_CHECKS);
        }
        if (_state != ConnectionState.None) return true;
        Debug.LogError($"Waited for connection for {LONGEST_WAIT_MILLISECONDS} ms but did not connect!");
        return false;
    }

    /// <summary>Notes that the files can't be used now.</summary>
    /// <param name="reason">Is logged.</param>
    /// <param name="raiseEvent">Is called on the main thread.</param>
    private void Lose(string reason, Action raiseEvent)
    {
        using Lock.Scope call = _oneCallAtATime.EnterScope();
        if (_isDisposed) return;
        _state = ConnectionState.NotConnected;
        Debug.Log(reason);
        DropFiles();
        ActionQueueRunner.Add(raiseEvent); // which calls it on the main thread
    }

    private void DropFiles()
    {
        _fileInterface?.Dispose();
        _fileInterface = null;
    }
}
