using System.Text;

namespace Framework.Core;

public sealed partial class WebFileClient
{
    private const long MAX_CONFIG_BYTES = 8 << 20;

    private readonly Lock _updateGate = new();
    private Task _updateExistingTask = Task.CompletedTask;
    private Task _patience = Task.CompletedTask; // with the update that runs: all who have a copy wait for it once
    private Published _published = new("", []);
    private string? _lastFailure; // whoever asks for a file asks for this list again: one complaint will do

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

    /// <summary>Succeeds even if the host doesn't: <see cref="InitState"/> tells.</summary>
    public async Task InitializeAsync(bool force, CancellationToken cancellation)
    {
        if (InitState == InitializationState.Initialized && !force) return;
        if (!IsOnline)
        {
            InitState = InitializationState.NoInternet;
            throw new InternetNotReachableException();
        }

        var own = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Task running;
        lock (_updateGate)
        {
            if (_updateExistingTask.IsCompleted)
            {
                _updateExistingTask = own.Task;
                _patience = Task.Delay(PatienceWithCopy);
            }
            running = _updateExistingTask;
        }
        if (running != own.Task)
        {
            await running;
            return;
        }
        try
        {
            await LoadHostingConfigAsync();
        }
        finally
        {
            own.SetResult();
        }
    }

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
            _published = _published with { Hashes = [] };
            InitState = InitializationState.Failed;
            if (failure.Message != _lastFailure) Log.Error($"Failed to get hosting config{failure}");
            _lastFailure = failure.Message;
        }
    }

    private async Task<Published> FetchPublishedAsync()
    {
        using var text = new MemoryStream();
        await new StreamDownloader(text).DownloadAsync(_platform.Web, _configFileUrl, MAX_CONFIG_BYTES, _end.Token);
        var config = Json.Read<DataHostingConfig>(Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length));

        var hashes = new Dictionary<string, string>();
        foreach (DataHostingConfig.FileInfo? file in config.FileInfos)
        {
            if (file is null || file.Key.Split('/', '\\').Contains(".."))
                Log.Warning($"The host lists '{file?.Key}', which is no file's key.");
            else if (!hashes.TryAdd(file.Key, file.Hash)) throw new InvalidDataException($"The host lists {file.Key} twice.");
        }
        return new Published(config.BaseUrl, hashes);
    }

    /// <summary>What the host publishes: each key's hash, and the URL that the keys are joined to.</summary>
    private sealed record Published(string BaseUrl, Dictionary<string, string> Hashes);
}
