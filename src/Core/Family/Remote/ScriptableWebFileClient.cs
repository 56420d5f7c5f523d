namespace Framework.Core;

/// <summary>
/// A web host as an asset, so that content can set its address. All work is done by a <see cref="WebFileClient"/>, which is created when
/// the first file is needed.
/// </summary>
[Saved]
public class ScriptableWebFileClient : ScriptableFileClient
{
    [Saved] private string _configFileUrl = ""; // the address of the list of all files that the host publishes
    [Saved] private string _cacheSubfolder = "WebFileClient"; // the folder for local copies, within the folder of the game's data

    private WebFileClient? _webClient;

    public string ConfigFileUrl { init => _configFileUrl = value; }

    private WebFileClient Client => _webClient ??= CreateClient();

    // The token isn't passed on, because others may be waiting for the same answer of the host.
    public override Task InitializeAsync(bool force, CancellationToken cancellation) =>
        Client.InitializeAsync(force, CancellationToken.None);

    public override Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation) =>
        Client.GetFileAsync(parameters, cancellation);

    public override Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation) =>
        Client.ProcessFile(key, step, cancellation);

    public override Task<FileState> GetFileState(string key, CancellationToken cancellation) =>
        Client.GetFileState(key, cancellation);

    public override Task DropFile(string key, string path) => Client.DropFile(key, path);

    public override Task DeleteCache() => Client.DeleteCache();

    protected override void WhenDestroyed() => _webClient?.Dispose();

    private WebFileClient CreateClient()
    {
        string folder = $"{Platform.Current.Folders.PersistentData}/{_cacheSubfolder}";
        Platform.Current.Files.CreateDirectory(folder);
        var client = new WebFileClient(_configFileUrl, folder);
        client.InitStateChanged += state =>
        {
            InitState = state;
            SendInitStateChanged(state);
        };
        return client;
    }
}
