using System.Collections.Concurrent;

namespace Framework.Core;

/// <summary>
/// Fetches files from a web host, and again only when their content there has changed. Whatever happens to a download, the
/// copy of before stays, and is what callers get.
/// </summary>
public sealed partial class WebFileClient : IFileClient, IDisposable
{
    /// <summary>How many files may be on their way at the same time.</summary>
    public const int MaxDownloads = 4;

    private readonly string _configFileUrl;
    private readonly FileCacheService _cacheService;
    private readonly IPlatform _platform = Platform.Current;
    private readonly ConcurrentDictionary<string, bool> _downloading = [];
    private readonly ConcurrentDictionary<string, string> _proven = []; // by key, the hash that its download was found to have
    private readonly SemaphoreSlim _slots = new(MaxDownloads);
    private readonly CancellationTokenSource _end = new();

    /// <param name="configFileUrl">Where the host says what it publishes.</param>
    /// <param name="cacheDirectory">The folder for the copies.</param>
    public WebFileClient(string configFileUrl, string cacheDirectory)
    {
        ArgumentNullException.ThrowIfNull(configFileUrl);
        ArgumentNullException.ThrowIfNull(cacheDirectory);
        _configFileUrl = configFileUrl;
        _cacheService = new FileCacheService(cacheDirectory);
    }

    /// <summary>For how long requests that have a copy to offer wait to hear whether there is a newer one.</summary>
    public TimeSpan PatienceWithCopy { get; init; } = TimeSpan.FromSeconds(2);

    private bool IsOnline => _platform.Reachability != Reachability.None;

    public async Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation)
    {
        string key = parameters.Key;
        bool isOnline = IsOnline;
        if (InitState != InitializationState.Initialized)
        {
            string? present = (await FindCopyAsync(key, cancellation)).Path;
            if (!isOnline) return present ?? throw new InternetNotReachableException();
            Task learning = InitializeAsync(force: false, CancellationToken.None);
            if (present is not null) await Task.WhenAny(learning, _patience).WaitAsync(cancellation);
            else await learning;
            if (!learning.IsCompleted) return present;
            cancellation.ThrowIfCancellationRequested();
        }

        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, cancellation);
        var (path, hash) = _cacheService.GetFileInfo(handle);
        Published published = _published;
        if (!published.Hashes.TryGetValue(key, out string? wanted))
        {
            Log.Warning($"{key} does not exist in _existingObjects dictionary! Init state is {InitState} " +
                $"dictionary size is {published.Hashes.Count}");
            if (!parameters.OnlyIfPublished || InitState != InitializationState.Initialized) return path;
            _cacheService.RemoveFile(handle); // else it would be back whenever the host is silent
            return null;
        }
        if (path is not null && hash == wanted) return path;
        if (!isOnline) throw new InternetNotReachableException();

        await DownloadAsync(handle, $"{published.BaseUrl}/{key}", wanted, parameters, cancellation);
        return _cacheService.GetFileInfo(handle).Path;
    }

    public async Task<bool> ProcessFile(string key, PreprocessDelegate step, CancellationToken cancellation)
    {
        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, cancellation);
        if (_cacheService.GetFileInfo(handle).Path is not { } path) return false;
        await ProcessAsync(_platform.Files, path, step, cancellation);
        return true;
    }

    public async Task<FileState> GetFileState(string key, CancellationToken cancellation)
    {
        if (_downloading.ContainsKey(key)) return FileState.Downloading;
        var (path, hash) = await FindCopyAsync(key, cancellation);
        if (path is null) return FileState.None;

        await _updateExistingTask.WaitAsync(cancellation);
        bool isOutdated = _published.Hashes.TryGetValue(key, out string? wanted) && wanted != hash;
        return isOutdated ? FileState.RequireUpdate : FileState.Ready;
    }

    public async Task DropFile(string key, string path)
    {
        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, CancellationToken.None);
        (string? present, string? hash) = _cacheService.GetFileInfo(handle);
        bool isReplaced = present != path;
        bool isAsPublished = _proven.GetValueOrDefault(key) == hash;
        if (!isReplaced && !isAsPublished) _cacheService.RemoveFile(handle);
    }

    public Task DeleteCache() => _cacheService.DeleteAllCachedFiles();

    /// <summary>Gives up what is on its way, and keeps what is here.</summary>
    public void Dispose()
    {
        _end.Cancel();
        _cacheService.Dispose();
    }

    /// <summary>Runs a step on a file, and puts what it made in the file's place.</summary>
    internal static async Task ProcessAsync(
        IFileSystem files, string path, PreprocessDelegate step, CancellationToken cancellation)
    {
        string processed = await step(path, cancellation);
        if (processed != path) files.Move(processed, path);
    }

    private async Task<(string? Path, string? Hash)> FindCopyAsync(string key, CancellationToken cancellation)
    {
        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, cancellation);
        return _cacheService.GetFileInfo(handle);
    }
}
