namespace Framework.Core;

/// <summary>The link to the files of another app of the family.</summary>
public sealed class FileInterfaceConnection(string packageName, AndroidCoreAppFileInterface? fileInterface) : IDisposable
{
    /// <summary>Connects to the installed apps that serve their files; unset where apps cannot reach each other.</summary>
    public static Func<IEnumerable<FileInterfaceConnection>>? ConnectToOthers { get; set; }

    public string PackageName => packageName;

    /// <summary>None once the link is lost or given up.</summary>
    public AndroidCoreAppFileInterface? FileInterface { get; private set; } = fileInterface;

    public static IReadOnlyList<FileInterfaceConnection> GetOthers() => [.. ConnectToOthers?.Invoke() ?? []];

    public void Dispose() => FileInterface = null;

    [WhenGameEnds]
    private static void Reset() => ConnectToOthers = null;
}
