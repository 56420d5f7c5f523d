namespace Framework.Core;

/// <summary>
/// A connection from one game of the family to the files of another. A thread checks again and again whether they are still offered, and
/// tells the callbacks when this changes. It stops when the connection is disposed of or the game ends.
/// </summary>
internal sealed class FileServiceBinding : IDisposable
{
    private const int MILLISECONDS_BETWEEN_CHECKS = 100;

    private readonly ManualResetEventSlim _isDisposed = new(initialState: false, spinCount: 0); // waits are long
    private readonly IPlatform _device;
    private readonly IConnectionCallbacks _callbacks;
    private readonly string _packageName;
    private readonly string _offMarkerFile; // exists while the other game's service is switched off

    public FileServiceBinding(IPlatform device, IConnectionCallbacks callbacks, string packageName)
    {
        _device = device;
        _callbacks = callbacks;
        _packageName = packageName;
        _offMarkerFile = FileServiceSwitch.MarkerFileOf(device, packageName);
        GameEnded += Dispose;
        new Thread(Watch) { Name = "File service", IsBackground = true }.Start();
    }

    private static event Action? GameEnded;

    private bool IsOffered => !_device.Files.FileExists(_offMarkerFile);

    public void Dispose()
    {
        GameEnded -= Dispose;
        _isDisposed.Set();
    }

    [WhenGameEnds]
    private static void EndAll() => GameEnded?.Invoke();

    /// <summary>Runs on the connection's own thread.</summary>
    private void Watch()
    {
        _callbacks.SetNativeObject(this);
        if (!IsOffered || FileService.OfferedBy(_packageName, _device) is not { } service)
        {
            _callbacks.NullBinding();
            return;
        }

        _callbacks.Connected(service);
        bool isConnected = true;
        while (!_isDisposed.Wait(MILLISECONDS_BETWEEN_CHECKS))
        {
            if (IsOffered == isConnected) continue;
            isConnected = !isConnected;
            if (isConnected) _callbacks.Connected(service);
            else _callbacks.Disconnected();
        }
    }
}
