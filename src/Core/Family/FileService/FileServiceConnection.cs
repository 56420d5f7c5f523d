namespace Framework.Core;

/// <summary>How an app of the family comes by the files that the others offer.</summary>
public static class FileServiceConnection
{
    /// <summary>The only service that there is.</summary>
    public const string SERVICE = "com.velkor.fileservice.server.FileService";

    /// <summary>Begins to link to an app's service. None if that cannot be, for the app is not installed.</summary>
    public static object? GetBound(IPlatform context, IConnectionCallbacks callbacks, string packageName, string service) =>
        service == SERVICE && context.IsAppInstalled(packageName) == true
            ? new FileServiceBinding(context, callbacks, packageName)
            : null;

    /// <summary>The installed apps that have files to offer, this one possibly among them.</summary>
    public static string[] GetOthers(IPlatform context) =>
        [.. (context.InstalledApps ?? []).Where(app => context.Files.DirectoryExists(context.FoldersOf(app).AppFiles))];

    /// <param name="connection">What <see cref="IConnectionCallbacks.SetNativeObject"/> was given.</param>
    public static void Unbind(IPlatform context, object connection) => ((FileServiceBinding)connection).Dispose();
}
