namespace Framework.Core;

// Downloads a single file into the folder of local copies.
public sealed partial class WebFileClient
{
    private const long MAX_FILE_BYTES = 32 << 20; // 32 MB

    // The game needs 100 MB of free disk space to save. Downloads stop well before that.
    private const int MIN_FREE_MEGABYTES = 250;

    /// <summary>
    /// Downloads a file, as soon as fewer than <see cref="MaxDownloads"/> others are being downloaded. If this fails, the failure is
    /// logged, and the old copy stays.
    /// </summary>
    /// <param name="hash">What the host has published for the file.</param>
    private async Task DownloadAsync(
        FileCacheService.Handle handle, string url, string hash, GetFileParameters parameters, CancellationToken cancellation)
    {
        using var callerOrClientEnds = CancellationTokenSource.CreateLinkedTokenSource(cancellation, _end.Token);
        CancellationToken either = callerOrClientEnds.Token;
        await _downloadSlots.WaitAsync(either);
        _downloading[handle.Key] = true;
        try
        {
            await Task.Run(() => FetchAsync(handle, url, hash, parameters, either), either);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Exception(failure);
        }
        finally
        {
            _downloading.TryRemove(handle.Key, out _);
            _downloadSlots.Release();
        }
    }

    private async Task FetchAsync(
        FileCacheService.Handle handle, string url, string hash, GetFileParameters parameters, CancellationToken cancellation)
    {
        if (_platform.FreeMegabytes < MIN_FREE_MEGABYTES) throw new IOException($"There is no space left for {handle.Key}.");
        PreprocessDelegate? preprocess = parameters.Preprocess;
        await _cacheService.AddFileAsync(handle, DownloadInto, hash, finish: preprocess is null ? null : PreprocessFile);

        async Task DownloadInto(Stream file)
        {
            var downloader = new StreamDownloader(file);
            downloader.Progress += parameters.ProgressCallback;
            long limit = Math.Min(MAX_FILE_BYTES, _cacheService.SpaceLeft);
            await downloader.DownloadAsync(_platform.Web, url, limit, cancellation);
            if (ContentHash.Verify(file, hash)) _verifiedHashes[handle.Key] = hash;
        }

        Task PreprocessFile(string path) => ProcessAsync(_platform.Files, path, preprocess!, cancellation);
    }
}
