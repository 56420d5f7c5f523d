namespace Quorrel;

/// <summary>Where the game keeps files between runs. Paths are full and joined by "/"; one that leaves the root is refused.</summary>
public interface IFileInterface
{
    string RootPath { get; }

    /// <summary>Creates or empties a file, to be read and written.</summary>
    Stream CreateFile(string path);

    ILockFile CreateLockFile(string path);

    /// <summary>Opens an existing file, to be read and written.</summary>
    Stream OpenFile(string path);

    /// <summary>Opens an existing file that the caller will not change.</summary>
    Stream OpenFileToRead(string path) => OpenFile(path);

    void DeleteFile(string path);

    bool FileExists(string path);

    /// <summary>Creates a directory and its missing parents.</summary>
    void CreateDirectory(string path);

    void DeleteDirectory(string path);

    bool DirectoryExists(string path);

    /// <summary>The full paths of files. The filter is a piece of the path, not a pattern; null keeps all.</summary>
    string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly);

    /// <summary>The full paths of directories, likewise.</summary>
    string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly);
}
