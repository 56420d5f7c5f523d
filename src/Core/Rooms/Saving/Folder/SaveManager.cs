namespace Framework.Core.Managers;

/// <summary>
/// Knows the paths of all saved files, in the folder that the games of a group share, and keeps all saved state that belongs to no room.
/// The rooms themselves are saved by <see cref="RoomSaver"/>.
/// </summary>
[Manager(isUnique: false), ClosedToData]
public partial class SaveManager : ManagerBase
{
    public const string CommonSaveFileName = "CommonSave.json"; // the state that all games share
    public const string RoomExtension = ".room"; // all that is in a room
    public const string InitialIdentifiersExtension = ".ids"; // the identifiers of what is at home in a room
    public const string ShareablesExtension = ".share"; // a person, or a thing that several rooms share
    public const string ShareableTasksExtension = ".task"; // what a phone call brings, such as a taxi
    public const string ShareableTaskTextureExtension = ".tex2d"; // the picture of such a task
    public const string RoomAppendedObjectsExtension = ".append"; // things that were sent to a room before it had a file
    public const string RoomsFolderName = "Rooms";
    public const string SharableObjectsFolderName = "SharableObjects";

    /// <summary>The endings of the files that stay when the world is reset.</summary>
    public static readonly IReadOnlyList<string> IgnoredExtensions = [".json", ".asset", LOCK_ENDING];

    private const string LOCK_ENDING = ".lock";

    public bool saveEnabled = true;
    public SharingInfo? SharingInfo;
    public int CurrentListIndex; // of this game's entry in the sharing info

    // The folders, once they were first asked for. They depend on SharingInfo, which is set once and never changes.
    private string? _rootPath;
    private string? _sharablesPath;
    private string? _gamePath;
    private string? _roomsPath;

    public enum GameGroups { Talloway, Corvelle }

    public override int Order => ManagerOrder.SAVE_MANAGER;

    public GameGroups GameGroup => SharingInfo.OrNone()?.GameGroup ?? GameGroups.Talloway;

    public string SharingVersion => SharingInfo.OrNone()?.SharingVersion ?? SharingInfo.DEFAULT_VERSION;

    public SharingInfo.SaveInfo? SaveInfo => SharingInfo.OrNone()?.GetSaveInfoWithIndex(CurrentListIndex);

    public string BuildVersion => SaveInfoOrDefault.BuildVersion;

    public string UniqueSaveFileName => SaveInfoOrDefault.UniqueSaveFileName;

    public string GameName => SaveInfoOrDefault.GameName;

    /// <summary>The name of the save folder, in which the world is.</summary>
    public string RuntimeSharingVersion => $"{GameGroup}-{SharingVersion}";

    private static string AppIdentifier => Platform.Current.AppIdentifier;

    private SharingInfo.SaveInfo SaveInfoOrDefault => SaveInfo ?? new SharingInfo.SaveInfo();

    // The folder of the world, even if it doesn't exist yet.
    private string WorldFolder => $"{SaveFiles.Current.RootPath}/{RuntimeSharingVersion}";

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);

        // The world of another game has to be copied before this game reads the files. If there are none, it creates them.
        AndroidSaveDataHandler.CopySaveFiles(RuntimeSharingVersion, CommonSaveFileName);
        LoadJsonFilesOrQuit();
        Debug.LogFramework(
            $"{GetType().Name} HandleAwake. Save enabled: {saveEnabled}. Share version: {SharingVersion} "
            + $"Build version: {BuildVersion}");
    }

    /// <summary>Returns the folder of the world. This and the following methods create their folders if need be.</summary>
    public string GetRootPath() => CreateIfMissing(_rootPath ??= WorldFolder);

    public string GetRoomsPath() => CreateIfMissing(_roomsPath ??= $"{GetRootPath()}/{RoomsFolderName}");

    public string GetSharablesPath() => CreateIfMissing(_sharablesPath ??= $"{GetRootPath()}/{SharableObjectsFolderName}");

    /// <summary>
    /// Returns the folder for what this game shares with no other. If that cannot be created, this is only logged, because the child can
    /// play without the files in it.
    /// </summary>
    public string GetGamePath()
    {
        string path = _gamePath ??= $"{GetRootPath()}/{GameName}";
        try
        {
            CreateIfMissing(path);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Debug.Log($"{error.Message}  {error.Source}  {error.StackTrace}");
        }
        return path;
    }

    public string GetCommonPath() => $"{GetRootPath()}/{CommonSaveFileName}";

    public string GetRoomFilePath(int roomIdentifier) => PathOfRoom(roomIdentifier, RoomExtension);

    public string GetInitialIdentifiersFilePath(int roomIdentifier) => PathOfRoom(roomIdentifier, InitialIdentifiersExtension);

    /// <summary>Whether any room with things in it was ever saved in this world.</summary>
    public bool HasSavedThings() =>
        SaveFiles.List(GetRoomsPath(), InitialIdentifiersExtension).Any(file => InitialIdentifiers.Read(file).Count > 0);

    /// <summary>Deletes all rooms and shareables. The folders, the JSON files and the asset file stay.</summary>
    public void DeleteSaveFiles()
    {
        string folder = WorldFolder;
        if (SaveFiles.Current.DirectoryExists(folder))
        {
            Debug.Log($"{GetType().Name} Delete Save files from {folder}");
            DeleteTogether(Array.FindAll(ListForDeletion(folder), IsDeletedByReset));
        }
        else
        {
            Debug.LogWarning($"##{GetType().Name} Can not delete save. Directory doesn't exist: {folder}");
        }
        LastLoadedRoom = "";
    }

    private static string CreateIfMissing(string folder)
    {
        if (!SaveFiles.Current.DirectoryExists(folder)) SaveFiles.Current.CreateDirectory(folder);
        return folder;
    }

    private static bool IsDeletedByReset(string file) =>
        !IgnoredExtensions.Any(ending => file.EndsWith(ending, StringComparison.OrdinalIgnoreCase));

    // Deletes all files in one transaction, so that no room stays behind. The things in such a room would have the same identifiers as
    // things of the new world, and of two such things one vanishes.
    private static void DeleteTogether(string[] files)
    {
        try
        {
            SaveTransaction.Run(() => Array.ForEach(files, SaveFiles.Current.DeleteFile));
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            // A full disk may have no space for the list of changes that a transaction writes first. So delete one file after the other.
            foreach (string file in files) DeleteOrWarn(file);
            (SaveFiles.Current as ILocalFileInterface)?.FlushDirectoriesOf(files);
        }
    }

    private static void DeleteOrWarn(string file)
    {
        try
        {
            SaveFiles.Current.DeleteFile(file);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Debug.LogWarning($"Could not delete {file} {error}");
        }
    }

    private string PathOfRoom(int roomIdentifier, string ending) =>
        FormattableString.Invariant($"{GetRoomsPath()}/{roomIdentifier}{ending}");

    /// <summary>Lists all files in a folder and below it. If they cannot be listed, logs a warning and throws.</summary>
    private string[] ListForDeletion(string folder)
    {
        try
        {
            return SaveFiles.Settled.GetFiles(folder, null, SearchOption.AllDirectories);
        }
        catch (Exception error)
        {
            Debug.LogWarning($"{GetType().Name}## Can not delete save folder: {error.StackTrace}");
            throw;
        }
    }
}
