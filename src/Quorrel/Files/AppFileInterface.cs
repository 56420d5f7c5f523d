namespace Quorrel;

/// <summary>The file interface that all saving and loading uses at this moment.</summary>
public static class AppFileInterface
{
    private static volatile IFileInterface? _interface;

    /// <summary>Raised on the main thread after a change, with the interface that is current by then.</summary>
    public static event Action<IFileInterface>? FileInterfaceChanged;

    /// <summary>Null until start-up sets it. It may be replaced from any thread, so take it once for an operation.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public static IFileInterface FileInterface
    {
        get => _interface!;
        set
        {
            if (ReferenceEquals(Interlocked.Exchange(ref _interface, value), value)) return;
            Debug.LogInfo("Someone set the interface to: " + (value is null ? "null" : $"{value} {value.GetType().Name}"));
            ActionQueueRunner.Add(() => FileInterfaceChanged?.Invoke(FileInterface));
        }
    }

    [WhenGameEnds]
    private static void Forget()
    {
        _interface = null;
        FileInterfaceChanged = null;
    }
}
