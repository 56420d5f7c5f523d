namespace Quorrel;

/// <summary>Collects the changes of one save in a private folder, and commits them together.</summary>
/// <remarks>Workers write its files while the save goes on, so a failing disk may show only in <see cref="Finish"/>.</remarks>
public sealed class FileInterfaceSandbox : IFileInterface, IDisposable
{
    private readonly IFileInterface _originalFileInterface;
    private readonly string _localCachePath = Platform.Current.Folders.TemporaryCache + "/SANDBOX";
    private readonly IFileSystem _cache = Platform.Current.Files;
    private readonly OrderedDictionary<string, SandboxFile?> _originalToSandboxFile = []; // null: to be deleted
    private readonly OrderedDictionary<string, string> _places = []; // of deleted files that are to be kept there
    private readonly OrderedDictionary<string, bool> _directories = []; // true: to be created; false: deleted

    public FileInterfaceSandbox(IFileInterface originalFileInterface)
    {
        _originalFileInterface = originalFileInterface;
        _cache.CreateDirectory(_localCachePath);
        foreach (string leftover in _cache.GetFiles(_localCachePath, SearchOption.AllDirectories)) _cache.DeleteFile(leftover);

        // This save must not build on files that the last one has yet to replace.
        FileCommit.FinishPending(originalFileInterface);
    }

    public string RootPath => _originalFileInterface.RootPath;

    /// <summary>Mirrors the real directories, so that files can be created wherever there is one.</summary>
    public void CreateDirectories()
    {
        foreach (string directory in _originalFileInterface.GetDirectories(RootPath, null, SearchOption.AllDirectories))
        {
            _cache.CreateDirectory(SandboxPathOf(directory));
        }
    }

    public Stream CreateFile(string path) => Record(path).Create();

    public ILockFile CreateLockFile(string path) => throw new NotSupportedException("Sandbox does not support locks");

    /// <summary>Opens the sandbox's copy of a file, which is made now if this save has not touched the file before.</summary>
    public Stream OpenFile(string path)
    {
        if (FindChanged(path) is { } changed) return changed.Open();
        byte[] original = _originalFileInterface.ReadAllBytes(path);
        return Record(path).Create(original);
    }

    /// <summary>Makes no copy, so a file that a save only looks at is no part of its commit.</summary>
    public Stream OpenFileToRead(string path) => FindChanged(path)?.OpenToRead() ?? _originalFileInterface.OpenFileToRead(path);

    public void DeleteFile(string path)
    {
        _originalToSandboxFile.GetValueOrDefault(Checked(path))?.Delete();
        _originalToSandboxFile[path] = null;
    }

    /// <summary>
    /// Deletes a file for good that this save writes neither before nor after. The commit keeps it in a new place, without copying it.
    /// </summary>
    public void MoveOnFinish(string path, string place)
    {
        DeleteFile(path);
        _places[path] = Checked(place);
    }

    public bool FileExists(string path) => _originalToSandboxFile.TryGetValue(Checked(path), out SandboxFile? sandboxFile)
        ? sandboxFile is not null
        : _originalFileInterface.FileExists(path);

    public void CreateDirectory(string path)
    {
        _cache.CreateDirectory(SandboxPathOf(path));
        _directories[path] = true;
    }

    /// <summary>Takes back an empty directory that this sandbox created; any other is left alone.</summary>
    public void DeleteDirectory(string path)
    {
        if (!_directories.GetValueOrDefault(Checked(path))) return;
        string directory = SandboxPathOf(path);
        AwaitWorkers();
        if (_cache.GetFiles(directory, SearchOption.AllDirectories).Length > 0) throw new IOException(path + " is not empty");
        _cache.DeleteDirectory(directory);
        _directories[path] = false;
    }

