namespace Framework.Core;

/// <summary>The files that one app of the family serves to the others. They lie on this machine, so a save of them is whole.</summary>
public sealed class AndroidCoreAppFileInterface(string packageName, FileService clientFileService)
    : ILocalFileInterface, IDisposable
{
    private const string ROOT = "Root";

    private volatile FileService? _clientFileService = clientFileService; // none once the link is lost or given up

    public string RootPath => ROOT;

    public string PackageName => packageName;

    /// <summary>They are this app's own.</summary>
    public bool IsLocal => packageName == Platform.Current.AppIdentifier;

    public Stream CreateFile(string path) => Open(path, (service, file, handler) => service.CreateFile(file, handler));

    public ILockFile CreateLockFile(string path) =>
        new ParcelStreamFileLock(Open(path, (service, file, handler) => service.CreateLockFile(file, handler)), path);

    public Stream OpenFile(string path) => Open(path, (service, file, handler) => service.OpenFile(file, handler));

    public Stream OpenFileToRead(string path) => Open(path, (service, file, handler) => service.OpenFileToRead(file, handler));

    /// <summary>Whether there is a file or a directory.</summary>
    public bool Exists(string path) => Call(path, (service, place, handler) => service.Exists(place, handler));

    public bool FileExists(string path) => Exists(path);

    public bool DirectoryExists(string path) => Exists(path);

    /// <summary>Deletes a file, or a directory with all that lies below it.</summary>
    public void Delete(string path) => Call(path, (service, place, handler) => service.Delete(place, handler));

    public void DeleteFile(string path) => Delete(path);

    public void DeleteDirectory(string path) => Delete(path);

    public void CreateDirectory(string path) =>
        Call(path, (service, directory, handler) => service.CreateDirectory(directory, handler));

    public string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        List(path, (service, directory, handler) =>
            service.ListFiles(directory, filter, searchOption == SearchOption.AllDirectories, handler));

    public string[] GetDirectories(
        string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly) =>
        List(path, (service, directory, handler) =>
            service.ListDirectories(directory, filter, searchOption == SearchOption.AllDirectories, handler));

    /// <summary>When a file was last written, as a number that grows with time.</summary>
    public long LastModified(string path) => Call(path, (service, file, handler) => service.GetLastModified(file, handler));

    public void MoveFile(string from, string to) => Call(to, (service, target, handler) =>
    {
        if (this.IsInsideRoot(from)) service.Move(from[ROOT.Length..], target, handler);
        else service.Take(from, target, handler);
    });

    /// <summary>Works on without the link, as all does with files that are open.</summary>
    public void FlushToDisk(Stream stream) =>
        Platform.Current.Files.FlushToDisk(stream is ParcelStream parcel ? parcel.File : stream);

    public void FlushDirectory(string path) =>
        Call(path, (service, directory, handler) => service.FlushDirectory(directory, handler));

    public void Dispose() => _clientFileService = null;

    private static string RelativePathOf(string path)
    {
        if (string.IsNullOrEmpty(path))
            throw path is null ? new ArgumentNullException(null, "path is null") : new ArgumentException("path is empty");
        return path.StartsWith(ROOT, StringComparison.Ordinal)
            ? path[ROOT.Length..]
            : throw new ArgumentException(path + " does not start with root");
    }

    private ParcelStream Open(string path, Func<FileService, string, IHandleException, FileDescriptor?> open) =>
        new(Call(path, open) ?? throw new IOException("Something went wrong!"));

    // The other app chooses the names that it lists.
    private string[] List(string path, Func<FileService, string, IHandleException, string[]> list) =>
        Array.FindAll(Array.ConvertAll(Call(path, list), entry => ROOT + entry), entry =>
        {
            if (this.IsInsideRoot(entry)) return true;
            Debug.LogError($"{packageName} lists '{entry}', which leaves its folder and is passed over.");
            return false;
        });

    private void Call(string path, Action<FileService, string, IHandleException> call) => Call(path, (service, place, handler) =>
    {
        call(service, place, handler);
        return true;
    });

    private T Call<T>(string path, Func<FileService, string, IHandleException, T> call)
    {
        FileService service = _clientFileService ?? throw new ObjectDisposedException(null, "Object was disposed");
        string place = RelativePathOf(path);
        using var tracker = ExceptionTracker.Get();
        T answer = call(service, place, tracker);
        tracker.ThrowIfException();
        return answer;
    }
}
