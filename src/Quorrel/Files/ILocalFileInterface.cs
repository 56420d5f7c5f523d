namespace Quorrel;

/// <summary>
/// Files on a drive of this machine. These can be replaced safely: whenever the program ends, a file has either its old or its new content.
/// </summary>
public interface ILocalFileInterface : IFileInterface
{
    /// <summary>Moves a file in one step, and replaces the file at the target if there is one.</summary>
    /// <param name="from">The old path. It may lie outside the folder of this interface.</param>
    void MoveFile(string from, string to);

    /// <summary>Makes sure that a power cut cannot take back what has been written to a stream of this interface.</summary>
    void FlushToDisk(Stream stream);

    /// <inheritdoc cref="IFileSystem.FlushDirectory"/>
    void FlushDirectory(string path);
}
