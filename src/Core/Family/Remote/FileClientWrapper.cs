namespace Framework.Core;

/// <summary>
/// Gives access to one folder of a web host, as if it were a host of its own. The name of the folder is put before the key of each file.
/// </summary>
public sealed class FileClientWrapper : IFileClient
{
    private readonly IFileClient _client;
    private readonly string _folder;

    /// <param name="client">The client for the whole host.</param>
    /// <param name="folder">Must end with "/".</param>
    public FileClientWrapper(IFileClient client, string folder)
    {
        ArgumentNullException.ThrowIfNull(client);
        _client = client;
        _folder = folder;
        _client.InitStateChanged += state => InitStateChanged?.Invoke(state);
    }

    public event Action<InitializationState>? InitStateChanged;

    public InitializationState InitState => _client.InitState;

    public Task InitializeAsync(bool force, CancellationToken cancellation) => _client.InitializeAsync(force, cancellation);

    /// <inheritdoc/>
    /// <param name="parameters">Can't be used for a second call, because its key is changed here.</param>
    public Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation)
    {
        parameters.Key = _folder + parameters.Key;
        return _client.GetFileAsync(parameters, cancellation);
    }

    public Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation) =>
        _client.ProcessFile(_folder + key, step, cancellation);

    public Task<FileState> GetFileState(string key, CancellationToken cancellation) =>
        _client.GetFileState(_folder + key, cancellation);

    public Task DropFile(string key, string path) => _client.DropFile(_folder + key, path);

    /// <summary>Deletes all local copies, also those of files in other folders.</summary>
    public Task DeleteCache() => _client.DeleteCache();
}
