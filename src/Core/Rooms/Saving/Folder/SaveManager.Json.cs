using System.Globalization;

namespace Framework.Core.Managers;

// The two JSON files, and the counters in them by which the apps of a group learn of each other's saves and resets.
public partial class SaveManager
{
    private readonly UniqueData uniqueJson = new();
    private readonly CommonData commonJson = new();
    private long currentSaveIndex; // the shared index as this app last wrote or acknowledged it
    private bool createdJsonFile;

    /// <summary>How often the group's world was reset, as last read.</summary>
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

    /// <summary>Where the child played last; empty in a new world.</summary>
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
    /// The shared state as it is on disk now: changes that were not written are dropped. If it can't be read, as it was.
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

    /// <summary>Writes this app's file. If the disk refuses, that is logged and the old file stays.</summary>
    public void SaveUnique() => JsonFile.WriteOrLog(UniquePath, uniqueJson);

    /// <summary>Writes the shared file. If the disk refuses, that is logged and the old file stays.</summary>
    public void SaveCommon() => JsonFile.WriteOrLog(GetCommonPath(), StampedCommon());

    public void SaveJsonFiles()
    {
        SaveUnique();
        SaveCommon();
    }

    /// <summary>Keeps a record of another manager under a key, for all apps; gives the error's message, or "" on success.</summary>
    public string SaveCustomJson(string key, object record) => MessageOf(() => JsonFile.Write(CustomPath(key), record));

    /// <summary>Overwrites a record with what is kept under a key; gives the error's message, or "" on success.</summary>
    public string LoadCustomJson(string key, object record) => MessageOf(() =>
    {
        // Which each app once had.
        string shared = CustomPath(key);
        string own = $"{GetGamePath()}{key}.json";
        Json.Overwrite(SaveFiles.Current.ReadAllText(SaveFiles.Current.FileExists(shared) ? shared : own), record);
    });

    /// <summary>Tells the other apps of the save that follows. Throws if it cannot, for then that save must not happen.</summary>
    public void IncrementSaveIndex()
    {
        commonJson.SaveIndex++;
        try
        {
            JsonFile.Write(GetCommonPath(), StampedCommon());
        }
        catch
        {
            // Written later along with something else, it would look like the save of another app.
            commonJson.SaveIndex--;
            throw;
        }
        UpdateSaveIndex();
    }

    public void UpdateSaveIndex() => currentSaveIndex = commonJson.SaveIndex;

    /// <summary>Whether another app has saved since this one last did or took note.</summary>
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

    public void UpdateResetIndex() => ChangeUnique(ref uniqueJson.DeleteAllIndex, commonJson.DeleteAllIndex);

    /// <summary>Whether another app has reset the world since this one last took note.</summary>
    public bool GamesReseted()
    {
        LoadJsonFiles();
        return commonJson.DeleteAllIndex != uniqueJson.DeleteAllIndex;
    }

    /// <summary>Whether this build is newer than the one that last ran on this save, and so asks for a new world.</summary>
    /// <remarks>A recorded build that is no number is damage, which must cost neither the start nor the world.</remarks>
    public bool ShouldDeleteSave() => JsonBuildVersion != BuildVersionInfo.DEFAULT_BUILD_VERSION
        && int.TryParse(JsonBuildVersion, CultureInfo.InvariantCulture, out int recorded)
        && int.Parse(BuildVersion, CultureInfo.InvariantCulture) > recorded;

    /// <summary>
    /// Notes that the world was laid by this build, for the other apps of the group too: they have the same, and would else
    /// each lay it anew once more.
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

    /// <summary>Asks the next app of the group to open this room.</summary>
    public void SetGoToRoomInfo(string roomName, float startLocation) =>
        ChangeCommon(ref commonJson.GoToRoomInfo, new AppNavGoToRoomInfo { roomName = roomName, startLocation = startLocation });

    /// <summary>
    /// Opens another app at the room that is noted for it. If that app doesn't start, the note goes, or this one would go
    /// there when it is next opened.
    /// </summary>
    public bool OpenAppAtRoom(Action noteRoom, Func<bool> openApp)
    {
        Guarded.Call(noteRoom, this);
        if (openApp()) return true;
        Guarded.Call(() => GoToRoomNameJSON = "", this);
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

    // Without them the game would take the world for a new one, and write that down.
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

    // Beside the core app's folder, not in it.
    private string CustomPath(string key) =>
        $"{GetRootPath()}/{SharingInfo.OrNone()?.GetSaveInfoWithIndex(0)?.GameName ?? GameName}{key}.json";

    private CommonData StampedCommon()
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
