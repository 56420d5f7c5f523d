namespace Quorrel;

/// <summary>
/// Stands in for the real files while the game saves. It collects all changes in a temporary folder, and shows them to the save as if they
/// were made. At the end, <see cref="Finish"/> makes them all together.
/// </summary>
/// <remarks>
/// Worker threads write the new files while the save goes on. So an error of the disk may be thrown only by <see cref="Finish"/>.
/// </remarks>
public sealed class FileInterfaceSandbox : IFileInterface, IDisposable
{
    private readonly IFileInterface _realFiles;
    private readonly string _sandboxPath = Platform.Current.Folders.TemporaryCache + "/SANDBOX";
    private readonly IFileSystem _sandboxFiles = Platform.Current.Files;

    // The changes so far, by the real paths.
    private readonly OrderedDictionary<string, SandboxFile?> _changedFiles = []; // null for a file that is to be deleted or moved
    private readonly OrderedDictionary<string, string> _moves = []; // where files are to be moved; these are null in _changedFiles
    private readonly OrderedDictionary<string, bool> _directories = []; // true if it is to be created, false if deleted

    public FileInterfaceSandbox(IFileInterface originalFileInterface)
    {
        _realFiles = originalFileInterface;
        _sandboxFiles.CreateDirectory(_sandboxPath);
        string[] leftovers = _sandboxFiles.GetFiles(_sandboxPath, SearchOption.AllDirectories);
        foreach (string leftover in leftovers) _sandboxFiles.DeleteFile(leftover);

        // If the last save was interrupted, some of its files have yet to be put in place. This save must see them.
        FileCommit.FinishPending(originalFileInterface);
    }

    public string RootPath => _realFiles.RootPath;

    /// <summary>Creates all real directories in the sandbox as well, because files can be created only in directories that exist.</summary>
    public void CreateDirectories()
    {
        foreach (string directory in _realFiles.GetDirectories(RootPath, null, SearchOption.AllDirectories))
        {
            _sandboxFiles.CreateDirectory(SandboxPathOf(directory));
        }
    }

    public Stream CreateFile(string path) => GetOrAddChanged(path).Create();

    public ILockFile CreateLockFile(string path) => throw new NotSupportedException("Sandbox does not support locks");

    /// <summary>Opens a file to read and change it. If this save has not changed the file before, it gets a copy in the sandbox.</summary>
    public Stream OpenFile(string path)
    {
        if (FindChanged(path) is { } changed) return changed.Open();
        byte[] content = _realFiles.ReadAllBytes(path);
        return GetOrAddChanged(path).Create(content);
    }

    /// <summary>Opens a file to read it. This doesn't count as a change.</summary>
    public Stream OpenFileToRead(string path) => FindChanged(path)?.OpenToRead() ?? _realFiles.OpenFileToRead(path);

    public void DeleteFile(string path)
    {
        _changedFiles.GetValueOrDefault(CheckedPath(path))?.Delete();
        _changedFiles[path] = null;
    }

    /// <summary>
    /// Lets <see cref="Finish"/> move a file, without copying it if the files are local. Until then, the file seems to be deleted. This
    /// save must not write a file at either path.
    /// </summary>
    /// <param name="place">The new path, at which there is no file yet.</param>
    public void MoveOnFinish(string path, string place)
    {
        DeleteFile(path);
        _moves[path] = CheckedPath(place);
    }

    public bool FileExists(string path)
    {
        bool isChanged = _changedFiles.TryGetValue(CheckedPath(path), out SandboxFile? changed);
        return isChanged ? changed is not null : _realFiles.FileExists(path);
    }

    public void CreateDirectory(string path)
    {
        _sandboxFiles.CreateDirectory(SandboxPathOf(path));
        _directories[path] = true;
    }

    /// <summary>Deletes an empty directory that this sandbox has created. Does nothing for any other directory.</summary>
    public void DeleteDirectory(string path)
    {
        bool isCreatedHere = _directories.GetValueOrDefault(CheckedPath(path));
        if (!isCreatedHere) return;

        string directory = SandboxPathOf(path);
        WaitForWorkers();
        if (_sandboxFiles.GetFiles(directory, SearchOption.AllDirectories).Length > 0) throw new IOException(path + " is not empty");
        _sandboxFiles.DeleteDirectory(directory);
        _directories[path] = false;
    }

