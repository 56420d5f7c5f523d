namespace Framework.Core;

/// <summary>
/// Copies a whole world from one game of the family to another on Android, where the core game keeps the world for all games. If the core
/// game has no world yet, it gets that of a game in which the child has played before.
/// </summary>
/// <remarks>
/// Each game has files of its own, and plays in a world there as long as it cannot reach the core game. Once the two are connected,
/// <see cref="AppFileInterface.FileInterface"/> gives access to the core game's files instead.
/// </remarks>
public static class AndroidSaveDataHandler
{
    private const int COPY_BUFFER_SIZE = 100_000; // bytes

    /// <summary>
    /// If the core game has no world yet, gives it one. The core game itself fetches the newest world of the other games. Any other game
    /// sends its own. Errors are only logged.
    /// </summary>
    /// <param name="saveFolder">The name of the save folder, which is the same in all games.</param>
    /// <param name="markerFile">The name of a file that each save folder with a whole world has.</param>
    public static void CopySaveFiles(string saveFolder, string markerFile)
    {
        if (Platform.Current.Kind != PlatformKind.Android) return;
        IFileInterface filesInUse = AppFileInterface.FileInterface; // the core game's or, if that cannot be reached, this game's own
        bool isCoreApp = Platform.Current.AppIdentifier == CoreAppConnectionHandler.CoreAppIdentifier;
        Guarded.Call(() =>
        {
            if (isCoreApp) CopySaveFromOthers(saveFolder, markerFile, ownFiles: filesInUse);
            else CopyLocalSaveToCore(saveFolder, markerFile, filesInUse);
        });
    }

    /// <summary>Whether the files of a game contain a whole world.</summary>
    public static bool HaveSaveData(IFileInterface files, string saveFolder, string markerFile) =>
        files.FileExists($"{files.RootPath}/{saveFolder}/{markerFile}");

    /// <summary>Copies the newest world of the other games into this one, unless this one has a world.</summary>
    public static void CopySaveFromOthers(string saveFolder, string markerFile, IFileInterface ownFiles)
    {
        if (HaveSaveData(ownFiles, saveFolder, markerFile)) return;
        LogDuration(() => CopySaveFromOthersInternal(saveFolder, markerFile, ownFiles));
    }

    /// <summary>
    /// Copies the newest world of the other games into this one, which must not have a world yet. Does nothing if no other game has one.
    /// </summary>
    public static void CopySaveFromOthersInternal(string saveFolder, string markerFile, IFileInterface ownFiles)
    {
        IReadOnlyList<FileInterfaceConnection> others = FileInterfaceConnection.GetOthers();
        foreach (FileInterfaceConnection other in others) Debug.Log("Found other service with package name:" + other.PackageName);

        if (FindNewest(others, saveFolder, markerFile) is { } newest)
        {
            Debug.Log($"Copying files from:{newest.PackageName} to local save");
            Guarded.Call(() =>
            {
                FileCommit.FinishPending(newest); // the other game may have been killed while it saved
                CopyShareContents(newest, ownFiles, saveFolder, markerFile);
            });
        }
        else
        {
            Debug.Log("No latest file interface!");
        }

        Debug.Log("Disposing connections...");
        foreach (FileInterfaceConnection other in others) other.Dispose();
    }

    /// <summary>Copies this game's own world into the core game, if this game has one and the core game has none.</summary>
    /// <param name="filesInUse">The core game's files. If that cannot be reached, they are this game's own, and nothing happens.</param>
    public static void CopyLocalSaveToCore(string saveFolder, string markerFile, IFileInterface filesInUse)
    {
        bool isCoreGameReached = filesInUse is AndroidCoreAppFileInterface { IsLocal: false };
        if (!isCoreGameReached || HaveSaveData(filesInUse, saveFolder, markerFile)) return;
        var ownFiles = new SimpleFileInterface(FrameworkDirectories.GetAndroidDirectory());
        if (!HaveSaveData(ownFiles, saveFolder, markerFile)) return;

        Debug.Log("Copying files from to local save to core app!");
        FileCommit.FinishPending(ownFiles); // this game may have been killed while it saved
        LogDuration(() => CopyShareContents(ownFiles, filesInUse, saveFolder, markerFile));
    }

