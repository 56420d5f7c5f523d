using System.Diagnostics;

namespace Framework.Core;

/// <summary>The link to the files of another app of the family.</summary>
public sealed class FileInterfaceConnection(string packageName) : IConnectionCallbacks, IDisposable
{
    private const int POLL = 5; // milliseconds
    private const int LIMIT = 20_000; // milliseconds

    private readonly Lock _oneCallAtATime = new();
    private volatile AndroidCoreAppFileInterface? _fileInterface;
    private volatile ConnectionState connectionState;
    private object? _nativeObject; // what unbinding needs; none before it has come, and after disposal
    private bool _isDisposed;

    /// <summary>Raised on the main thread, once the files can be used, and each time that they can be again.</summary>
    public event Action<AndroidCoreAppFileInterface?>? OnConnected;

    /// <summary>The same, but at once and on the link's own thread.</summary>
    public event Action<AndroidCoreAppFileInterface>? OnConnectedThreaded;

    /// <summary>Raised on the main thread.</summary>
    public event Action? OnDisconnected;
    public event Action? OnDied;
    public event Action? OnNullBinding;

    public enum ConnectionState { None, Connected, NotConnected }

    /// <summary>None before the link is made and while it is lost.</summary>
    public AndroidCoreAppFileInterface? FileInterface => _fileInterface;

    public string PackageName => packageName;

    /// <summary>Links to an app and waits for it. If that fails late, the link is handed out all the same, without files.</summary>
    public static bool TryCreate(string packageName, out FileInterfaceConnection? connection)
    {
        connection = new FileInterfaceConnection(packageName);
        var watch = Stopwatch.StartNew();
        if (!connection.Bind())
        {
            connection = null;
            return false;
        }

        Debug.Log("Began the wait for connection");
        while (connection.connectionState == ConnectionState.None && watch.ElapsedMilliseconds <= LIMIT) Thread.Sleep(POLL);
        if (connection.connectionState == ConnectionState.None)
        {
            Debug.LogError($"Waited for connection for {LIMIT} ms but did not connect!");
            connection = null;
            return false;
        }

        bool isConnected = connection.connectionState == ConnectionState.Connected;
        Debug.Log($"Connected to {packageName}  = {isConnected} and it took{watch.ElapsedMilliseconds} ms");
        return isConnected;
    }

    /// <summary>Links to an app while the game goes on; none if that fails.</summary>
    public static async Task<FileInterfaceConnection?> TryCreateAsync(string packageName, CancellationToken token)
    {
        var connection = new FileInterfaceConnection(packageName);
        if (!connection.Bind()) return null;
        await MainThread.Until(() => connection.connectionState != ConnectionState.None, CancellationToken.None);
        if (!token.IsCancellationRequested && connection.connectionState == ConnectionState.Connected) return connection;
        connection.Dispose();
        token.ThrowIfCancellationRequested();
        return null;
    }

    public static string[] GetOthersNames() => FileServiceConnection.GetOthers(Platform.Current);

    /// <summary>Links to every other app that has files to offer, one after the other.</summary>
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

    public static void Unbind(FileInterfaceConnection connection)
    {
        Debug.Log("Unbind from " + connection.PackageName);
        if (connection._nativeObject is { } bound) FileServiceConnection.Unbind(Platform.Current, bound);
    }

    public void SetNativeObject(object connection) => _nativeObject = connection;

    public void Connected(FileService service)
    {
        using Lock.Scope call = _oneCallAtATime.EnterScope();
        if (_isDisposed) return;
        var files = new AndroidCoreAppFileInterface(packageName, service);
        _fileInterface = files;
        OnConnectedThreaded?.Invoke(files);
        connectionState = ConnectionState.Connected;
        Debug.Log("Connected from AndroidInterface");
        ActionQueueRunner.Add(() => OnConnected?.Invoke(FileInterface));
    }

    public void NullBinding() => Lose(nameof(NullBinding), () => OnNullBinding?.Invoke());

    public void Died() => Lose(nameof(Died), () => OnDied?.Invoke());

    public void Disconnected() => Lose(nameof(Disconnected), () => OnDisconnected?.Invoke());

    /// <summary>Gives the link up. Nothing is heard of it any more.</summary>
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

    private bool Bind() =>
        FileServiceConnection.GetBound(Platform.Current, this, packageName, FileServiceConnection.SERVICE) is not null;

    private void Lose(string how, Action tell)
    {
        using Lock.Scope call = _oneCallAtATime.EnterScope();
        if (_isDisposed) return;
        connectionState = ConnectionState.NotConnected;
        Debug.Log(how);
        DropFiles();
        ActionQueueRunner.Add(tell);
    }

    private void DropFiles()
    {
        _fileInterface?.Dispose();
        _fileInterface = null;
    }
}
