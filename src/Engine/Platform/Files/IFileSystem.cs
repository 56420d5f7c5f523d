namespace Engine;

/// <summary>Files by full path. Failures are the usual exceptions of <c>System.IO</c>.</summary>
public interface IFileSystem
{
    /// <summary>Creates or empties a file, and its missing parents. The stream is seekable and shared with nobody.</summary>
    Stream Create(string path);

    /// <summary>Opens an existing file to read and write. The stream is seekable and shared with nobody.</summary>
    Stream Open(string path);

    /// <summary>Opens an existing file that others may be reading too.</summary>
    Stream OpenRead(string path);

    /// <summary>Returns once what was written to a stream of this file system would survive a power cut.</summary>
    void FlushToDisk(Stream stream);

    /// <summary>
    /// Returns once the names that were made, moved and deleted in a directory would survive a power cut. Until then any of
    /// those changes may be lost, whatever their order. A missing directory is no error.
    /// </summary>
    void FlushDirectory(string path);

    /// <summary>Creates the file if it is missing, and gives a lock on it that is not yet taken.</summary>
    IFileLock OpenLock(string path);

    /// <summary>Renames a file in one step, replacing what lies at the target. Between volumes it is copied.</summary>
    /// <remarks>The space of what it replaced is given back at the next <see cref="FlushDirectory"/> there.</remarks>
    void Move(string from, string to);

    /// <summary>A missing file is no error.</summary>
    void DeleteFile(string path);

    bool FileExists(string path);

    /// <summary>When that was, in UTC.</summary>
    DateTime LastWritten(string path);

    /// <summary>Whether what lies there only points to another file or directory.</summary>
    bool IsLink(string path);

    void CreateDirectory(string path);

    /// <summary>Deletes a directory with all that lies below it.</summary>
    void DeleteDirectory(string path);

    bool DirectoryExists(string path);

    /// <summary>Full paths with "/", sorted by name. Links are left out, and what lies behind them.</summary>
    string[] GetFiles(string directory, SearchOption search = SearchOption.TopDirectoryOnly);

    /// <inheritdoc cref="GetFiles"/>
    string[] GetDirectories(string directory, SearchOption search = SearchOption.TopDirectoryOnly);
}
