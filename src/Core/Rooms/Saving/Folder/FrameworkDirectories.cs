namespace Framework.Core;

/// <summary>
/// Finds the folders for the files of this game alone. The game uses these when it starts, and goes on with them if it plays without the
/// core game of the family. Once it is connected to that one, both use the core game's files (<see cref="CoreAppConnectionHandler"/>).
/// </summary>
public static class FrameworkDirectories
{
    /// <summary>Returns the folder for this game's own files. This is right on every system, not only on Android.</summary>
    public static string GetAndroidDirectory() => Platform.Current.Folders.AppFiles;

    /// <summary>Returns the same folder, whatever group of games this game belongs to.</summary>
    public static string GetSharingPathInternal(string appGroup) => GetAndroidDirectory();

    /// <summary>Returns the folder of this game's own world, which lies in the folder for its own files.</summary>
    public static string GetSharingPathInternal(SaveManager saveManager) =>
        $"{GetAndroidDirectory()}/{saveManager.RuntimeSharingVersion}";

    /// <summary>
    /// Returns the folder of this game's own world, and logs it. Unlike <see cref="SaveManager.GetRootPath"/>, this is never the folder of
    /// the core game's world.
    /// </summary>
    public static string GetSharingPath(SaveManager saveManager)
    {
        string worldFolder = GetSharingPathInternal(saveManager);
        Debug.Log("[FrameworkDirectories] Sharing path: " + worldFolder);
        return worldFolder;
    }
}
