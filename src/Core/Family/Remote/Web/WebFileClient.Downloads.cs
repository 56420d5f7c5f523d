namespace Framework.Core;

public sealed partial class WebFileClient
{
    private const long MAX_FILE_BYTES = 32 << 20;

    // Below 100 MB the game itself can no longer save.
    private const int LEAST_FREE_MEGABYTES = 250;

    // Failures are logged here; the copy of before, if any, is still there then.
    private async Task DownloadAsync(
        FileCacheService.Handle handle, string url, string hash, GetFileParameters parameters, CancellationToken cancellation)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellation, _end.Token);
        await _slots.WaitAsync(either.Token);
        _downloading[handle.Key] = true;
        try
        {
            await Task.Run(() => FetchAsync(handle, url, hash, parameters, either.Token), either.Token);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Exception(failure);
        }
        finally
        {
            _downloading.TryRemove(handle.Key, out _);
            _slots.Release();
        }
    }

    private async Task FetchAsync(
        FileCacheService.Handle handle, string url, string hash, GetFileParameters parameters, CancellationToken cancellation)
    {
        if (_platform.FreeMegabytes < LEAST_FREE_MEGABYTES) throw new IOException($"There is no space left for {handle.Key}.");
        await _cacheService.AddFileAsync(handle, WriteAsync, hash, parameters.Preprocess is { } step ? ProcessAsync : null);

        async Task WriteAsync(Stream file)
        {
            var downloader = new StreamDownloader(file);
            downloader.Progress += parameters.ProgressCallback;
            long limit = Math.Min(MAX_FILE_BYTES, _cacheService.SpaceLeft);
            await downloader.DownloadAsync(_platform.Web, url, limit, cancellation);
            if (ContentHash.Proves(file, hash)) _proven[handle.Key] = hash;
        }

        Task ProcessAsync(string path) => WebFileClient.ProcessAsync(_platform.Files, path, step, cancellation);
    }
}
