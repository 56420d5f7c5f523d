namespace Framework.Core;

/// <summary>
/// Returns the folders for this game's own files. While the game is connected to the core game of the family, it uses the files of the core
/// game instead (<see cref="CoreAppConnectionHandler"/>).
/// </summary>
public static class FrameworkDirectories
{
    private static string? _worldFolder; // null until GetSharingPath is first called

    /// <summary>Returns the folder for this game's own files, on any system and not only on Android.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    /// <summary>Returns the folder for this game's own files, whatever group of games it belongs to.</summary>
    public static string GetSharingPathInternal(string appGroup) => GetAndroidDirectory();

    /// <summary>Returns the folder of the world, which lies in the folder for this game's own files.</summary>
    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>Returns the folder of the world, and logs it the first time. A game has only one save manager.</summary>
    public static string GetSharingPath(SaveManager saveManager)
    {
        if (_worldFolder is null)
        {
            _worldFolder = GetSharingPathInternal(saveManager);
            Debug.Log("[FrameworkDirectories] Sharing path: " + _worldFolder);
        }
        return _worldFolder;
    }

    [WhenGameEnds]
    private static void Reset() => _worldFolder = null;
}
