using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>
/// Keeps local copies of a web host's files in a folder, with an index that says which copy belongs to which file. The program may be
/// killed at any moment. So a copy is replaced only by a complete new one, and the old copy is deleted only when the index on the disk no
/// longer names it. A copy that nobody wants any more is deleted at once: if the index still names it at the next start, that entry is
/// ignored.
/// </summary>
public sealed partial class FileCacheService : IDisposable
{
    private const long MAX_BYTES = 256L << 20; // 256 MB for all copies together
    private const long MAX_BYTES_AT_START = MAX_BYTES / 2; // copies beyond this are deleted when the game starts

    private static readonly TimeSpan _saveInterval = TimeSpan.FromSeconds(1);

    private readonly IFileSystem _files = Platform.Current.Files;
    private readonly ConcurrentDictionary<string, CacheEntry> _entries = []; // the index, by the keys of the files
    private readonly ConcurrentDictionary<string, Handle> _handles = []; // those that are in use, by the keys of the files
    private readonly ConcurrentQueue<CacheEntry> _replaced = []; // old copies, to be deleted when the index no longer names them
    private readonly string _cacheDirectory;
    private readonly string _indexPath;
    private readonly Task _readingIndex; // nobody gets a handle before this has ended

    // Writing the index. A change plans a save, unless one is planned already. So several changes within a second are written together.
    private readonly Lock _saving = new(); // held while the index is written
    private int _isSaveDue; // 1 if the index has changed since it was last written, and else 0; a number, because Interlocked needs one
    private long _lastSaveTimestamp;
    private bool _isDisposed;

    /// <param name="folder">The copies lie in a folder inside this one.</param>
    public FileCacheService(string folder)
    {
        _cacheDirectory = $"{folder}/CacheFilesV2";
        _indexPath = $"{_cacheDirectory}/CacheFile.json";
        bool isNew = CreateCacheDirectoryIfMissing();
        _readingIndex = isNew ? Task.CompletedTask : Task.Run(ReadIndex);
    }

    /// <summary>How many bytes the next copy may have.</summary>
    public long SpaceLeft => MAX_BYTES - UsedBytes;

    private long UsedBytes => _entries.Values.Sum(entry => entry.Length);

    /// <summary>Waits until nobody else works with the copy of a file, and reserves it for the caller.</summary>
    /// <returns>The caller must dispose of it, or nobody gets at the file any more.</returns>
    public async Task<Handle> GetHandleAsync(string key, CancellationToken cancellation)
    {
        await _readingIndex.WaitAsync(cancellation);

        // Several callers may try to add a handle for the same file at once. The one whose handle gets into the dictionary has the file.
        var handle = new Handle(key, FreeHandle);
        while (true)
        {
            cancellation.ThrowIfCancellationRequested();
            Handle current = _handles.GetOrAdd(key, handle);
            if (current == handle) return handle;
            await current.WhenFreed.WaitAsync(cancellation);
        }
    }

    /// <summary>Returns the path of a copy, and the hash that the host had published for it. Both are null if there is no copy.</summary>
    public (string? Path, string? Hash) GetFileInfo(Handle handle)
    {
        ArgumentNullException.ThrowIfNull(handle);
        bool hasCopy = _entries.TryGetValue(handle.Key, out CacheEntry? entry) && _files.FileExists(PathOf(entry));
        return hasCopy ? (PathOf(entry!), entry!.Hash) : (null, null);
    }

