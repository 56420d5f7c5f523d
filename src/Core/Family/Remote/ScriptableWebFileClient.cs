namespace Framework.Core;

/// <summary>A web host that content names. Its copies are kept for as long as the game is installed.</summary>
[Saved]
public class ScriptableWebFileClient : ScriptableFileClient
{
    [Saved] private string _configFileUrl = "";
    [Saved] private string _cacheSubfolder = "WebFileClient";

    private WebFileClient? _webClient;

    /// <summary>Where the host says what it publishes.</summary>
    public string ConfigFileUrl { init => _configFileUrl = value; }

    private WebFileClient Client => _webClient ??= CreateClient();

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
