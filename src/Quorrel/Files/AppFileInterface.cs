namespace Quorrel;

/// <summary>
/// Says through which file interface the game saves and loads at the moment. This is mostly the save folder. During a save, it is a
/// <see cref="FileInterfaceSandbox"/>, which changes all files together at the end. And if several games of a family share one world, a
/// game can use the files of another game.
/// </summary>
public static class AppFileInterface
{
    private static volatile IFileInterface? _interface;

    /// <summary>
    /// Raised on the main thread after the interface was replaced. If it has been replaced again by then, the latest one is passed.
    /// </summary>
    public static event Action<IFileInterface>? FileInterfaceChanged;

    /// <summary>
    /// The current interface. It is null until the game sets it at its start. Other threads can replace it at any time, so code that needs
    /// it several times should keep it in a variable.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public static IFileInterface FileInterface
    {
        get => _interface!;
        set
        {
            IFileInterface? former = Interlocked.Exchange(ref _interface, value);
            if (ReferenceEquals(former, value)) return;
            Debug.LogInfo("Someone set the interface to: " + (value is null ? "null" : $"{value} {value.GetType().Name}"));
            ActionQueueRunner.Add(() => FileInterfaceChanged?.Invoke(FileInterface));
        }
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _interface = null;
        FileInterfaceChanged = null;
    }
}
