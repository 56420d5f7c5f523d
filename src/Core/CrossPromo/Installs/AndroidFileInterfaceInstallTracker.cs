namespace Framework.Core;

/// <summary>Leaves the entries among the files that each app offers to the others: one for each app that was tapped.</summary>
public class AndroidFileInterfaceInstallTracker : IInstallTracker
{
    public const string FolderName = "CrossPromoInstallTracker";

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan _longestInstall = TimeSpan.FromMinutes(60);

    private readonly string _appIdentifier = Platform.Current.AppIdentifier;
    private readonly Task<FileInterfaceConnection?> _connectTask;

    public AndroidFileInterfaceInstallTracker() =>
        _connectTask = FileInterfaceConnection.TryCreateAsync(_appIdentifier, CancellationToken.None);

    public async Task AddInstallTrackEntry(InstallTrackEntry entry)
    {
        try
        {
            string json = Json.Write(entry);
            if (!IsPlain(entry.TargetApplication))
                Debug.LogError($"'{entry.TargetApplication}' is no app's identifier, so no install of it can be tracked.");
            else if ((await _connectTask)?.FileInterface is not { } files)
                Debug.LogError("Failed to connect to file service!");
            else
                files.WriteAllText(PathFor(entry.TargetApplication!, files), json);
        }
        catch (Exception failure)
        {
            Debug.LogError(failure.Message);
        }
    }

    public async Task<InstallTrackEntry?> TryGetInstallTrackEntry()
    {
        InstallTrackEntry? result = null;
        var cancellation = new CancellationTokenSource();
        Task[] checks =
        [
            .. FileInterfaceConnection.GetOthersNames().Where(name => name != _appIdentifier)
                .Select(name => CheckAsync(name, entry => result ??= entry, cancellation.Token)),
        ];
        double end = Time.RealNow + _patience.TotalSeconds;
        await MainThread.Until(() =>
            result is not null || Time.RealNow >= end || Array.TrueForAll(checks, check => check.IsCompleted));
        cancellation.Cancel();
        return result;
    }

    // It comes out of a published document, and becomes the name of a file.
    private static bool IsPlain(string? identifier) =>
        !string.IsNullOrEmpty(identifier) && !identifier.Contains("..")
        && identifier.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-');

    private static string PathFor(string target, IFileInterface files) => $"{files.RootPath}/{FolderName}/{target}.json";

    private async Task CheckAsync(string sender, Action<InstallTrackEntry> found, CancellationToken cancellation)
    {
        using FileInterfaceConnection? connection = await FileInterfaceConnection.TryCreateAsync(sender, cancellation);
        if (connection?.FileInterface is not { } files) return;
        string path = PathFor(_appIdentifier, files);
        if (!files.FileExists(path)) return;

        string json = files.ReadAllText(path);
        files.DeleteFile(path);
        var entry = Json.Read<InstallTrackEntry>(json);

        // An app speaks for itself only.
        bool isTrue = entry.SenderApplication == sender && entry.TargetApplication == _appIdentifier;
        if (isTrue && entry.Time + _longestInstall > Time.LocalNow && !cancellation.IsCancellationRequested) found(entry);
    }
}