    public bool DirectoryExists(string path) =>
        _directories.TryGetValue(Checked(path), out bool exists) ? exists : _originalFileInterface.DirectoryExists(path);

    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        // Its own files are listed from memory: a worker may have yet to create them.
        string inside = path.TrimEnd('/') + "/";
        IEnumerable<string> own = _originalToSandboxFile.Keys
            .Where(file => file.StartsWith(inside, StringComparison.Ordinal) && file.Contains(filter ?? ""))
            .Where(file => searchOption == SearchOption.AllDirectories || file.IndexOf('/', inside.Length) < 0)
            .Order(StringComparer.Ordinal);
        string[] original = IsOriginalDirectory(path) ? _originalFileInterface.GetFiles(path, filter, searchOption) : [];
        return [.. original.Union(own).Where(file => !IsDeleted(file))];
    }

    public string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        AwaitWorkers();
        string mirror = SandboxPathOf(path);
        IEnumerable<string> own = (_cache.DirectoryExists(mirror) ? _cache.GetDirectories(mirror, searchOption) : [])
            .Where(each => each.EndsWith(filter ?? "", StringComparison.Ordinal))
            .Select(each => this.FullPathOf(each[(_localCachePath.Length + 1)..]));
        string[] original = IsOriginalDirectory(path) ? _originalFileInterface.GetDirectories(path, filter, searchOption) : [];
        return [.. original.Where(directory => _directories.GetValueOrDefault(directory, true)).Union(own)];
    }

    /// <summary>Commits every change: on local files all or none, on others one after the other and without a way back.</summary>
    public void Finish()
    {
        foreach ((string path, bool exists) in _directories)
        {
            if (exists && !_originalFileInterface.DirectoryExists(path)) _originalFileInterface.CreateDirectory(path);
        }

        if (_originalFileInterface is ILocalFileInterface local) CommitTogether(local);
        else CommitOneByOne();

        foreach ((string path, bool exists) in _directories)
        {
            if (!exists && _originalFileInterface.DirectoryExists(path)) _originalFileInterface.DeleteDirectory(path);
        }
        _originalToSandboxFile.Clear();
        _places.Clear();
        _directories.Clear();
    }

    /// <summary>Ends a save, finished or not: no worker is left writing into the folder that the next one uses.</summary>
    public void Dispose() => AwaitWorkers();

    private string Checked(string path)
    {
        if (string.IsNullOrEmpty(path)) throw new IOException(path is null ? "path is null" : "path is empty");
        this.CheckPath(path);
        return path;
    }

    private bool IsOriginalDirectory(string path) => _originalFileInterface.DirectoryExists(Checked(path));

    private bool IsDeleted(string path) => _originalToSandboxFile.TryGetValue(path, out SandboxFile? file) && file is null;

    private SandboxFile Record(string path) => _originalToSandboxFile[path] =
        _originalToSandboxFile.GetValueOrDefault(Checked(path)) ?? new SandboxFile(_cache, SandboxPathOf(path));

    /// <summary>None if this save has not touched the file.</summary>
    private SandboxFile? FindChanged(string path) => _originalToSandboxFile.TryGetValue(Checked(path), out SandboxFile? file)
        ? file ?? throw new FileNotFoundException(path + " does not exist")
        : null;

    private void AwaitWorkers()
    {
        foreach (SandboxFile? file in _originalToSandboxFile.Values) file?.AwaitWorker();
    }

    private void CommitTogether(ILocalFileInterface files)
    {
        ILookup<bool, string> byDeletion = _originalToSandboxFile.ToLookup(file => file.Value is null, file => file.Key);
        var changes = new FileCommit.Changes(
            Replaced: [.. byDeletion[false]], Deleted: [.. byDeletion[true].Except(_places.Keys)], Moved: [.. _places.Keys],
            Places: [.. _places.Values]);
        FileCommit.Commit(files, changes, path => FindChanged(path)!.Complete());
    }

    private void CommitOneByOne()
    {
        // There is no way back, so the first file is touched only when the last is known to be whole.
        foreach (SandboxFile? file in _originalToSandboxFile.Values) file?.Complete();

        foreach ((string path, SandboxFile? sandboxFile) in _originalToSandboxFile)
        {
            if (sandboxFile is null)
            {
                if (_places.TryGetValue(path, out string? place))
                    _originalFileInterface.WriteAllBytes(place, _originalFileInterface.ReadAllBytes(path));
                _originalFileInterface.DeleteFile(path);
                continue;
            }
            using Stream target = _originalFileInterface.CreateFile(path);
            using (Stream content = sandboxFile.OpenToRead()) content.CopyTo(target);
            sandboxFile.Delete();
        }
    }

    private string SandboxPathOf(string path) => $"{_localCachePath}/{this.RelativePathOf(Checked(path))}".TrimEnd('/');
}
