namespace Engine;

/// <summary>
/// The folders that one game of the family writes to, all inside the same root folder. Their paths are full, with "/" on every system.
/// </summary>
public sealed class AppFolders(string root)
{
    public string Root { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root)).WithForwardSlashes();

    /// <summary>For files that are kept for as long as the game is installed, such as downloads from its host.</summary>
    public string PersistentData => $"{Root}/data";

    /// <summary>For files that can be created or downloaded again, so that the device may delete them.</summary>
    public string TemporaryCache => $"{Root}/cache";

    /// <summary>For the saves, which the other games of the family can use too.</summary>
    public string AppFiles => $"{Root}/files";

    /// <summary>Creates those folders that are missing.</summary>
    public void Create(IFileSystem files)
    {
        files.CreateDirectory(PersistentData);
        files.CreateDirectory(TemporaryCache);
        files.CreateDirectory(AppFiles);
    }
}
