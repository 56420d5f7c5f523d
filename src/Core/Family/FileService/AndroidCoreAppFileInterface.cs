namespace Framework.Core;

/// <summary>The files that one app of the family serves to the others.</summary>
public abstract class AndroidCoreAppFileInterface(string packageName) : IFileInterface
{
    public string RootPath => "Root";

    public string PackageName => packageName;

    /// <summary>They are this app's own.</summary>
    public bool IsLocal => packageName == Platform.Current.AppIdentifier;

    /// <summary>When a file was last written, as a number that grows with time.</summary>
    public abstract long LastModified(string path);

    public abstract Stream CreateFile(string path);
    public abstract ILockFile CreateLockFile(string path);
    public abstract Stream OpenFile(string path);
    public abstract void DeleteFile(string path);
    public abstract bool FileExists(string path);
    public abstract void CreateDirectory(string path);
    public abstract void DeleteDirectory(string path);
    public abstract bool DirectoryExists(string path);
    public abstract string[] GetFiles(string path, string? filter, SearchOption searchOption);
    public abstract string[] GetDirectories(string path, string? filter, SearchOption searchOption);
}
