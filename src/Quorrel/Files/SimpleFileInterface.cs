namespace Quorrel;

/// <summary>
/// The files in a folder on a drive of this machine. A path that leaves the folder, or that leads through a link, throws an
/// <see cref="IOException"/>.
/// </summary>
/// <param name="basePath">The path of the folder.</param>
/// <param name="files">The files of the platform, unless others are given.</param>
public sealed class SimpleFileInterface(string basePath, IFileSystem? files = null) : ILocalFileInterface
{
    private readonly IFileSystem _files = files ?? Platform.Current.Files;

    public string RootPath { get; } = basePath;

    public Stream CreateFile(string path) => _files.Create(CheckedPath(path));

    public ILockFile CreateLockFile(string path) => new NativeLockFile(CheckedPath(path), mode: "w+", _files);

    public Stream OpenFile(string path) => _files.Open(CheckedPath(path));

    public Stream OpenFileToRead(string path) => _files.OpenRead(CheckedPath(path));

    public void DeleteFile(string path) => _files.DeleteFile(CheckedPath(path));

    public bool FileExists(string path) => _files.FileExists(CheckedPath(path));

    /// <summary>Moves a file into this folder. It may come from elsewhere, such as the temporary folder of a save.</summary>
    public void MoveFile(string from, string to) => _files.Move(from, CheckedPath(to));

    public void FlushToDisk(Stream stream) => _files.FlushToDisk(stream);

    public void FlushDirectory(string path) => _files.FlushDirectory(CheckedPath(path));

    public void CreateDirectory(string path) => _files.CreateDirectory(CheckedPath(path));

    /// <summary>Deletes a directory, and everything in it.</summary>
    public void DeleteDirectory(string path) => _files.DeleteDirectory(CheckedPath(path));

    public bool DirectoryExists(string path) => _files.DirectoryExists(CheckedPath(path));

    /// <summary>Returns the full paths of the files in a directory, sorted by name.</summary>
    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetFiles(CheckedPath(path), searchOption), file => file.EndsWith(filter ?? "", StringComparison.Ordinal));

    /// <summary>Returns the full paths of the directories in a directory, sorted by name.</summary>
    public string[] GetDirectories(
        string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetDirectories(CheckedPath(path), searchOption), directory => directory.Contains(filter ?? ""));

    /// <summary>Returns the path, or throws if it is not allowed.</summary>
    private string CheckedPath(string path)
    {
        this.CheckPath(path);
        if (PassesLink(path)) throw new IOException("Using bad path");
        return path;
    }

    // The game never creates links. But somebody may have got a save folder from elsewhere, in which a link leads to their own files.
    private bool PassesLink(string path)
    {
        // The save folder itself may be a link. So only the parts below it are checked.
        for (string? part = path; part?.Length > RootPath.Length; part = Path.GetDirectoryName(part))
        {
            if (_files.IsLink(part)) return true;
        }
        return false;
    }
}