    /// <summary>
    /// Copies a whole save folder. The target must not have a world yet: if the copying fails, all files in the target's save folder are
    /// deleted, because half a world is worse than none.
    /// </summary>
    public static void CopyShareContents(
        IFileInterface source, IFileInterface target, string saveFolder, string markerFile = SaveManager.CommonSaveFileName)
    {
        string from = $"{source.RootPath}/{saveFolder}";
        string to = $"{target.RootPath}/{saveFolder}";
        string marker = $"{from}/{markerFile}";
        try
        {
            RecreateDirectories(from, source, target);
            foreach (string file in source.GetFiles(from, null, SearchOption.AllDirectories))
            {
                if (file != marker && LiesIn(from, file, source)) CopyFile(source, file, target, to + file[from.Length..]);
            }

            // By the marker file, the next start sees that the target has a world. So this file is copied last: if the game is killed
            // before that, the next start copies everything again.
            target.ReplaceAllBytes($"{to}/{markerFile}", source.ReadAllBytes(marker));
        }
        catch
        {
            Guarded.Call(() => Array.ForEach(target.GetFiles(to, null, SearchOption.AllDirectories), target.DeleteFile));
            throw;
        }
    }

    /// <summary>Creates a folder and all its subfolders in the target, but no files.</summary>
    public static void RecreateDirectories(string sourceFolder, IFileInterface source, IFileInterface target)
    {
        string targetFolder = target.RootPath + sourceFolder[source.RootPath.Length..];
        if (!target.DirectoryExists(targetFolder)) target.CreateDirectory(targetFolder);
        foreach (string subfolder in source.GetDirectories(sourceFolder))
        {
            if (LiesIn(sourceFolder, subfolder, source)) RecreateDirectories(subfolder, source, target);
        }
    }

    /// <summary>Returns the files of the game whose world was saved last. Null if no game has a world.</summary>
    private static AndroidCoreAppFileInterface? FindNewest(
        IEnumerable<FileInterfaceConnection> connections, string saveFolder, string markerFile)
    {
        AndroidCoreAppFileInterface? newest = null;
        long newestTime = long.MinValue;
        foreach (FileInterfaceConnection connection in connections) Guarded.Call(UseIfNewer, connection);
        return newest;

        void UseIfNewer(FileInterfaceConnection connection)
        {
            if (connection.FileInterface is not { } files)
            {
                Debug.LogError("Null file interface for " + connection.PackageName);
                return;
            }
            if (!HaveSaveData(files, saveFolder, markerFile)) return;
            long time = files.LastModified($"{files.RootPath}/{saveFolder}/{markerFile}");
            if (time <= newestTime) return;
            newest = files;
            newestTime = time;
        }
    }

    // Checks a path that comes from another game, and might lead out of the folder.
    private static bool LiesIn(string folder, string path, IFileInterface files)
    {
        if (path.StartsWith(folder + "/", StringComparison.Ordinal) && files.IsInsideRoot(path)) return true;
        Debug.LogError($"'{path}' leaves the save folder, and is not copied.");
        return false;
    }

    private static void CopyFile(IFileInterface source, string from, IFileInterface target, string to)
    {
        using Stream original = source.OpenFileToRead(from);
        using Stream copy = target.CreateFile(to);
        original.CopyTo(copy, COPY_BUFFER_SIZE);
        (target as ILocalFileInterface)?.FlushNewFile(copy, to);
    }

    private static void LogDuration(Action copy)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        copy();
        Debug.Log($"Copied in {watch.Elapsed.TotalMilliseconds} milliseconds.");
    }
}
