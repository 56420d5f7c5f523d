namespace Quorrel;

/// <summary>
/// The files that the game keeps between runs. All of them lie in one folder. Paths are full and contain "/"; a path that leaves the folder
/// throws an <see cref="IOException"/>.
/// </summary>
public interface IFileInterface
{
    /// <summary>The path of the folder.</summary>
    string RootPath { get; }

    /// <summary>Opens a new file to write and read it. If the file exists, it is emptied.</summary>
    Stream CreateFile(string path);

    ILockFile CreateLockFile(string path);

    /// <summary>Opens an existing file to read and write it.</summary>
    Stream OpenFile(string path);

    /// <summary>Opens an existing file to read it.</summary>
    Stream OpenFileToRead(string path) => OpenFile(path);

    /// <summary>Deletes a file. Does nothing if there is no such file.</summary>
    void DeleteFile(string path);

    bool FileExists(string path);

    /// <summary>Creates a directory, and those above it that are missing.</summary>
    void CreateDirectory(string path);

    /// <summary>
    /// Deletes an empty directory. Make sure that it is empty: otherwise, a <see cref="FileInterfaceSandbox"/> throws, and all others
    /// delete everything in it.
    /// </summary>
    void DeleteDirectory(string path);

    bool DirectoryExists(string path);

    /// <summary>Returns the full paths of the files in a directory.</summary>
    /// <param name="filter">
    /// What the paths must end with, such as an extension. This is no pattern with "*". With null, all files are returned. New files in a
    /// <see cref="FileInterfaceSandbox"/> may contain the filter anywhere.
    /// </param>
    string[] GetFiles(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly);

    /// <summary>Returns the full paths of the directories in a directory.</summary>
    /// <param name="filter">
    /// What the paths must contain anywhere, such as the beginning of a name. With null, all directories are returned. New directories in a
    /// <see cref="FileInterfaceSandbox"/> must end with the filter.
    /// </param>
    string[] GetDirectories(string path, string? filter = null, SearchOption searchOption = SearchOption.TopDirectoryOnly);
}
