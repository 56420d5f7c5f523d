namespace Framework.Core;

/// <summary>
/// On Android, the core game of the family keeps the world for all games. If it has none yet, this copies the world from another game, in
/// which the child has played before.
/// </summary>
public static class AndroidSaveDataHandler
{
    private const int COPY_BUFFER_SIZE = 100_000; // bytes

    /// <summary>
    /// If this is the core game, copies the newest world of the other games. If this is another game, copies its own world to the core
    /// game. Errors are only logged.
    /// </summary>
    /// <param name="version">The name of the save folder.</param>
    /// <param name="saveFileName">The file by which to tell whether a save folder contains a world.</param>
    public static void CopySaveFiles(string version, string saveFileName)
    {
        if (Platform.Current.Kind != PlatformKind.Android) return;
        IFileInterface files = AppFileInterface.FileInterface;
        bool isCoreApp = Platform.Current.AppIdentifier == CoreAppConnectionHandler.CoreAppIdentifier;
        Guarded.Call(() =>
        {
            if (isCoreApp) CopySaveFromOthers(version, saveFileName, files);
            else CopyLocalSaveToCore(version, saveFileName, files);
        });
    }

    public static bool HaveSaveData(IFileInterface files, string version, string saveFileName) =>
        files.FileExists($"{files.RootPath}/{version}/{saveFileName}");

    public static void CopySaveFromOthers(string version, string saveFileName, IFileInterface appFiles)
    {
        if (HaveSaveData(appFiles, version, saveFileName)) return;
        Timed(() => CopySaveFromOthersInternal(version, saveFileName, appFiles));
    }

    public static void CopySaveFromOthersInternal(string version, string saveFileName, IFileInterface appFiles)
    {
        IReadOnlyList<FileInterfaceConnection> others = FileInterfaceConnection.GetOthers();
        foreach (FileInterfaceConnection other in others) Debug.Log("Found other service with package name:" + other.PackageName);

        if (FindNewest(others, version, saveFileName) is { } newest)
        {
            Debug.Log($"Copying files from:{newest.PackageName} to local save");
            Guarded.Call(() =>
            {
                FileCommit.FinishPending(newest);
                CopyShareContents(newest, appFiles, version);
            });
        }
        else
        {
            Debug.Log("No latest file interface!");
        }

        Debug.Log("Disposing connections...");
        foreach (FileInterfaceConnection other in others) other.Dispose();
    }

    public static void CopyLocalSaveToCore(string version, string saveFileName, IFileInterface coreFiles)
    {
        if (coreFiles is not AndroidCoreAppFileInterface { IsLocal: false }) return;
        var local = new SimpleFileInterface(FrameworkDirectories.GetAndroidDirectory());
        if (HaveSaveData(coreFiles, version, saveFileName) || !HaveSaveData(local, version, saveFileName)) return;

        Debug.Log("Copying files from to local save to core app!");
        FileCommit.FinishPending(local);
        Timed(() => CopyShareContents(local, coreFiles, version));
    }

    /// <summary>Copies a whole save folder. If that fails, empties the target folder again: half a world is worse than none.</summary>
    public static void CopyShareContents(IFileInterface source, IFileInterface target, string version)
    {
        string from = $"{source.RootPath}/{version}";
        string to = $"{target.RootPath}/{version}";
        string marker = $"{from}/{SaveManager.CommonSaveFileName}";
        try
        {
            RecreateDirectories(from, source, target);

            // By the marker file, the next start sees that the target has a world. So this file is copied last: if the game is killed
            // before that, the next start copies everything again.
            foreach (string file in source.GetFiles(from, null, SearchOption.AllDirectories).OrderBy(file => file == marker))
            {
                if (!LiesIn(from, file, source)) continue;
                if (file == marker) target.ReplaceAllBytes(to + file[from.Length..], source.ReadAllBytes(file));
                else CopyFile(source, file, target, to + file[from.Length..]);
            }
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

    /// <summary>Returns the files of the game whose world was saved last. None if no game has a world.</summary>
    private static AndroidCoreAppFileInterface? FindNewest(
        IEnumerable<FileInterfaceConnection> connections, string version, string saveFileName)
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
            if (!HaveSaveData(files, version, saveFileName)) return;
            long time = files.LastModified($"{files.RootPath}/{version}/{saveFileName}");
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

    // Logs how long the copying has taken.
    private static void Timed(Action copy)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        copy();
        Debug.Log($"Copied in {watch.Elapsed.TotalMilliseconds} milliseconds.");
    }
}