    /// <summary>Writes a new copy, which then replaces the old one. If anything fails, the old copy stays.</summary>
    /// <param name="writer">Writes the content of the copy.</param>
    /// <param name="finish">Is called with the path of the written copy, and may change it before it is used.</param>
    public async Task AddFileAsync(Handle handle, Func<Stream, Task> writer, string hash, Func<string, Task>? finish = null)
    {
        ArgumentNullException.ThrowIfNull(handle);
        var entry = new CacheEntry { Key = handle.Key, Hash = hash };
        string path = PathOf(entry);
        try
        {
            CreateCacheDirectoryIfMissing();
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

        // The old copy must be queued only now. A save deletes the queued copies, and until the line above, it would still have written the
        // old copy into the index.
        if (old is not null) _replaced.Enqueue(old);
        SaveSoon();
    }

    /// <summary>Deletes the copy of a file.</summary>
    public void RemoveFile(Handle handle)
    {
        ArgumentNullException.ThrowIfNull(handle);
        if (!_entries.TryRemove(handle.Key, out CacheEntry? entry)) return;
        SaveSoon();
        TryToDelete(PathOf(entry));
    }

    /// <summary>Deletes all copies, even those whose paths somebody has just been given.</summary>
    public async Task DeleteAllCachedFiles()
    {
        await _readingIndex;
        foreach (CacheEntry entry in _entries.Values) TryToDelete(PathOf(entry));
        _entries.Clear();
        await SaveAsync();
    }

    /// <summary>Writes the index to the disk, on a worker thread.</summary>
    public Task SaveAsync() => Task.Run(() =>
    {
        lock (_saving) Save();
    });

    /// <summary>Writes the index if it has changed. Later changes are no longer written.</summary>
    public void Dispose()
    {
        lock (_saving)
        {
            if (_isSaveDue != 0) Save();
            _isDisposed = true;
        }
    }

    private string PathOf(CacheEntry entry) => $"{_cacheDirectory}/{entry.FileName}";

    private void FreeHandle(Handle handle) => _handles.TryRemove(new(handle.Key, handle));

    /// <summary>Returns whether the directory was missing.</summary>
    private bool CreateCacheDirectoryIfMissing()
    {
        if (_files.DirectoryExists(_cacheDirectory)) return false;
        _files.CreateDirectory(_cacheDirectory);
        return true;
    }

    private void ReadIndex()
    {
        try
        {
            if (_files.FileExists(_indexPath))
            {
                var index = Json.Read<CacheFile>(Encoding.UTF8.GetString(_files.ReadWhole(_indexPath)));
                foreach (CacheEntry? entry in index.Entries) AddFromIndex(entry);
            }
            DeleteUnknownCopies();
        }
        catch (Exception failure) when (failure.IsDiskTrouble() || failure is JsonException)
        {
            Log.Error($"Exception while reading cache file:{failure}");
        }
    }

    /// <summary>
    /// Adds an entry of the index on the disk, unless it is damaged, its copy is gone, or all copies together would become too large.
    /// Copies whose entries aren't added are deleted afterwards. Only now can copies be deleted to save space: later on, somebody may have
    /// been given their paths.
    /// </summary>
    private void AddFromIndex(CacheEntry? entry)
    {
        if (entry is not { Key.Length: > 0, FileBytes.Length: CacheEntry.FILE_BYTES }) return;
        if (!_files.FileExists(PathOf(entry))) return;
        entry.Length = LengthOf(PathOf(entry));
        bool hasSpace = UsedBytes + entry.Length <= MAX_BYTES_AT_START;
        if (entry.Length > 0 && hasSpace) _entries.TryAdd(entry.Key, entry);
    }

    private void DeleteUnknownCopies()
    {
        HashSet<string> known = [.. _entries.Values.Select(PathOf)];
        foreach (string path in _files.GetFiles(_cacheDirectory))
        {
            // Only the start of the name counts: a program that was killed may have left files such as "<name of the copy>-decompressed".
            string start = new([.. Path.GetFileName(path).Take(CacheEntry.NAME_LENGTH)]);
            bool isCopy = Guid.TryParseExact(start, CacheEntry.NAME_FORMAT, out _);
            if (isCopy && !known.Contains(path)) TryToDelete(path);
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

    /// <summary>Writes the index a second after it was last written, so that many changes at once are written together.</summary>
    private void SaveSoon()
    {
        bool isPlannedAlready = Interlocked.Exchange(ref _isSaveDue, 1) != 0;
        if (isPlannedAlready) return;
        TimeSpan delay = _saveInterval - Stopwatch.GetElapsedTime(_lastSaveTimestamp);
        if (delay < TimeSpan.Zero) delay = TimeSpan.Zero;
        Task.Delay(delay).ContinueWith(_ => SaveAsync(), TaskScheduler.Default);
    }

    /// <summary>Writes the index, and then deletes the copies that it no longer names. The caller must hold the lock.</summary>
    private void Save()
    {
        if (_isDisposed) return;
        _lastSaveTimestamp = Stopwatch.GetTimestamp();
        Interlocked.Exchange(ref _isSaveDue, 0); // at the start, so that a change during this save leads to another one
        if (!_files.DirectoryExists(_cacheDirectory))
        {
            _entries.Clear();
            Log.Information("Cache directory was deleted, cleaning entries!!");
            return;
        }
        try
        {
            CacheEntry[] replaced = [.. _replaced]; // copies that are replaced from here on may still be in the index
            string index = Json.Write(new CacheFile { Entries = [.. _entries.Values] });
            _files.WriteWhole(_indexPath, Encoding.UTF8.GetBytes(index));
            foreach (CacheEntry entry in replaced)
            {
                _replaced.TryDequeue(out _); // takes out this entry, because only saves take any, and one save runs at a time
                TryToDelete(PathOf(entry));
            }
        }
        catch (Exception failure) when (failure.IsDiskTrouble())
        {
            Log.Error($"The index of cached files cannot be written: {failure}");
        }
    }
}
