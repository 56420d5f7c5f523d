namespace Framework.Core;

/// <summary>A folder on the host of another client: it puts the folder's name, with its last "/", before each key.</summary>
public sealed class FileClientWrapper : IFileClient
{
    private readonly IFileClient _client;
    private readonly string _localPath;

    public FileClientWrapper(IFileClient client, string localPath)
    {
        ArgumentNullException.ThrowIfNull(client);
        _client = client;
        _localPath = localPath;
        _client.InitStateChanged += state => InitStateChanged?.Invoke(state);
    }

    public event Action<InitializationState>? InitStateChanged;

    public InitializationState InitState => _client.InitState;

    public Task InitializeAsync(bool force, CancellationToken cancellation) => _client.InitializeAsync(force, cancellation);

    /// <summary>The caller's parameters name the file by its whole key from now on.</summary>
    public Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation)
    {
        parameters.Key = _localPath + parameters.Key;
        return _client.GetFileAsync(parameters, cancellation);
    }

    public Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation) =>
        _client.ProcessFile(_localPath + key, step, cancellation);

    public Task<FileState> GetFileState(string key, CancellationToken cancellation) =>
        _client.GetFileState(_localPath + key, cancellation);

    public Task DropFile(string key, string path) => _client.DropFile(_localPath + key, path);

    public Task DeleteCache() => _client.DeleteCache();
}
