namespace Quorrel;

/// <summary>Files on this machine, which can therefore be replaced so that no crash leaves half of one.</summary>
public interface ILocalFileInterface : IFileInterface
{
    /// <summary>Renames a file in one step, replacing what lies at the target. It may come from outside the root.</summary>
    void MoveFile(string from, string to);

    /// <summary>Returns once what was written to one of this interface's streams would survive a power cut.</summary>
    void FlushToDisk(Stream stream);

    /// <inheritdoc cref="IFileSystem.FlushDirectory"/>
    void FlushDirectory(string path);
}
