namespace Framework.Core;

/// <summary>A folder of this computer in place of a host, for trying out what is to be published.</summary>
public class DirectoryFileClient : ScriptableFileClient
{
    private static readonly TimeSpan _pretendedWork = TimeSpan.FromSeconds(1);

    [Saved] private string _basePath = "";

    public string BasePath { init => _basePath = value; }

    public override Task InitializeAsync(bool force, CancellationToken cancellation) => Task.Delay(_pretendedWork, cancellation);

    public override Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation) =>
        Task.FromResult(Find(parameters.Key));

    public override async Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation)
    {
        if (Find(key) is not { } path) return false;
        await WebFileClient.ProcessAsync(Platform.Current.Files, path, step, cancellation);
        return true;
    }

    public override Task<FileState> GetFileState(string key, CancellationToken cancellation) => Task.FromResult(FileState.Ready);

    public override Task DeleteCache() => Task.CompletedTask;

    private string? Find(string key)
    {
        string path = _basePath + Path.DirectorySeparatorChar + key;
        return !key.Split('/', '\\').Contains("..") && Platform.Current.Files.FileExists(path) ? path : null;
    }
}
