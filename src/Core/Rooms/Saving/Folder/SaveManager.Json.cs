using System.Globalization;

namespace Framework.Core.Managers;

// The two JSON files for all that belongs to no room: one is shared by all apps of the group, the other is this app's own. By counters in
// the shared file, the apps learn of each other's saves and resets.
public partial class SaveManager
{
    private readonly UniqueData uniqueJson = new();
    private readonly CommonData commonJson = new();
    private long currentSaveIndex; // the shared count of saves, as this app last wrote it or took note of it
    private bool createdJsonFile; // whether there was no shared file

    /// <summary>How often the world was reset, as of the last time that the shared file was read.</summary>
    public long DeleteAllIndex => commonJson.DeleteAllIndex;

    /// <summary>The build of this app that last ran on this save; "0" if none has.</summary>
    public string JsonBuildVersion
    {
        get => RecordedBuild?.buildNumber ?? BuildVersionInfo.DEFAULT_BUILD_VERSION;
        set
        {
            if (RecordedBuild is { } recorded) recorded.buildNumber = value;
            else commonJson.buildVersionInfos.Add(new BuildVersionInfo(AppIdentifier, BuildVersion));
            SaveCommon();
        }
    }

    /// <summary>The sharing version of the app that wrote the shared file last.</summary>
    public string? JsonSharingVersion
    {
        get
        {
            if (createdJsonFile) SaveCommon();
            return ReloadedCommon.JsonSharingVersion;
        }
        set => ChangeCommon(ref commonJson.JsonSharingVersion, value);
    }

    /// <summary>The room that another app asked this one to open; empty if none.</summary>
    public string GoToRoomNameJSON
    {
        get => commonJson.GoToRoomInfo.roomName;
        set => ChangeCommon(ref commonJson.GoToRoomInfo.roomName, value);
    }

    public float GoToRoomStartLocationJSON
    {
        get => commonJson.GoToRoomInfo.startLocation;
        set => ChangeCommon(ref commonJson.GoToRoomInfo.startLocation, value);
    }

    /// <summary>The room in which the child played last. Empty in a new world.</summary>
    public string LastLoadedRoom
    {
        get
        {
            Guarded.Call(LoadUnique, this);
            return uniqueJson.LastRoomName ?? "";
        }
        set => ChangeUnique(ref uniqueJson.LastRoomName, value);
    }

    private string UniquePath => $"{GetGamePath()}/{UniqueSaveFileName}";

    private BuildVersionInfo? RecordedBuild => commonJson.buildVersionInfos.Find(info => info.bundleId == AppIdentifier);

    /// <summary>
    /// The shared state, read anew from its file, which drops changes that were not written. If the file cannot be read, the state stays as
    /// it is.
    /// </summary>
    private CommonData ReloadedCommon
    {
        get
        {
            Guarded.Call(LoadCommon, this);
            return commonJson;
        }
    }

    public void LoadUnique()
    {
        if (JsonFile.TryLoad(UniquePath, uniqueJson)) uniqueJson.savedPhoneTaskInfos.RemoveAll(task => task is null);
        else SaveUnique();
    }

    public void LoadCommon()
    {
        if (JsonFile.TryLoad(GetCommonPath(), commonJson))
        {
            commonJson.DropNulls();
            return;
        }
        JsonFile.WriteOrLog(GetCommonPath(), commonJson);
        createdJsonFile = true;
    }

    public void LoadJsonFiles()
    {
        LoadUnique();
        LoadCommon();
    }

    /// <summary>Writes this app's own file. If the disk refuses, this is only logged, and the old file stays.</summary>
    public void SaveUnique() => JsonFile.WriteOrLog(UniquePath, uniqueJson);

    /// <summary>Writes the shared file. If the disk refuses, this is only logged, and the old file stays.</summary>
    public void SaveCommon() => JsonFile.WriteOrLog(GetCommonPath(), PrepareCommonToWrite());

    public void SaveJsonFiles()
    {
        SaveUnique();
        SaveCommon();
    }

    /// <summary>Writes a record of another manager into a shared file of its own, which is named by the key.</summary>
    /// <returns>The message of the error, or an empty text if there was none.</returns>
    public string SaveCustomJson(string key, object record) => MessageOf(() => JsonFile.Write(CustomPath(key), record));

    /// <summary>Reads a record that was written by <see cref="SaveCustomJson"/>.</summary>
    /// <returns>The message of the error, or an empty text if there was none.</returns>
    public string LoadCustomJson(string key, object record) => MessageOf(() =>
    {
        string sharedFile = CustomPath(key);
        string ownFile = $"{GetGamePath()}{key}.json"; // in old worlds, each app has a file of its own
        string file = SaveFiles.Current.FileExists(sharedFile) ? sharedFile : ownFile;
        Json.Overwrite(SaveFiles.Current.ReadAllText(file), record);
    });

