namespace Framework.Core;

/// <summary>Where this app keeps its saves when no other app keeps them for it.</summary>
public static class FrameworkDirectories
{
    private static string? _path;

    /// <summary>The app's own files directory, which the platform names on a desktop too.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>All groups of apps have the same one.</summary>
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
