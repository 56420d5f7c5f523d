namespace Framework.Core;

/// <summary>
/// Writes each tap on another game of the family into a file, so that the other game can find out what has led to its install. Each game
/// has a folder for such files, with one for each game that was tapped. At its first start, that game finds its file and deletes it.
/// </summary>
public class AndroidFileInterfaceInstallTracker : IInstallTracker
{
    public const string FolderName = "CrossPromoInstallTracker";

    private static readonly TimeSpan _longestSearch = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan _longestInstall = TimeSpan.FromMinutes(60); // an older tap has not led to the install

    private readonly string _appIdentifier = Platform.Current.AppIdentifier;
    private readonly Task<FileInterfaceConnection?> _connectToOwnFiles;

    public AndroidFileInterfaceInstallTracker() =>
        _connectToOwnFiles = FileInterfaceConnection.TryCreateAsync(_appIdentifier, CancellationToken.None);

    public async Task AddInstallTrackEntry(InstallTrackEntry entry)
    {
        try
        {
            string json = Json.Write(entry);
            if (!CanBeFileName(entry.TargetApplication))
            {
                Debug.LogError($"'{entry.TargetApplication}' is no app's identifier, so no install of it can be tracked.");
                return;
            }
            FileInterfaceConnection? connection = await _connectToOwnFiles;
            if (connection?.FileInterface is { } files) files.WriteAllText(PathFor(entry.TargetApplication!, files), json);
            else Debug.LogError("Failed to connect to file service!");
        }
        catch (Exception failure)
        {
            Debug.LogError(failure.Message);
        }
    }

    public async Task<InstallTrackEntry?> TryGetInstallTrackEntry()
    {
        InstallTrackEntry? result = null; // the first tap that is found; all searches run on the main thread
        var cancellation = new CancellationTokenSource();
        var searches = new List<Task>();
        foreach (string otherApp in FileInterfaceConnection.GetOthersNames())
        {
            if (otherApp != _appIdentifier) searches.Add(SearchAsync(otherApp, found => result ??= found, cancellation.Token));
        }

        double end = Time.RealNow + _longestSearch.TotalSeconds;
        await MainThread.Until(() =>
            result is not null || Time.RealNow >= end || searches.TrueForAll(search => search.IsCompleted));
        cancellation.Cancel(); // a search that hasn't ended, or has failed, is of no more interest
        return result;
    }

    /// <summary>
    /// Whether an identifier contains only harmless characters. It comes from the web host, and must not lead into another folder.
    /// </summary>
    private static bool CanBeFileName(string? identifier) =>
        !string.IsNullOrEmpty(identifier) && !identifier.Contains("..")
        && identifier.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-');

    /// <param name="target">The game that was tapped.</param>
    /// <param name="files">The files of the game in which it was tapped.</param>
    private static string PathFor(string target, IFileInterface files) => $"{files.RootPath}/{FolderName}/{target}.json";

    /// <summary>Looks for a tap on this game among the files of another, and deletes the file.</summary>
    /// <param name="found">Called if the tap is recent.</param>
    private async Task SearchAsync(string otherApp, Action<InstallTrackEntry> found, CancellationToken cancellation)
    {
        using FileInterfaceConnection? connection = await FileInterfaceConnection.TryCreateAsync(otherApp, cancellation);
        if (connection?.FileInterface is not { } files) return;
        string path = PathFor(_appIdentifier, files);
        if (!files.FileExists(path)) return;

        string json = files.ReadAllText(path);
        files.DeleteFile(path);
        var entry = Json.Read<InstallTrackEntry>(json);

        bool isAboutTheseApps = entry.SenderApplication == otherApp && entry.TargetApplication == _appIdentifier;
        bool isRecent = entry.Time + _longestInstall > Time.LocalNow;
        if (isAboutTheseApps && isRecent && !cancellation.IsCancellationRequested) found(entry);
    }
}
