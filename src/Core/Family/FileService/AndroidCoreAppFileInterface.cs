namespace Framework.Core;

/// <summary>
/// The saved files of another game of the family, which this game reads and writes through the other game's <see cref="FileService"/>.
/// </summary>
/// <remarks>
/// All paths begin with <see cref="RootPath"/>. The service doesn't know this root: its own paths are what follows after it. Methods throw
/// an <see cref="IOException"/> if the other game reports an error.
/// </remarks>
public sealed class AndroidCoreAppFileInterface(string packageName, FileService clientFileService)
    : ILocalFileInterface, IDisposable
{
    private const string ROOT = "Root"; // stands for the folder of the other game's saves

    private volatile FileService? _otherGamesFiles = clientFileService; // null after the connection was lost or given up

    public string RootPath => ROOT;

    /// <summary>The identifier of the other game.</summary>
    public string PackageName => packageName;

    /// <summary>Whether the files belong to the running game itself.</summary>
    public bool IsLocal => packageName == Platform.Current.AppIdentifier;

    public Stream CreateFile(string path) => Open(path, (service, file, handler) => service.CreateFile(file, handler));

    public ILockFile CreateLockFile(string path) =>
        new ParcelStreamFileLock(Open(path, (service, file, handler) => service.CreateLockFile(file, handler)), path);

    public Stream OpenFile(string path) => Open(path, (service, file, handler) => service.OpenFile(file, handler));

    public Stream OpenFileToRead(string path) => Open(path, (service, file, handler) => service.OpenFileToRead(file, handler));

    /// <summary>Whether there is a file or a directory with this path.</summary>
    public bool Exists(string path) => Call(path, (service, place, handler) => service.Exists(place, handler));

    public bool FileExists(string path) => Exists(path);

    public bool DirectoryExists(string path) => Exists(path);

    /// <summary>Deletes a file, or a directory with everything in it.</summary>
    public void Delete(string path) => Call(path, (service, place, handler) => service.Delete(place, handler));

    /// <inheritdoc cref="Delete"/>
    public void DeleteFile(string path) => Delete(path);

    /// <inheritdoc cref="Delete"/>
    public void DeleteDirectory(string path) => Delete(path);

    public void CreateDirectory(string path) =>
        Call(path, (service, directory, handler) => service.CreateDirectory(directory, handler));

    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        bool isRecursive = searchOption == SearchOption.AllDirectories;
        return List(path, (service, directory, handler) => service.ListFiles(directory, filter, isRecursive, handler));
    }

    public string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly)
    {
        bool isRecursive = searchOption == SearchOption.AllDirectories;
        return List(path, (service, directory, handler) => service.ListDirectories(directory, filter, isRecursive, handler));
    }

    /// <summary>Returns when a file was last written, as a number that grows with time.</summary>
    public long LastModified(string path) => Call(path, (service, file, handler) => service.GetLastModified(file, handler));

    /// <summary>Moves a file to a path of the other game, from there or from this game.</summary>
    /// <param name="from">A path of the other game, or the full path of a file of this game.</param>
    public void MoveFile(string from, string to) => Call(to, (service, target, handler) =>
    {
        if (this.IsInsideRoot(from)) service.Move(RemoveRoot(from), target, handler);
        else service.MoveFromCaller(from, target, handler);
    });

    /// <summary>Makes sure that the content of an open file is on the disk. This works even after the connection was lost.</summary>
    public void FlushToDisk(Stream stream) =>
        Platform.Current.Files.FlushToDisk(stream is ParcelStream parcel ? parcel.File : stream);

    public void FlushDirectory(string path) =>
        Call(path, (service, directory, handler) => service.FlushDirectory(directory, handler));

    /// <summary>Gives up the connection. Files that are open can still be used.</summary>
    public void Dispose() => _otherGamesFiles = null;

    /// <summary>Turns a path of this class into one of the <see cref="FileService"/>, which begins with "/".</summary>
    private static string RemoveRoot(string path)
    {
        if (path is null) throw new ArgumentNullException(null, "path is null");
        if (path == "") throw new ArgumentException("path is empty");
        if (!path.StartsWith(ROOT, StringComparison.Ordinal)) throw new ArgumentException(path + " does not start with root");
        return path[ROOT.Length..];
    }

    /// <summary>Opens a file of the other game.</summary>
    /// <param name="open">The method of the service that opens the file.</param>
    private ParcelStream Open(string path, Func<FileService, string, IHandleException, FileDescriptor?> open)
    {
        FileDescriptor file = Call(path, open) ?? throw new IOException("Something went wrong!");
        return new ParcelStream(file);
    }

    /// <summary>
    /// Lists files or directories. Their names come from another program, so those that lead out of its folder are left out.
    /// </summary>
    private string[] List(string path, Func<FileService, string, IHandleException, string[]> list)
    {
        string[] entries = Array.ConvertAll(Call(path, list), entry => ROOT + entry);
        return Array.FindAll(entries, IsAllowed);

        bool IsAllowed(string entry)
        {
            if (this.IsInsideRoot(entry)) return true;
            Debug.LogError($"{packageName} lists '{entry}', which leaves its folder and is passed over.");
            return false;
        }
    }

    /// <inheritdoc cref="Call{T}"/>
    private void Call(string path, Action<FileService, string, IHandleException> call) => Call(path, (service, place, handler) =>
    {
        call(service, place, handler);
        return true;
    });

    /// <summary>Calls a method of the other game's service, and throws an exception if the other game reports an error.</summary>
    /// <param name="call">Is given the service, the path without its root, and what receives the error.</param>
    private T Call<T>(string path, Func<FileService, string, IHandleException, T> call)
    {
        FileService service = _otherGamesFiles ?? throw new ObjectDisposedException(null, "Object was disposed");
        string place = RemoveRoot(path);
        using var tracker = ExceptionTracker.Get();
        T answer = call(service, place, tracker);
        tracker.ThrowIfException();
        return answer;
    }
}
