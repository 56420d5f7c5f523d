namespace Framework.Core;

/// <summary>
/// One app's link to the files of another. A thread of its own watches whether they are still offered, until the game ends at the
/// latest.
/// </summary>
internal sealed class FileServiceBinding : IDisposable
{
    private const int BETWEEN_LOOKS = 100; // milliseconds

    private readonly ManualResetEventSlim _isGivenUp = new(false, spinCount: 0); // it mostly waits in vain
    private readonly IPlatform _device;
    private readonly IConnectionCallbacks _callbacks;
    private readonly string _packageName;
    private readonly string _offMark;

    public FileServiceBinding(IPlatform device, IConnectionCallbacks callbacks, string packageName)
    {
        _device = device;
        _callbacks = callbacks;
        _packageName = packageName;
        _offMark = FileServiceSwitch.MarkOf(device, packageName);
        GameEnded += Dispose;
        new Thread(Watch) { Name = "File service", IsBackground = true }.Start();
    }

    private static event Action? GameEnded;

    private bool IsOffered => !_device.Files.FileExists(_offMark);

    public void Dispose()
    {
        GameEnded -= Dispose;
        _isGivenUp.Set();
    }

    [WhenGameEnds]
    private static void EndAll() => GameEnded?.Invoke();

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
        while (!_isGivenUp.Wait(BETWEEN_LOOKS))
        {
            if (IsOffered == isConnected) continue;
            isConnected = !isConnected;
            if (isConnected) _callbacks.Connected(service);
            else _callbacks.Disconnected();
        }
    }
}
