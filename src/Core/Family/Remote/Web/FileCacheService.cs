using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>
/// Keeps copies of a host's files, and for which hash each was fetched. A copy gives way only to a complete new one, and is
/// deleted only when the index on disk no longer names it: a kill at any moment leaves the one or the other.
/// </summary>
public sealed partial class FileCacheService : IDisposable
{
    private const long MAX_BYTES = 256L << 20;
    private const long MAX_BYTES_AT_START = MAX_BYTES / 2;

    private static readonly TimeSpan _saveInterval = TimeSpan.FromSeconds(1);

    private readonly IFileSystem _files = Platform.Current.Files;
    private readonly ConcurrentDictionary<string, CacheEntry> _entries = [];
    private readonly ConcurrentDictionary<string, Handle> _handles = [];
    private readonly ConcurrentQueue<CacheEntry> _replaced = []; // the index on disk may still name them
    private readonly string _cacheDirectory;
    private readonly string _cacheFilePath;
    private readonly Task _readCacheFileTask;
    private readonly Lock _saving = new();
    private int _isSaveDue;
    private long _lastSave;
    private bool _isOver;

    public FileCacheService(string folder)
    {
        _cacheDirectory = $"{folder}/CacheFilesV2";
        _cacheFilePath = $"{_cacheDirectory}/CacheFile.json";
        EnsureCacheDirectoryExists(out bool createdNow);
        _readCacheFileTask = createdNow ? Task.CompletedTask : Task.Run(ReadCacheFile);
    }

    /// <summary>How many bytes the next copy may have.</summary>
    public long SpaceLeft => MAX_BYTES - _entries.Values.Sum(entry => entry.Length);

    /// <summary>Waits until the key is free. Who holds its handle is alone in changing its copy.</summary>
    public async Task<Handle> GetHandleAsync(string key, CancellationToken cancellation)
    {
        await _readCacheFileTask.WaitAsync(cancellation);
        var handle = new Handle(key, FreeHandle);
        while (true)
        {
            cancellation.ThrowIfCancellationRequested();
            Handle holder = _handles.GetOrAdd(key, handle);
            if (holder == handle) return handle;
            await holder.WhenFreed.WaitAsync(cancellation);
        }
    }

    /// <summary>The copy's path and the hash that it was fetched for; two nulls if there is none.</summary>
    public (string? Path, string? Hash) GetFileInfo(Handle handle)
    {
        ArgumentNullException.ThrowIfNull(handle);
        return _entries.TryGetValue(handle.Key, out CacheEntry? entry) && _files.FileExists(PathOf(entry))
            ? (PathOf(entry), entry.Hash)
            : (null, null);
    }

    /// <summary>Puts a new copy in the place of the old one. If anything fails, the old one stays.</summary>
    /// <param name="writer">Writes the content.</param>
    /// <param name="finish">Works on the finished file, which is then taken as it is.</param>
    public async Task AddFileAsync(Handle handle, Func<Stream, Task> writer, string hash, Func<string, Task>? finish = null)
    {
        ArgumentNullException.ThrowIfNull(handle);
        var entry = new CacheEntry { Key = handle.Key, Hash = hash };
        string path = PathOf(entry);
        try
        {
            EnsureCacheDirectoryExists(out _);
            await using (Stream file = _files.Create(path))
            {
                await writer(file).ConfigureAwait(false);
                if (file.Length == 0) throw new InvalidDataException($"Downloaded {handle.Key} but stream size is 0!");
                _files.FlushToDisk(file);
            }
            if (finish is not null) await finish(path).ConfigureAwait(false);
            entry.Length = LengthOf(path);
        }
        catch
        {
            TryToDelete(path);
            throw;
        }
        _entries.TryGetValue(handle.Key, out CacheEntry? old);
        _entries[handle.Key] = entry;
        if (old is not null) _replaced.Enqueue(old); // not before: a save that begins now would delete it and still name it
        SaveSoon();
    }

    public void RemoveFile(Handle handle)
    {
        ArgumentNullException.ThrowIfNull(handle);
        if (!_entries.TryRemove(handle.Key, out CacheEntry? entry)) return;
        SaveSoon();
        TryToDelete(PathOf(entry));
    }

