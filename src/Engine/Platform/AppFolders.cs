namespace Engine;

/// <summary>The folders that the game writes to, all below one root. Paths are full and use "/" on every system.</summary>
public sealed class AppFolders(string root)
{
    public string Root { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root)).WithForwardSlashes();

    /// <summary>What is kept for as long as the game is installed.</summary>
    public string PersistentData => $"{Root}/data";

    /// <summary>What can be made or fetched again.</summary>
    public string TemporaryCache => $"{Root}/cache";

    /// <summary>The app's private files.</summary>
    public string AppFiles => $"{Root}/files";

    public void Create(IFileSystem files)
    {
        files.CreateDirectory(PersistentData);
        files.CreateDirectory(TemporaryCache);
        files.CreateDirectory(AppFiles);
    }
}
