namespace Quorrel;

/// <summary>The files below a folder of this machine. A path that leads out of it, be it through a link, is refused.</summary>
/// <param name="files">The platform's files, unless others are given.</param>
public sealed class SimpleFileInterface(string basePath, IFileSystem? files = null) : ILocalFileInterface
{
    private readonly IFileSystem _files = files ?? Platform.Current.Files;

    public string RootPath { get; } = basePath;

    public Stream CreateFile(string path) => _files.Create(Checked(path));

    public ILockFile CreateLockFile(string path) => new NativeLockFile(Checked(path), "w+", _files);

    public Stream OpenFile(string path) => _files.Open(Checked(path));

    public Stream OpenFileToRead(string path) => _files.OpenRead(Checked(path));

    /// <summary>A missing file is no error.</summary>
    public void DeleteFile(string path) => _files.DeleteFile(Checked(path));

    public bool FileExists(string path) => _files.FileExists(Checked(path));

    public void MoveFile(string from, string to) => _files.Move(from, Checked(to));

    public void FlushToDisk(Stream stream) => _files.FlushToDisk(stream);

    public void FlushDirectory(string path) => _files.FlushDirectory(Checked(path));

    public void CreateDirectory(string path) => _files.CreateDirectory(Checked(path));

    /// <summary>Deletes a directory with all that lies below it.</summary>
    public void DeleteDirectory(string path) => _files.DeleteDirectory(Checked(path));

    public bool DirectoryExists(string path) => _files.DirectoryExists(Checked(path));

    /// <summary>The files whose path ends with the filter, sorted by name.</summary>
    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetFiles(Checked(path), searchOption), file => file.EndsWith(filter ?? "", StringComparison.Ordinal));

    /// <summary>The directories whose path contains the filter, sorted by name.</summary>
    public string[] GetDirectories(
        string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetDirectories(Checked(path), searchOption), directory => directory.Contains(filter ?? ""));

    private string Checked(string path)
    {
        this.CheckPath(path);
        return PassesLink(path) ? throw new IOException("Using bad path") : path;
    }

    // The game makes no links, but a save folder that was copied from somewhere can hold them.
    private bool PassesLink(string path)
    {
        for (string? step = path; step?.Length > RootPath.Length; step = Path.GetDirectoryName(step))
        {
            if (_files.IsLink(step)) return true;
        }
        return false;
    }
}