    /// <summary>
    /// Tells the other apps that this one is about to save a room. If that is not possible, this throws, and the room must not be saved.
    /// </summary>
    public void IncrementSaveIndex()
    {
        commonJson.SaveIndex++;
        try
        {
            JsonFile.Write(GetCommonPath(), PrepareCommonToWrite());
        }
        catch
        {
            // The count must not stay raised. Written later, together with something else, it would look like a save of another app.
            commonJson.SaveIndex--;
            throw;
        }
        UpdateSaveIndex();
    }

    /// <summary>Takes note of all saves so far.</summary>
    public void UpdateSaveIndex() => currentSaveIndex = commonJson.SaveIndex;

    /// <summary>Whether another app has saved a room since this one last saved one or took note of the saves.</summary>
    public bool SaveFilesModified()
    {
        LoadCommon();
        return commonJson.SaveIndex != currentSaveIndex;
    }

    /// <summary>Tells the other apps that the world was reset.</summary>
    public void IncrementResetIndex()
    {
        commonJson.DeleteAllIndex++;
        uniqueJson.savedPhoneTaskInfos.Clear();
        SaveJsonFiles();
        UpdateResetIndex();
    }

    /// <summary>Takes note of all resets so far.</summary>
    public void UpdateResetIndex() => ChangeUnique(ref uniqueJson.DeleteAllIndex, commonJson.DeleteAllIndex);

    /// <summary>Whether another app has reset the world since this one last took note of the resets.</summary>
    public bool GamesReseted()
    {
        LoadJsonFiles();
        return commonJson.DeleteAllIndex != uniqueJson.DeleteAllIndex;
    }

    /// <summary>Whether this build is newer than the one that last ran on this save, so that a new world has to be begun.</summary>
    /// <remarks>If the recorded build is no number, the file is damaged. The game starts all the same then, and the world stays.</remarks>
    public bool ShouldDeleteSave() => JsonBuildVersion != BuildVersionInfo.DEFAULT_BUILD_VERSION
        && int.TryParse(JsonBuildVersion, CultureInfo.InvariantCulture, out int recorded)
        && int.Parse(BuildVersion, CultureInfo.InvariantCulture) > recorded;

    /// <summary>
    /// Records that the world is as new as this build, and as the builds of the other apps in the group. Otherwise each of these would
    /// begin a new world once more.
    /// </summary>
    public void RecordNewWorld()
    {
        foreach (BuildVersionInfo recorded in commonJson.buildVersionInfos)
        {
            if (SharingInfo.OrNone()?.GamesData?.Find(app => app.Identifier == recorded.bundleId) is { } app)
                recorded.buildNumber = app.BuildVersion;
        }
        JsonBuildVersion = BuildVersion;
    }

    /// <summary>Notes which room the next app of the group is to open.</summary>
    public void SetGoToRoomInfo(string roomName, float startLocation) =>
        ChangeCommon(ref commonJson.GoToRoomInfo, new AppNavGoToRoomInfo { roomName = roomName, startLocation = startLocation });

    /// <summary>Notes a room for another app, and opens that app. Returns false if it doesn't open.</summary>
    public bool OpenAppAtRoom(Action noteRoom, Func<bool> openApp)
    {
        Guarded.Call(noteRoom, this);
        if (openApp()) return true;
        Guarded.Call(() => GoToRoomNameJSON = "", this); // or this app would open the room at its next start
        return false;
    }

    private static string MessageOf(Action attempt)
    {
        try
        {
            attempt();
            return "";
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    // If the game went on without these files, it would take the world for a new one, and write over them.
    private void LoadJsonFilesOrQuit()
    {
        try
        {
            LoadJsonFiles();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Platform.Current.Abort($"the saved world cannot be read. {error.Message}");
            throw;
        }
    }

    // The file is named after the core app's folder, and lies beside that.
    private string CustomPath(string key) =>
        $"{GetRootPath()}/{SharingInfo.OrNone()?.GetSaveInfoWithIndex(0)?.GameName ?? GameName}{key}.json";

    private CommonData PrepareCommonToWrite()
    {
        commonJson.JsonSharingVersion = SharingVersion;
        commonJson.phoneTasksInfo.Clear();
        return commonJson;
    }

    private void ChangeCommon<T>(ref T field, T value)
    {
        field = value;
        SaveCommon();
    }

    private void ChangeUnique<T>(ref T field, T value)
    {
        field = value;
        SaveUnique();
    }
}
