using System.Text;

namespace Framework.Core;

// Asks the host for the list of files that it publishes.
public sealed partial class WebFileClient
{
    private const long MAX_CONFIG_BYTES = 8 << 20; // 8 MB

    private readonly Lock _requestGate = new(); // held while a request is begun
    private Task _lastRequest = Task.CompletedTask; // for the list; it may still be running

    // Ends some time after the last request has begun. AskHostAsync waits no longer than this if there is a local copy of the file.
    private Task _shortWait = Task.CompletedTask;

    private PublishedFiles _published = new("", []); // the latest list
    private string? _lastFailure; // the same failure isn't logged again at each request

    public event Action<InitializationState>? InitStateChanged;

    public InitializationState InitState
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            InitStateChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// Asks the host which files it publishes. Those who call this at the same time share one request. If the host doesn't answer, no
    /// exception is thrown, but <see cref="InitState"/> becomes <see cref="InitializationState.Failed"/>.
    /// </summary>
    /// <param name="force">Whether to ask again if the host has answered before.</param>
    /// <param name="cancellation">Not used, because others may be waiting for the same request.</param>
    /// <exception cref="InternetNotReachableException"/>
    public async Task InitializeAsync(bool force, CancellationToken cancellation)
    {
        if (InitState == InitializationState.Initialized && !force) return;
        if (!IsOnline)
        {
            InitState = InitializationState.NoInternet;
            throw new InternetNotReachableException();
        }

        // Joins the running request, or begins one. Whoever begins it does the work, and completes the task for which the others wait.
        var ownRequest = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Task runningRequest;
        lock (_requestGate)
        {
            if (_lastRequest.IsCompleted)
            {
                _lastRequest = ownRequest.Task;
                _shortWait = Task.Delay(PatienceWithCopy);
            }
            runningRequest = _lastRequest;
        }

        bool isOthersRequest = runningRequest != ownRequest.Task;
        if (isOthersRequest)
        {
            await runningRequest;
            return;
        }
        try
        {
            await LoadHostingConfigAsync();
        }
        finally
        {
            ownRequest.SetResult();
        }
    }

    /// <summary>
    /// Replaces the list by the host's present one. If that fails, the next caller of <see cref="InitializeAsync"/> asks again. If this
    /// client ends meanwhile, the state doesn't matter any more, and stays as it is.
    /// </summary>
    private async Task LoadHostingConfigAsync()
    {
        InitState = InitializationState.Initializing;
        try
        {
            _published = await Task.Run(FetchPublishedAsync);
            _lastFailure = null;
            InitState = InitializationState.Initialized;
        }
        catch (Exception failure) when (!_end.IsCancellationRequested)
        {
            _published = _published with { Hashes = [] }; // without hashes, local copies are used as they are
            InitState = InitializationState.Failed;
            if (failure.Message != _lastFailure) Log.Error($"Failed to get hosting config{failure}");
            _lastFailure = failure.Message;
        }
    }

    /// <summary>Downloads and reads the host's list of files. Keys that lead out of the host's folder are left out.</summary>
    private async Task<PublishedFiles> FetchPublishedAsync()
    {
        using var text = new MemoryStream();
        await new StreamDownloader(text).DownloadAsync(_platform.Web, _configFileUrl, MAX_CONFIG_BYTES, _end.Token);
        var config = Json.Read<DataHostingConfig>(Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length));

        var hashes = new Dictionary<string, string>();
        foreach (DataHostingConfig.FileInfo? file in config.FileInfos)
        {
            if (file is null || file.Key.Split('/', '\\').Contains(".."))
            {
                Log.Warning($"The host lists '{file?.Key}', which is no file's key.");
                continue;
            }
            if (!hashes.TryAdd(file.Key, file.Hash)) throw new InvalidDataException($"The host lists {file.Key} twice.");
        }
        return new PublishedFiles(config.BaseUrl, hashes);
    }

    /// <summary>The files that the host publishes.</summary>
    /// <param name="BaseUrl">A file's address is this, a "/" and the file's key.</param>
    /// <param name="Hashes">The hash of each file's present version, by the file's key.</param>
    private sealed record PublishedFiles(string BaseUrl, Dictionary<string, string> Hashes);
}
