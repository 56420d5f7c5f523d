namespace Framework.Core;

/// <summary>What an app of the family lets the others do with its files.</summary>
/// <remarks>
/// Paths are relative to the folder of its saves, begin with "/" and never leave it. A failure goes to the handler, and the
/// answer is then an empty one.
/// </remarks>
public sealed class FileService
{
    private readonly IFileSystem _disk;
    private readonly SimpleFileInterface _files;

    private FileService(IFileSystem disk, string folder)
    {
        _disk = disk;
        _files = new SimpleFileInterface(folder, disk);
    }

    /// <summary>None if that app has no folder and none can be made.</summary>
    internal static FileService? OfferedBy(string packageName, IPlatform device)
    {
        string folder = device.FoldersOf(packageName).AppFiles;
        try
        {
            device.Files.CreateDirectory(folder); // it may never have run
            return new FileService(device.Files, folder);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Error($"The files of {packageName} cannot be reached: {error.Message}");
            return null;
        }
    }

    /// <summary>Creates or empties a file.</summary>
    public FileDescriptor? CreateFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.CreateFile(Full(path))), handler);

    /// <summary>Creates or empties a file that has no content, and is only there to be locked.</summary>
    public FileDescriptor? CreateLockFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(Stream.Null, _files.CreateLockFile(Full(path))), handler);

    public FileDescriptor? OpenFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.OpenFile(Full(path))), handler);

    /// <summary>Opens a file that others may be reading too.</summary>
    public FileDescriptor? OpenFileToRead(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.OpenFileToRead(Full(path))), handler);

    /// <summary>Whether there is a file or a directory.</summary>
    public bool Exists(string path, IHandleException handler) =>
        Try(() => _files.FileExists(Full(path)) || _files.DirectoryExists(Full(path)), handler);

    /// <summary>Deletes a file, or a directory with all that lies below it.</summary>
    public void Delete(string path, IHandleException handler) => Try(() =>
    {
        if (_files.DirectoryExists(Full(path))) _files.DeleteDirectory(Full(path));
        else _files.DeleteFile(Full(path));
    }, handler);

    public void CreateDirectory(string path, IHandleException handler) =>
        Try(() => _files.CreateDirectory(Full(path)), handler);

    public string[] ListFiles(string path, string? filter, bool recursive, IHandleException handler) =>
        Try(() => Relative(_files.GetFiles(Full(path), filter, DepthOf(recursive))), handler) ?? [];

    public string[] ListDirectories(string path, string? filter, bool recursive, IHandleException handler) =>
        Try(() => Relative(_files.GetDirectories(Full(path), filter, DepthOf(recursive))), handler) ?? [];

    /// <summary>A number that is larger for a file that was written later.</summary>
    public long GetLastModified(string path, IHandleException handler) =>
        Try(() => _disk.LastWritten(Full(path)).Ticks, handler);

    /// <summary>Renames a file in one step, replacing what lies at the target.</summary>
    public void Move(string from, string to, IHandleException handler) =>
        Try(() => _files.MoveFile(Full(from), Full(to)), handler);

    /// <summary>Moves a file of the caller's own to here.</summary>
    /// <param name="file">Its full path.</param>
    public void Take(string file, string to, IHandleException handler) => Try(() => _files.MoveFile(file, Full(to)), handler);

    /// <inheritdoc cref="IFileSystem.FlushDirectory"/>
    public void FlushDirectory(string path, IHandleException handler) => Try(() => _files.FlushDirectory(Full(path)), handler);

    private static SearchOption DepthOf(bool recursive) =>
        recursive ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;

    private static void Try(Action call, IHandleException handler) => Try(() =>
    {
        call();
        return true;
    }, handler);

    private static T? Try<T>(Func<T> call, IHandleException handler)
    {
        try
        {
            return call();
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ArgumentException)
        {
            handler.Exeption(error.Message);
            return default;
        }
    }

    private string Full(string path) => _files.RootPath + path;

    private string[] Relative(string[] paths) => Array.ConvertAll(paths, path => path[_files.RootPath.Length..]);
}
