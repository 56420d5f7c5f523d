namespace Framework.Core;

/// <summary>
/// Takes the files from a folder of this computer instead of a web host. By this, one can try out files before they are published.
/// </summary>
public class DirectoryFileClient : ScriptableFileClient
{
    private static readonly TimeSpan _simulatedDelay = TimeSpan.FromSeconds(1); // a real host needs some time to answer, too

    [Saved] private string _basePath = "";

    public string BasePath { init => _basePath = value; }

    public override Task InitializeAsync(bool force, CancellationToken cancellation) => Task.Delay(_simulatedDelay, cancellation);

    public override Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation) =>
        Task.FromResult(FindFile(parameters.Key));

    public override async Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation)
    {
        if (FindFile(key) is not { } path) return false;
        await WebFileClient.ProcessAsync(Platform.Current.Files, path, step, cancellation);
        return true;
    }

    public override Task<FileState> GetFileState(string key, CancellationToken cancellation) => Task.FromResult(FileState.Ready);

    public override Task DeleteCache() => Task.CompletedTask; // there are no copies, only the files themselves

    /// <summary>Returns the path of a file, or null if there is none. Keys that lead out of the folder are refused.</summary>
    private string? FindFile(string key)
    {
        bool leavesFolder = key.Split('/', '\\').Contains("..");
        if (leavesFolder) return null;
        string path = _basePath + Path.DirectorySeparatorChar + key;
        return Platform.Current.Files.FileExists(path) ? path : null;
    }
}
