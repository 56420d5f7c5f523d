namespace Framework.Core;

/// <summary>
/// Lets the other games of the family read and write the saves of one game. All games can play in the same world by this.
/// </summary>
/// <remarks>
/// Paths begin with "/" and are relative to the folder of the saves. They never lead out of it. If a call fails, the handler gets the error
/// message, and the method returns null, false, 0 or an empty list.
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

    /// <summary>Returns the service of a game. Returns null if the game's folder doesn't exist and can't be created.</summary>
    internal static FileService? OfferedBy(string packageName, IPlatform device)
    {
        string folder = device.FoldersOf(packageName).AppFiles;
        try
        {
            device.Files.CreateDirectory(folder); // it is missing if the game was never started
            return new FileService(device.Files, folder);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Error($"The files of {packageName} cannot be reached: {error.Message}");
            return null;
        }
    }

    /// <summary>Creates a file. If there is one, its content is deleted.</summary>
    public FileDescriptor? CreateFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.CreateFile(FullPathOf(path))), handler);

    /// <summary>Creates a file that has no content and exists only to be locked.</summary>
    public FileDescriptor? CreateLockFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(Stream.Null, _files.CreateLockFile(FullPathOf(path))), handler);

    public FileDescriptor? OpenFile(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.OpenFile(FullPathOf(path))), handler);

    /// <summary>Opens a file for reading. Others can read it at the same time.</summary>
    public FileDescriptor? OpenFileToRead(string path, IHandleException handler) =>
        Try(() => new FileDescriptor(_files.OpenFileToRead(FullPathOf(path))), handler);

    /// <summary>Whether there is a file or a directory.</summary>
    public bool Exists(string path, IHandleException handler) =>
        Try(() => _files.FileExists(FullPathOf(path)) || _files.DirectoryExists(FullPathOf(path)), handler);

    /// <summary>Deletes a file, or a directory with all that lies below it.</summary>
    public void Delete(string path, IHandleException handler) => Try(() =>
    {
        if (_files.DirectoryExists(FullPathOf(path))) _files.DeleteDirectory(FullPathOf(path));
        else _files.DeleteFile(FullPathOf(path));
    }, handler);

    public void CreateDirectory(string path, IHandleException handler) =>
        Try(() => _files.CreateDirectory(FullPathOf(path)), handler);

    public string[] ListFiles(string path, string? filter, bool recursive, IHandleException handler) =>
        Try(() => RemoveRoot(_files.GetFiles(FullPathOf(path), filter, DepthOf(recursive))), handler) ?? [];

    public string[] ListDirectories(string path, string? filter, bool recursive, IHandleException handler) =>
        Try(() => RemoveRoot(_files.GetDirectories(FullPathOf(path), filter, DepthOf(recursive))), handler) ?? [];

    /// <summary>Returns when a file was last written, as a number that grows with time.</summary>
    public long GetLastModified(string path, IHandleException handler) =>
        Try(() => _disk.LastWritten(FullPathOf(path)).Ticks, handler);

    /// <summary>Moves a file within the folder of the saves. A file with the new name is replaced.</summary>
    public void Move(string from, string to, IHandleException handler) =>
        Try(() => _files.MoveFile(FullPathOf(from), FullPathOf(to)), handler);

    /// <summary>Moves a file of the calling game into the folder of the saves.</summary>
    /// <param name="file">The file's full path.</param>
    public void MoveFromCaller(string file, string to, IHandleException handler) =>
        Try(() => _files.MoveFile(file, FullPathOf(to)), handler);

    /// <inheritdoc cref="IFileSystem.FlushDirectory"/>
    public void FlushDirectory(string path, IHandleException handler) => Try(() => _files.FlushDirectory(FullPathOf(path)), handler);

    private static SearchOption DepthOf(bool recursive) =>
        recursive ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly;

    /// <inheritdoc cref="Try{T}"/>
    private static void Try(Action call, IHandleException handler) => Try(() =>
    {
        call();
        return true;
    }, handler);

    /// <summary>Makes a call. If it fails, the handler gets the error message, and this returns the default value.</summary>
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

    private string FullPathOf(string path) => _files.RootPath + path;

    private string[] RemoveRoot(string[] paths) => Array.ConvertAll(paths, path => path[_files.RootPath.Length..]);
}
