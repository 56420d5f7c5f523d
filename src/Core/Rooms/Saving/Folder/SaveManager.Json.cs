namespace Framework.Core.Managers;

// Reads and writes the two JSON files for all saved state that belongs to no room. All games that share a world also share one of the
// files; the other file belongs to this game alone. Both are kept in memory as well.
public partial class SaveManager
{
    private readonly UniqueData uniqueJson = new(); // this game's own file
    private readonly CommonData commonJson = new(); // the shared file
    private bool createdJsonFile; // whether this game has created the shared file

    /// <summary>The sharing version of the game that wrote the shared file last.</summary>
    public string? JsonSharingVersion
    {
        get
        {
            if (createdJsonFile) SaveCommon();
            return ReloadedCommon.JsonSharingVersion;
        }
        set => ChangeCommon(ref commonJson.JsonSharingVersion, value);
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

    /// <summary>
    /// The shared state, after reading its file once more. Changes that were not written yet are lost by this. If the file cannot be
    /// read, the state stays as it is.
    /// </summary>
    private CommonData ReloadedCommon
    {
        get
        {
            Guarded.Call(LoadCommon, this);
            return commonJson;
        }
    }

    /// <summary>Reads this game's own file. If there is none, writes one.</summary>
    public void LoadUnique()
    {
        if (JsonFile.TryLoad(UniquePath, uniqueJson)) uniqueJson.savedPhoneTaskInfos.RemoveAll(task => task is null);
        else SaveUnique();
    }

    /// <summary>Reads the shared file. If there is none, writes one.</summary>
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

    /// <summary>Writes this game's own file. If the disk refuses, this is only logged, and the old file stays.</summary>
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
        string ownFile = $"{GetGamePath()}{key}.json"; // in old worlds, each game has a file of its own
        string file = SaveFiles.Current.FileExists(sharedFile) ? sharedFile : ownFile;
        Json.Overwrite(SaveFiles.Current.ReadAllText(file), record);
    });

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

    // The name begins with that of the core game's folder, and the file lies beside this folder.
    private string CustomPath(string key) =>
        $"{GetRootPath()}/{SharingInfo.OrNone()?.GetSaveInfoWithIndex(0)?.GameName ?? GameName}{key}.json";

    private CommonData PrepareCommonToWrite()
    {
        commonJson.JsonSharingVersion = SharingVersion;
        commonJson.phoneTasksInfo.Clear(); // files of earlier releases may have some
        return commonJson;
    }

    /// <summary>Changes a field of <see cref="commonJson"/>, and writes the shared file.</summary>
    private void ChangeCommon<T>(ref T field, T value)
    {
        field = value;
        SaveCommon();
    }

    /// <summary>Changes a field of <see cref="uniqueJson"/>, and writes this game's own file.</summary>
    private void ChangeUnique<T>(ref T field, T value)
    {
        field = value;
        SaveUnique();
    }
}
