namespace Engine;

/// <summary>
/// Gives access to files and directories by their full paths. Tests replace it by one that fails on purpose. Errors are thrown as the usual
/// exceptions of <c>System.IO</c>.
/// </summary>
public interface IFileSystem
{
    /// <summary>Creates an empty file, and any missing directories above it. An existing file is emptied.</summary>
    /// <returns>A stream that can seek. Nobody else can open the file meanwhile.</returns>
    Stream Create(string path);

    /// <summary>Opens an existing file to read and write.</summary>
    /// <inheritdoc cref="Create"/>
    Stream Open(string path);

    /// <summary>Opens an existing file to read. Others can read it at the same time.</summary>
    Stream OpenRead(string path);

    /// <summary>Waits until everything that was written to the stream is on the disk, so that it would survive a power cut.</summary>
    /// <param name="stream">A stream that this file system has opened.</param>
    void FlushToDisk(Stream stream);

    /// <summary>
    /// Waits until all files that were created, moved and deleted in a directory would stay so after a power cut. Until then, any of
    /// these changes may be lost, even if a later one is kept. A missing directory is no error.
    /// </summary>
    void FlushDirectory(string path);

    /// <summary>Creates the file if it is missing, and returns a lock for it that isn't taken yet.</summary>
    IFileLock OpenLock(string path);

    /// <summary>
    /// Moves a file in one step, and replaces what lies at the target. Only if the target is on another volume, the file is copied.
    /// </summary>
    /// <remarks>The disk space of a replaced file is freed after the next <see cref="FlushDirectory"/> of the target's directory.</remarks>
    void Move(string from, string to);

    /// <summary>Deletes a file. A missing file is no error.</summary>
    void DeleteFile(string path);

    bool FileExists(string path);

    /// <summary>Returns when the file was last written, in UTC.</summary>
    DateTime LastWritten(string path);

    /// <summary>Whether the path is a link to another file or directory.</summary>
    bool IsLink(string path);

    void CreateDirectory(string path);

    /// <summary>Deletes a directory with everything in it.</summary>
    void DeleteDirectory(string path);

    bool DirectoryExists(string path);

    /// <summary>Returns full paths with "/", sorted by name. Links, and what lies behind them, are left out.</summary>
    string[] GetFiles(string directory, SearchOption search = SearchOption.TopDirectoryOnly);

    /// <inheritdoc cref="GetFiles"/>
    string[] GetDirectories(string directory, SearchOption search = SearchOption.TopDirectoryOnly);
}