    public async Task DeleteAllCachedFiles()
    {
        await _readCacheFileTask;
        foreach (CacheEntry entry in _entries.Values) TryToDelete(PathOf(entry));
        _entries.Clear();
        await SaveAsync();
    }

    public Task SaveAsync() => Task.Run(() =>
    {
        lock (_saving) Save();
    });

    /// <summary>Saves what is still to be saved. From then on nothing is written.</summary>
    public void Dispose()
    {
        lock (_saving)
        {
            if (_isSaveDue != 0) Save();
            _isOver = true;
        }
    }

    private string PathOf(CacheEntry entry) => $"{_cacheDirectory}/{entry.FileName}";

    private void FreeHandle(Handle handle) => _handles.TryRemove(new(handle.Key, handle));

    private void EnsureCacheDirectoryExists(out bool createdNow)
    {
        createdNow = !_files.DirectoryExists(_cacheDirectory);
        if (createdNow) _files.CreateDirectory(_cacheDirectory);
    }

    private void ReadCacheFile()
    {
        try
        {
            if (_files.FileExists(_cacheFilePath))
            {
                var index = Json.Read<CacheFile>(Encoding.UTF8.GetString(_files.ReadWhole(_cacheFilePath)));
                foreach (CacheEntry entry in index.Entries) TakeIn(entry);
            }
            DeleteUnnamedCopies();
        }
        catch (Exception failure) when (failure.IsDiskTrouble() || failure is JsonException)
        {
            Log.Error($"Exception while reading cache file:{failure}");
        }
    }

    // A cache that has grown too large shrinks here, before anybody has been given a path.
    private void TakeIn(CacheEntry? entry)
    {
        if (entry is not { Key.Length: > 0, FileBytes.Length: CacheEntry.FILE_BYTES }) return;
        if (!_files.FileExists(PathOf(entry))) return;
        entry.Length = LengthOf(PathOf(entry));
        if (entry.Length > 0 && SpaceLeft - entry.Length >= MAX_BYTES - MAX_BYTES_AT_START) _entries.TryAdd(entry.Key, entry);
    }

    private void DeleteUnnamedCopies()
    {
        HashSet<string> named = [.. _entries.Values.Select(PathOf)];
        foreach (string path in _files.GetFiles(_cacheDirectory))
        {
            // A step that was killed leaves a file of its own behind, with more to the name.
            string start = new([.. Path.GetFileName(path).Take(CacheEntry.NAME_LENGTH)]);
            bool isCopy = Guid.TryParseExact(start, CacheEntry.NAME_FORMAT, out _);
            if (isCopy && !named.Contains(path)) TryToDelete(path);
        }
    }

    private long LengthOf(string path)
    {
        using Stream file = _files.OpenRead(path);
        return file.Length;
    }

    private void TryToDelete(string path)
    {
        try
        {
            _files.DeleteFile(path);
        }
        catch (Exception failure) when (failure.IsDiskTrouble())
        {
            Log.Error($"The cached file {path} cannot be deleted: {failure.Message}");
        }
    }

    private void SaveSoon()
    {
        if (Interlocked.Exchange(ref _isSaveDue, 1) != 0) return;
        TimeSpan rest = _saveInterval - Stopwatch.GetElapsedTime(_lastSave);
        Task.Delay(rest > TimeSpan.Zero ? rest : TimeSpan.Zero).ContinueWith(_ => SaveAsync(), TaskScheduler.Default);
    }

    private void Save()
    {
        if (_isOver) return;
        _lastSave = Stopwatch.GetTimestamp();
        Interlocked.Exchange(ref _isSaveDue, 0); // what changes from here on is saved a second later
        if (!_files.DirectoryExists(_cacheDirectory))
        {
            _entries.Clear();
            Log.Information("Cache directory was deleted, cleaning entries!!");
            return;
        }
        try
        {
            CacheEntry[] replaced = [.. _replaced];
            string index = Json.Write(new CacheFile { Entries = [.. _entries.Values] });
            _files.WriteWhole(_cacheFilePath, Encoding.UTF8.GetBytes(index));
            foreach (CacheEntry entry in replaced)
            {
                _replaced.TryDequeue(out _);
                TryToDelete(PathOf(entry));
            }
        }
        catch (Exception failure) when (failure.IsDiskTrouble())
        {
            Log.Error($"The index of cached files cannot be written: {failure}");
        }
    }
}
