namespace Framework.Core;

/// <summary>Knows where this app keeps its saves, if the core app of the family doesn't keep them.</summary>
public static class FrameworkDirectories
{
    private static string? _path;

    /// <summary>Returns the folder for the files of this app. Desktops have one, too.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>Returns the folder of a group of apps, which is the same for all groups.</summary>
    public static string GetSharingPathInternal(string appGroup) => GetAndroidDirectory();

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
