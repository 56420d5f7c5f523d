namespace Framework.Core;

/// <summary>
/// Finds the folders for the files of this game alone. The game uses these when it starts, and goes on with them if it plays without the
/// core game of the family. Once it is connected to that one, both use the core game's files (<see cref="CoreAppConnectionHandler"/>).
/// </summary>
public static class FrameworkDirectories
{
    private static string? _worldFolder; // null until GetSharingPath has found and logged it

    /// <summary>Returns the folder for this game's own files. This is right on every system, not only on Android.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    /// <summary>Returns the same folder, whatever group of games this game belongs to.</summary>
    public static string GetSharingPathInternal(string appGroup) => GetAndroidDirectory();

    /// <summary>Returns the folder of this game's own world, which lies in the folder for its own files.</summary>
    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>Returns the folder of this game's own world, and logs it the first time.</summary>
    /// <param name="saveManager">The only one of the game. So what was found for it once stays right.</param>
    public static string GetSharingPath(SaveManager saveManager)
    {
        if (_worldFolder is not null) return _worldFolder;
        _worldFolder = GetSharingPathInternal(saveManager);
        Debug.Log("[FrameworkDirectories] Sharing path: " + _worldFolder);
        return _worldFolder;
    }

    [WhenGameEnds]
    private static void Reset() => _worldFolder = null;
}
