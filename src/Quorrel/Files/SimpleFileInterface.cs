namespace Quorrel;

/// <summary>The files below a folder of this machine. Paths are passed on as they are.</summary>
/// <param name="files">The platform's files, unless others are given.</param>
public sealed class SimpleFileInterface(string basePath, IFileSystem? files = null) : ILocalFileInterface
{
    private readonly IFileSystem _files = files ?? Platform.Current.Files;

    public string RootPath { get; } = basePath;

    public Stream CreateFile(string path) => _files.Create(path);

    public ILockFile CreateLockFile(string path) => new NativeLockFile(path, "w+", _files);

    public Stream OpenFile(string path) => _files.Open(path);

    public Stream OpenFileToRead(string path) => _files.OpenRead(path);

    /// <summary>A missing file is no error.</summary>
    public void DeleteFile(string path) => _files.DeleteFile(path);

    public bool FileExists(string path) => _files.FileExists(path);

    public void MoveFile(string from, string to) => _files.Move(from, to);

    public void FlushToDisk(Stream stream) => _files.FlushToDisk(stream);

    public void FlushDirectory(string path) => _files.FlushDirectory(path);

    public void CreateDirectory(string path) => _files.CreateDirectory(path);

    /// <summary>Deletes a directory with all that lies below it.</summary>
    public void DeleteDirectory(string path) => _files.DeleteDirectory(path);

    public bool DirectoryExists(string path) => _files.DirectoryExists(path);

    /// <summary>The files whose path ends with the filter, sorted by name.</summary>
    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetFiles(path, searchOption), file => file.EndsWith(filter ?? "", StringComparison.Ordinal));

    /// <summary>The directories whose path contains the filter, sorted by name.</summary>
    public string[] GetDirectories(
        string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        Array.FindAll(_files.GetDirectories(path, searchOption), directory => directory.Contains(filter ?? ""));
}
