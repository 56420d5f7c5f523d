namespace Framework.Core;

/// <summary>
/// Connects a game of the family to the <see cref="FileService"/> of another one. This is the lowest layer. Most code uses
/// <see cref="FileInterfaceConnection"/>.
/// </summary>
public static class FileServiceConnection
{
    /// <summary>The name under which each game offers its files to the others.</summary>
    public const string SERVICE = "com.velkor.fileservice.server.FileService";

    /// <summary>Begins to connect to the service of another game. The callbacks tell when this has succeeded or failed.</summary>
    /// <param name="packageName">The identifier of the other game.</param>
    /// <param name="service">Must be <see cref="SERVICE"/>, the only service that games offer.</param>
    /// <returns>
    /// The connection, or null if the other game isn't installed. The callbacks get the connection as well, so callers needn't keep it.
    /// </returns>
    public static object? GetBound(IPlatform context, IConnectionCallbacks callbacks, string packageName, string service)
    {
        bool isInstalled = context.IsAppInstalled(packageName) == true; // null if the device doesn't tell
        return service == SERVICE && isInstalled ? new FileServiceBinding(context, callbacks, packageName) : null;
    }

    /// <summary>Returns the identifiers of all installed games that have files to offer. The running game may be one of them.</summary>
    public static string[] GetOthers(IPlatform context) =>
        [.. (context.InstalledApps ?? []).Where(app => context.Files.DirectoryExists(context.FoldersOf(app).AppFiles))];

    /// <summary>Ends a connection.</summary>
    /// <param name="connection">The object that <see cref="IConnectionCallbacks.SetNativeObject"/> has received.</param>
    public static void Unbind(IPlatform context, object connection) => ((FileServiceBinding)connection).Dispose();
}
