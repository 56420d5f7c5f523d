using System.Collections.Concurrent;

namespace Framework.Core;

/// <summary>
/// Fetches files from a web host and keeps local copies of them. A file is downloaded again only when the host publishes another version.
/// If a download fails, the old copy is used.
/// </summary>
/// <remarks>The file <c>Hosting</c> asks the host what it publishes, and <c>Downloads</c> downloads single files.</remarks>
public sealed partial class WebFileClient : IFileClient, IDisposable
{
    /// <summary>How many files may be downloaded at the same time.</summary>
    public const int MaxDownloads = 4;

    private readonly string _configFileUrl;
    private readonly FileCacheService _cacheService;
    private readonly IPlatform _platform = Platform.Current;
    private readonly ConcurrentDictionary<string, bool> _downloading = []; // a set of keys; the values mean nothing

    // The hash that the host publishes for a file, by the file's key, if the content of the last download really had that hash. Then a
    // damaged file is the host's own fault.
    private readonly ConcurrentDictionary<string, string> _verifiedHashes = [];

    private readonly SemaphoreSlim _downloadSlots = new(MaxDownloads);
    private readonly CancellationTokenSource _end = new(); // is cancelled when this client is disposed of

    /// <param name="configFileUrl">The address of the list of all files that the host publishes.</param>
    /// <param name="cacheDirectory">The folder for the local copies.</param>
    public WebFileClient(string configFileUrl, string cacheDirectory)
    {
        ArgumentNullException.ThrowIfNull(configFileUrl);
        ArgumentNullException.ThrowIfNull(cacheDirectory);
        _configFileUrl = configFileUrl;
        _cacheService = new FileCacheService(cacheDirectory);
    }

    /// <summary>How long to wait for a slow host before an old local copy is used.</summary>
    public TimeSpan PatienceWithCopy { get; init; } = TimeSpan.FromSeconds(2);

    private bool IsOnline => _platform.Reachability != Reachability.None;

    public async Task<string?> GetFileAsync(GetFileParameters parameters, CancellationToken cancellation)
    {
        string key = parameters.Key;
        bool isOnline = IsOnline;

        // The host must first tell what it publishes. If it doesn't, the copy is used as it is.
        if (InitState != InitializationState.Initialized)
        {
            string? copy = (await FindCopyAsync(key, cancellation)).Path;
            if (!isOnline) return copy ?? throw new InternetNotReachableException();
            bool isRequestOver = await AskHostAsync(hasCopy: copy is not null, cancellation);
            if (!isRequestOver) return copy;
            cancellation.ThrowIfCancellationRequested();
        }

        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, cancellation);
        (string? path, string? hash) = _cacheService.GetFileInfo(handle);
        PublishedFiles published = _published;
        if (!published.Hashes.TryGetValue(key, out string? publishedHash))
        {
            Log.Warning($"{key} does not exist in _existingObjects dictionary! Init state is {InitState} " +
                $"dictionary size is {published.Hashes.Count}");
            bool mayBePublished = InitState != InitializationState.Initialized; // the host has just failed to tell
            if (mayBePublished || !parameters.OnlyIfPublished) return path;
            _cacheService.RemoveFile(handle); // or the copy would be used again whenever the host doesn't answer
            return null;
        }

        bool isUpToDate = path is not null && hash == publishedHash;
        if (isUpToDate) return path;
        if (!isOnline) throw new InternetNotReachableException();

        await DownloadAsync(handle, $"{published.BaseUrl}/{key}", publishedHash, parameters, cancellation);
        return _cacheService.GetFileInfo(handle).Path; // the old copy if the download has failed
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
        (string? path, string? hash) = await FindCopyAsync(key, cancellation);
        if (path is null) return FileState.None;

        await _lastRequest.WaitAsync(cancellation); // the host may just be telling of a new version
        bool isOutdated = _published.Hashes.TryGetValue(key, out string? publishedHash) && publishedHash != hash;
        return isOutdated ? FileState.RequireUpdate : FileState.Ready;
    }

    public async Task DropFile(string key, string path)
    {
        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, CancellationToken.None);
        (string? currentPath, string? hash) = _cacheService.GetFileInfo(handle);
        if (currentPath != path) return; // there is a newer copy by now
        bool isHostsFileDamaged = _verifiedHashes.GetValueOrDefault(key) == hash;
        if (!isHostsFileDamaged) _cacheService.RemoveFile(handle);
    }

    public Task DeleteCache() => _cacheService.DeleteAllCachedFiles();

    /// <summary>Stops all downloads. The local copies stay for the next start of the game.</summary>
    public void Dispose()
    {
        _end.Cancel();
        _cacheService.Dispose();
    }

    /// <summary>Runs a step on a file. If the step writes its result into another file, that one replaces the first.</summary>
    internal static async Task ProcessAsync(
        IFileSystem files, string path, PreprocessDelegate step, CancellationToken cancellation)
    {
        string processed = await step(path, cancellation);
        if (processed != path) files.Move(processed, path);
    }

    /// <summary>Asks the host which files it publishes, and waits for the answer.</summary>
    /// <param name="hasCopy">Whether the caller can do without the answer. Then this waits only for a short time.</param>
    /// <returns>
    /// Whether the request is over: the host has answered, or has failed to, which <see cref="InitState"/> tells. If not, the request goes
    /// on in the background.
    /// </returns>
    private async Task<bool> AskHostAsync(bool hasCopy, CancellationToken cancellation)
    {
        Task request = InitializeAsync(force: false, CancellationToken.None); // others may be waiting for the same request
        if (hasCopy) await Task.WhenAny(request, _shortWait).WaitAsync(cancellation);
        else await request;
        return request.IsCompleted;
    }

    /// <summary>
    /// Returns the path of a local copy, and the hash that the host had published for it. Both are null if there is none.
    /// </summary>
    private async Task<(string? Path, string? Hash)> FindCopyAsync(string key, CancellationToken cancellation)
    {
        using FileCacheService.Handle handle = await _cacheService.GetHandleAsync(key, cancellation);
        return _cacheService.GetFileInfo(handle);
    }
}
