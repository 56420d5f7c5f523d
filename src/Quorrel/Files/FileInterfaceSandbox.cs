namespace Quorrel;

/// <summary>
/// Stands in for the real files while the game saves. It collects all changes in a temporary folder, and shows them to the save as if they
/// were made. At the end, <see cref="Finish"/> makes them all together.
/// </summary>
/// <remarks>
/// Worker threads write the new files while the save goes on. So an error of the disk may come as late as in <see cref="Finish"/>.
/// </remarks>
public sealed class FileInterfaceSandbox : IFileInterface, IDisposable
{
    private readonly IFileInterface _realFiles;
    private readonly string _sandboxPath = Platform.Current.Folders.TemporaryCache + "/SANDBOX";
    private readonly IFileSystem _sandboxFiles = Platform.Current.Files;

    // The changes so far, by the real paths.
    private readonly OrderedDictionary<string, FileChange> _changes = [];
    private readonly OrderedDictionary<string, bool> _directories = []; // whether the directory is to exist at the end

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

    public Stream CreateFile(string path) => GetOrAddNewFile(path).Create();

    public ILockFile CreateLockFile(string path) => throw new NotSupportedException("Sandbox does not support locks");

    /// <summary>Opens a file to read and change it. If this save has not changed the file before, it gets a copy in the sandbox.</summary>
    public Stream OpenFile(string path)
    {
        if (FindNewFile(path) is { } newFile) return newFile.Open();
        byte[] content = _realFiles.ReadAllBytes(path);
        return GetOrAddNewFile(path).Create(content);
    }

    /// <summary>Opens a file to read it. This doesn't count as a change.</summary>
    public Stream OpenFileToRead(string path) => FindNewFile(path)?.OpenToRead() ?? _realFiles.OpenFileToRead(path);

    public void DeleteFile(string path)
    {
        FileChange? earlier = _changes.GetValueOrDefault(CheckedPath(path));
        earlier?.NewFile?.Delete();
        bool isToBeMoved = earlier?.MovesTo is not null; // it seems to be deleted already
        if (!isToBeMoved) _changes[path] = FileChange.Deletion;
    }

    /// <summary>
    /// Lets <see cref="Finish"/> move a file, without copying it if the files are local. Until then, the file seems to be deleted. This
    /// save must not write a file at either path.
    /// </summary>
    /// <param name="newPath">Where there is no file yet.</param>
    public void MoveOnFinish(string path, string newPath)
    {
        DeleteFile(path);
        _changes[path] = new FileChange(MovesTo: CheckedPath(newPath));
    }

    public bool FileExists(string path)
    {
        bool isChanged = _changes.TryGetValue(CheckedPath(path), out FileChange? change);
        return isChanged ? !change!.IsGone : _realFiles.FileExists(path);
    }

    public void CreateDirectory(string path)
    {
        _sandboxFiles.CreateDirectory(SandboxPathOf(path));
        _directories[path] = true;
    }

    /// <summary>
    /// Deletes an empty directory for which <see cref="CreateDirectory"/> was called. Does nothing for any other directory.
    /// </summary>
    public void DeleteDirectory(string path)
    {
        bool isCreatedHere = _directories.GetValueOrDefault(CheckedPath(path));
        if (!isCreatedHere) return;
        if (GetFiles(path, null, SearchOption.AllDirectories).Length > 0) throw new IOException(path + " is not empty");

        WaitForWorkers();
        _sandboxFiles.DeleteDirectory(SandboxPathOf(path));
        _directories[path] = false;
    }

