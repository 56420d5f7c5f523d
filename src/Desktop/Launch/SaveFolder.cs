using static System.Environment;

namespace Desktop;

/// <summary>Finds and prepares the folder in which the game keeps all its files.</summary>
internal static class SaveFolder
{
    // What Exception.HResult is when the drive is full.
    private const int ENOSPC = 28; // Linux and macOS
    private const int ERROR_DISK_FULL = unchecked((int)0x80070070); // Windows

    /// <summary>Creates the game's folders, and checks that the game can write there.</summary>
    /// <param name="chosen">Where the folders are created; null for the user's data folder.</param>
    /// <exception cref="LaunchException">The game can't write there.</exception>
    public static AppFolders Prepare(string? chosen)
    {
        var root = chosen ?? DefaultFolder();
        try
        {
            var folders = new AppFolders(root);
            folders.Create(new LocalFileSystem());
            TryWriting(folders.Root);
            TryWriting(folders.PersistentData);
            return folders;
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ArgumentException)
        {
            throw new LaunchException(error.HResult is ENOSPC or ERROR_DISK_FULL
                ? $"the drive is full. Make room on it, or choose another for '{root}' with --saves FOLDER."
                : $"cannot write to '{root}'. Choose another folder with --saves FOLDER.");
        }
    }

    // ~/.local/share or $XDG_DATA_HOME on Linux, ~/Library/Application Support on macOS, AppData\Local on Windows.
    private static string DefaultFolder() =>
        GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify) is { Length: > 0 } data
            ? Path.Combine(data, "Talloway")
            : throw new LaunchException("you have no data folder. Choose one for the saves with --saves FOLDER.");

    // The file stays empty, so that this works on a full drive too: the game can start there, and shows a picture that says so.
    private static void TryWriting(string folder) =>
        File.Create(Path.Combine(folder, Path.GetRandomFileName()), bufferSize: 1, FileOptions.DeleteOnClose).Dispose();
}
