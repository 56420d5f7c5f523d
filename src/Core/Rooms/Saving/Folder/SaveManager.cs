namespace Framework.Core.Managers;

/// <summary>Owns the save folder that the apps of a group share, and all saved state that is no part of a room.</summary>
[Manager(isUnique: false), ClosedToData]
public partial class SaveManager : ManagerBase
{
    public const string CommonSaveFileName = "CommonSave.json";
    public const string RoomExtension = ".room";
    public const string InitialIdentifiersExtension = ".ids";
    public const string ShareablesExtension = ".share";
    public const string ShareableTasksExtension = ".task";
    public const string ShareableTaskTextureExtension = ".tex2d";
    public const string RoomAppendedObjectsExtension = ".append";
    public const string RoomsFolderName = "Rooms";
    public const string SharableObjectsFolderName = "SharableObjects";

    /// <summary>The endings of the files that a reset keeps.</summary>
    public static readonly IReadOnlyList<string> IgnoredExtensions = [".json", ".asset", LOCK_ENDING];

    private const string LOCK_ENDING = ".lock";

    public bool saveEnabled = true;
    public SharingInfo? SharingInfo;
    public int CurrentListIndex; // of this app's entry in the sharing info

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

    /// <summary>The name of the save folder.</summary>
    public string RuntimeSharingVersion => $"{GameGroup}-{SharingVersion}";

    private static string AppIdentifier => Platform.Current.AppIdentifier;

    private SharingInfo.SaveInfo SaveInfoOrDefault => SaveInfo ?? new SharingInfo.SaveInfo();

    private string VersionFolder => $"{SaveFiles.Current.RootPath}/{RuntimeSharingVersion}";

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        AndroidSaveDataHandler.CopySaveFiles(RuntimeSharingVersion, CommonSaveFileName);
        LoadJsonFilesOrQuit();
        Debug.LogFramework(
            $"{GetType().Name} HandleAwake. Save enabled: {saveEnabled}. Share version: {SharingVersion} "
            + $"Build version: {BuildVersion}");
    }

    public string GetRootPath() => Created(_rootPath ??= VersionFolder);

    public string GetRoomsPath() => Created(_roomsPath ??= $"{GetRootPath()}/{RoomsFolderName}");

    public string GetSharablesPath() => Created(_sharablesPath ??= $"{GetRootPath()}/{SharableObjectsFolderName}");

    /// <summary>Returns this app's own folder. If that cannot be created, this is only logged.</summary>
    public string GetGamePath()
    {
        string path = _gamePath ??= $"{GetRootPath()}/{GameName}";
        try
        {
            Created(path);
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
        string folder = VersionFolder;
        if (SaveFiles.Current.DirectoryExists(folder))
        {
            Debug.Log($"{GetType().Name} Delete Save files from {folder}");
            DeleteTogether([.. Enumerable.Reverse(ListForDeletion(folder)).Where(IsWiped)]);
        }
        else
        {
            Debug.LogWarning($"##{GetType().Name} Can not delete save. Directory doesn't exist: {folder}");
        }
        LastLoadedRoom = "";
    }

    private static string Created(string folder)
    {
        if (!SaveFiles.Current.DirectoryExists(folder)) SaveFiles.Current.CreateDirectory(folder);
        return folder;
    }

    private static bool IsWiped(string file) =>
        !IgnoredExtensions.Any(ending => file.EndsWith(ending, StringComparison.OrdinalIgnoreCase));

    // In one transaction, so that no room stays behind: its things would have the same identifiers as those of the new world, and of two
    // such things one vanishes.
    private static void DeleteTogether(string[] files)
    {
        try
        {
            SaveTransaction.Run(() => Array.ForEach(files, SaveFiles.Current.DeleteFile));
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            // A transaction writes a list of its changes first, for which a full disk has no space.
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