    public bool DirectoryExists(string path) =>
        _directories.TryGetValue(CheckedPath(path), out bool exists) ? exists : _realFiles.DirectoryExists(path);

    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        // The new files are not looked for in the sandbox's folder, because a worker may not have created them yet. Their paths may contain
        // the filter anywhere, while those of real files must end with it.
        string directory = path.TrimEnd('/') + "/";
        IEnumerable<string> changedFiles = _changes.Keys
            .Where(file => file.StartsWith(directory, StringComparison.Ordinal) && file.Contains(filter ?? ""))
            .Where(file => searchOption == SearchOption.AllDirectories || file.IndexOf('/', directory.Length) < 0)
            .Order(StringComparer.Ordinal);
        string[] realFiles = IsRealDirectory(path) ? _realFiles.GetFiles(path, filter, searchOption) : [];
        return [.. realFiles.Union(changedFiles).Where(file => !IsDeleted(file))];
    }

    public string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        WaitForWorkers(); // they create the missing directories of their files
        string sandboxDirectory = SandboxPathOf(path);
        bool isInSandbox = _sandboxFiles.DirectoryExists(sandboxDirectory);
        IEnumerable<string> sandboxDirectories = (isInSandbox ? _sandboxFiles.GetDirectories(sandboxDirectory, searchOption) : [])
            .Where(directory => directory.EndsWith(filter ?? "", StringComparison.Ordinal)) // real ones may contain the filter anywhere
            .Select(directory => this.FullPathOf(directory[(_sandboxPath.Length + 1)..]));
        string[] realDirectories = IsRealDirectory(path) ? _realFiles.GetDirectories(path, filter, searchOption) : [];
        return [.. realDirectories.Where(directory => !IsDeletedDirectory(directory)).Union(sandboxDirectories)];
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
            bool isReal = _realFiles.DirectoryExists(path); // false if there was none before this save
            if (!exists && isReal) _realFiles.DeleteDirectory(path);
        }
        _changes.Clear();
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

    private bool IsDeleted(string path) => _changes.TryGetValue(path, out FileChange? change) && change.IsGone;

    private bool IsDeletedDirectory(string path) => _directories.TryGetValue(path, out bool exists) && !exists;

    private SandboxFile GetOrAddNewFile(string path)
    {
        SandboxFile? file = _changes.GetValueOrDefault(CheckedPath(path))?.NewFile;
        file ??= new SandboxFile(_sandboxFiles, SandboxPathOf(path));
        _changes[path] = new FileChange(NewFile: file);
        return file;
    }

    /// <summary>Returns the sandbox's version of a file, or null if this save has not changed the file.</summary>
    /// <exception cref="FileNotFoundException">This save has deleted the file.</exception>
    private SandboxFile? FindNewFile(string path)
    {
        if (!_changes.TryGetValue(CheckedPath(path), out FileChange? change)) return null;
        return change.NewFile ?? throw new FileNotFoundException(path + " does not exist");
    }

    /// <summary>Waits until no worker writes any more, whether all files could be written or not.</summary>
    private void WaitForWorkers()
    {
        foreach (FileChange change in _changes.Values) change.NewFile?.WaitForWorker();
    }

    private void CommitTogether(ILocalFileInterface files)
    {
        List<string> replaced = [];
        List<string> deleted = [];
        List<FileCommit.Move> moved = [];
        foreach ((string path, FileChange change) in _changes)
        {
            if (change.NewFile is not null) replaced.Add(path);
            else if (change.MovesTo is not null) moved.Add(new FileCommit.Move(From: path, To: change.MovesTo));
            else deleted.Add(path);
        }
        var changes = new FileCommit.Changes([.. replaced], [.. deleted], [.. moved]);
        FileCommit.Commit(files, changes, awaitNewFile: path => _changes[path].NewFile!.WaitUntilWritten());
    }

    private void CommitOneByOne()
    {
        // These changes cannot be taken back. So the first is made only when all new files are complete.
        foreach (FileChange change in _changes.Values) change.NewFile?.WaitUntilWritten();

        foreach ((string path, FileChange change) in _changes)
        {
            if (change.NewFile is not null)
            {
                Replace(path, change.NewFile);
                continue;
            }
            if (change.MovesTo is not null) _realFiles.WriteAllBytes(change.MovesTo, _realFiles.ReadAllBytes(path));
            _realFiles.DeleteFile(path);
        }
    }

    private void Replace(string path, SandboxFile newFile)
    {
        using Stream target = _realFiles.CreateFile(path);
        using (Stream content = newFile.OpenToRead()) content.CopyTo(target);
        newFile.Delete();
    }

    private string SandboxPathOf(string path) => $"{_sandboxPath}/{this.RelativePathOf(CheckedPath(path))}".TrimEnd('/');

    /// <summary>What this save does with a file. Without a new file and a new path, it deletes the file.</summary>
    /// <param name="NewFile">The new version of the file, in the sandbox.</param>
    /// <param name="MovesTo">The path to which the file is moved at the end.</param>
    private sealed record FileChange(SandboxFile? NewFile = null, string? MovesTo = null)
    {
        public static readonly FileChange Deletion = new();

        /// <summary>Whether there seems to be no file at the path any more.</summary>
        public bool IsGone => NewFile is null;
    }
}