    public bool DirectoryExists(string path) =>
        _directories.TryGetValue(CheckedPath(path), out bool exists) ? exists : _realFiles.DirectoryExists(path);

    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        // The changed files are not looked for in the sandbox's folder, because a worker may not have created them yet.
        string directory = path.TrimEnd('/') + "/";
        IEnumerable<string> changedFiles = _changedFiles.Keys
            .Where(file => file.StartsWith(directory, StringComparison.Ordinal) && file.Contains(filter ?? ""))
            .Where(file => searchOption == SearchOption.AllDirectories || file.IndexOf('/', directory.Length) < 0)
            .Order(StringComparer.Ordinal);
        string[] realFiles = IsRealDirectory(path) ? _realFiles.GetFiles(path, filter, searchOption) : [];
        return [.. realFiles.Union(changedFiles).Where(file => !IsDeleted(file))];
    }

    public string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        WaitForWorkers();
        string sandboxDirectory = SandboxPathOf(path);
        bool isInSandbox = _sandboxFiles.DirectoryExists(sandboxDirectory);
        IEnumerable<string> sandboxDirectories = (isInSandbox ? _sandboxFiles.GetDirectories(sandboxDirectory, searchOption) : [])
            .Where(directory => directory.EndsWith(filter ?? "", StringComparison.Ordinal))
            .Select(directory => this.FullPathOf(directory[(_sandboxPath.Length + 1)..]));
        string[] realDirectories = IsRealDirectory(path) ? _realFiles.GetDirectories(path, filter, searchOption) : [];
        return [.. realDirectories.Where(directory => _directories.GetValueOrDefault(directory, true)).Union(sandboxDirectories)];
    }

    /// <summary>
    /// Makes all changes to the real files. If these are local, either all changes are made or none. Otherwise, the changes are made one by
    /// one, and an error leaves those that were made before it.
    /// </summary>
    public void Finish()
    {
        foreach ((string path, bool exists) in _directories)
        {
            if (exists && !_realFiles.DirectoryExists(path)) _realFiles.CreateDirectory(path);
        }

        if (_realFiles is ILocalFileInterface local) CommitTogether(local);
        else CommitOneByOne();

        foreach ((string path, bool exists) in _directories)
        {
            if (!exists && _realFiles.DirectoryExists(path)) _realFiles.DeleteDirectory(path);
        }
        _changedFiles.Clear();
        _moves.Clear();
        _directories.Clear();
    }

    /// <summary>Waits until no worker writes into the temporary folder any more, because the next sandbox uses the same folder.</summary>
    public void Dispose() => WaitForWorkers();

    /// <summary>Returns the path, or throws if it doesn't lie in the save folder.</summary>
    private string CheckedPath(string path)
    {
        if (string.IsNullOrEmpty(path)) throw new IOException(path is null ? "path is null" : "path is empty");
        this.CheckPath(path);
        return path;
    }

    private bool IsRealDirectory(string path) => _realFiles.DirectoryExists(CheckedPath(path));

    private bool IsDeleted(string path) => _changedFiles.TryGetValue(path, out SandboxFile? file) && file is null;

    private SandboxFile GetOrAddChanged(string path)
    {
        SandboxFile file = _changedFiles.GetValueOrDefault(CheckedPath(path)) ?? new SandboxFile(_sandboxFiles, SandboxPathOf(path));
        _changedFiles[path] = file;
        return file;
    }

    /// <summary>Returns the sandbox's version of a file, or null if this save has not changed the file.</summary>
    /// <exception cref="FileNotFoundException">This save has deleted the file.</exception>
    private SandboxFile? FindChanged(string path)
    {
        bool isChanged = _changedFiles.TryGetValue(CheckedPath(path), out SandboxFile? file);
        if (isChanged && file is null) throw new FileNotFoundException(path + " does not exist");
        return file;
    }

    private void WaitForWorkers()
    {
        foreach (SandboxFile? file in _changedFiles.Values) file?.WaitForWorker();
    }

    private void CommitTogether(ILocalFileInterface files)
    {
        var replaced = new List<string>();
        var deleted = new List<string>();
        foreach ((string path, SandboxFile? file) in _changedFiles)
        {
            if (file is not null) replaced.Add(path);
            else if (!_moves.ContainsKey(path)) deleted.Add(path);
        }

        FileCommit.Move[] moved = [.. _moves.Select(move => new FileCommit.Move(From: move.Key, To: move.Value))];
        var changes = new FileCommit.Changes([.. replaced], [.. deleted], moved);
        FileCommit.Commit(files, changes, awaitNewFile: path => _changedFiles[path]!.WaitUntilWritten());
    }

    private void CommitOneByOne()
    {
        // These changes cannot be taken back. So the first is made only when all new files are complete.
        foreach (SandboxFile? file in _changedFiles.Values) file?.WaitUntilWritten();

        foreach ((string path, SandboxFile? file) in _changedFiles)
        {
            if (file is null) MoveOrDelete(path);
            else Replace(path, file);
        }
    }

    private void MoveOrDelete(string path)
    {
        if (_moves.TryGetValue(path, out string? target)) _realFiles.WriteAllBytes(target, _realFiles.ReadAllBytes(path));
        _realFiles.DeleteFile(path);
    }

    private void Replace(string path, SandboxFile file)
    {
        using Stream target = _realFiles.CreateFile(path);
        using (Stream content = file.OpenToRead()) content.CopyTo(target);
        file.Delete();
    }

    private string SandboxPathOf(string path) => $"{_sandboxPath}/{this.RelativePathOf(CheckedPath(path))}".TrimEnd('/');
}
