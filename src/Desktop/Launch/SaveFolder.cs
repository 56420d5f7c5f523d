using static System.Environment;

namespace Desktop;

/// <summary>Where all that the game writes is kept.</summary>
internal static class SaveFolder
{
    private const int DRIVE_IS_FULL = 28;
    private const int DRIVE_IS_FULL_ON_WINDOWS = unchecked((int)0x80070070);

    /// <summary>Makes the game's folders below the chosen one, or the user's data folder, and proves them writable.</summary>
    /// <exception cref="LaunchException">They cannot be written.</exception>
    public static AppFolders Prepare(string? chosen)
    {
        var root = chosen ?? ByConvention();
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
            throw new LaunchException(error.HResult is DRIVE_IS_FULL or DRIVE_IS_FULL_ON_WINDOWS
                ? $"the drive is full. Make room on it, or choose another for '{root}' with --saves FOLDER."
                : $"cannot write to '{root}'. Choose another folder with --saves FOLDER.");
        }
    }

    // ~/.local/share or $XDG_DATA_HOME on Linux, ~/Library/Application Support on macOS, AppData\Local on Windows.
    private static string ByConvention() =>
        GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify) is { Length: > 0 } data
            ? Path.Combine(data, "Talloway")
            : throw new LaunchException("you have no data folder. Choose one for the saves with --saves FOLDER.");

    // Nothing goes into the file, or a full drive would end the game here, which can tell of it in a picture.
    private static void TryWriting(string folder) =>
        File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
}
