namespace Framework.Core;

/// <summary>
/// Returns the folders in which this game keeps its files. They are used unless the core game of the family keeps the files for all games.
/// </summary>
public static class FrameworkDirectories
{
    private static string? _path;

    /// <summary>Returns the folder for the files of this game. In spite of its name, this works on all systems.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    /// <summary>Returns the folder of the world.</summary>
    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>Returns the folder of a group of games. All groups have the same.</summary>
    public static string GetSharingPathInternal(string appGroup) => GetAndroidDirectory();

    /// <summary>Returns the folder of the world, and logs it the first time.</summary>
    public static string GetSharingPath(SaveManager saveManager)
    {
        if (_path is not null) return _path;
        _path = GetSharingPathInternal(saveManager);
        Debug.Log("[FrameworkDirectories] Sharing path: " + _path);
        return _path;
    }

    [WhenGameEnds]
    private static void Reset() => _path = null;
}
