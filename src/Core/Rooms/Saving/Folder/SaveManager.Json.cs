namespace Framework.Core.Managers;

// Reads and writes the two JSON files with all saved state that belongs to no room. The common file belongs to all games that share a
// world, and the unique file to this game alone.
//
// Both are also kept in memory. Most properties return what is in memory, which is read at the start and after each pause. Those that must
// know what another game or window has written meanwhile read the file again.
public partial class SaveManager
{
    private readonly UniqueData _uniqueData = new(); // as in the unique file
    private readonly CommonData _commonData = new(); // as in the common file
    private bool _createdCommonFile; // whether there was no common file before this game

    /// <summary>The sharing version of the game that wrote the common file last.</summary>
    public string? JsonSharingVersion
    {
        get
        {
            if (_createdCommonFile) SaveCommon(); // LoadCommon creates the file without a version, and this adds it
            return ReloadCommon().JsonSharingVersion;
        }
        set => ChangeCommon(ref _commonData.JsonSharingVersion, value);
    }

    /// <summary>The room in which the child played last. Empty in a new world.</summary>
    public string LastLoadedRoom
    {
        get
        {
            Guarded.Call(LoadUnique, this);
            return _uniqueData.LastRoomName ?? "";
        }
        set => ChangeUnique(ref _uniqueData.LastRoomName, value);
    }

    private string UniquePath => $"{GetGamePath()}/{UniqueSaveFileName}";

    /// <summary>Reads the unique file. If there is none, writes one.</summary>
    public void LoadUnique()
    {
        if (JsonFile.TryLoad(UniquePath, _uniqueData)) _uniqueData.savedPhoneTaskInfos.RemoveAll(task => task is null);
        else SaveUnique();
    }

    /// <summary>Reads the common file. If there is none, writes one.</summary>
    public void LoadCommon()
    {
        if (JsonFile.TryLoad(GetCommonPath(), _commonData))
        {
            _commonData.DropNulls();
            return;
        }
        JsonFile.WriteOrLog(GetCommonPath(), _commonData);
        _createdCommonFile = true;
    }

    public void LoadJsonFiles()
    {
        LoadUnique();
        LoadCommon();
    }

    /// <summary>Writes the unique file. If the disk refuses, this is only logged, and the old file stays.</summary>
    public void SaveUnique() => JsonFile.WriteOrLog(UniquePath, _uniqueData);

    /// <summary>Writes the common file. If the disk refuses, this is only logged, and the old file stays.</summary>
    public void SaveCommon() => JsonFile.WriteOrLog(GetCommonPath(), PrepareCommonToWrite());

    public void SaveJsonFiles()
    {
        SaveUnique();
        SaveCommon();
    }

    /// <summary>Writes a record of another manager into a file of its own, which all games share.</summary>
    /// <param name="key">The name of the record, which becomes a part of the file's name.</param>
    /// <param name="record">An object whose fields are written as JSON.</param>
    /// <returns>The message of the error, or an empty text if there was none.</returns>
    public string SaveCustomJson(string key, object record) => MessageOf(() => JsonFile.Write(CustomPath(key), record));

    /// <summary>Reads a record that was written by <see cref="SaveCustomJson"/>.</summary>
    /// <param name="key">The name of the record.</param>
    /// <param name="record">Receives the values.</param>
    /// <returns>The message of the error, or an empty text if there was none.</returns>
    public string LoadCustomJson(string key, object record) => MessageOf(() =>
    {
        string sharedFile = CustomPath(key);
        string ownFile = $"{GetGamePath()}{key}.json"; // in old worlds, each game has such a file beside its folder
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

    // The file lies beside the folder of the core game, and its name begins with that of this folder.
    private string CustomPath(string key)
    {
        string coreGameName = SharingInfo.OrNone()?.GetSaveInfoWithIndex(0)?.GameName ?? GameName;
        return $"{GetRootPath()}/{coreGameName}{key}.json";
    }

    /// <summary>
    /// Reads the common file again, and returns what is in it. Changes that were not written yet are lost. If the file cannot be read,
    /// returns what is in memory.
    /// </summary>
    private CommonData ReloadCommon()
    {
        Guarded.Call(LoadCommon, this);
        return _commonData;
    }

    // Brings up to date what depends on this game, and returns the data.
    private CommonData PrepareCommonToWrite()
    {
        _commonData.JsonSharingVersion = SharingVersion;
        _commonData.phoneTasksInfo.Clear(); // files of earlier releases may have some
        return _commonData;
    }

    /// <summary>Changes a field of <see cref="_commonData"/>, and writes the common file.</summary>
    private void ChangeCommon<T>(ref T field, T value)
    {
        field = value;
        SaveCommon();
    }

    /// <summary>Changes a field of <see cref="_uniqueData"/>, and writes the unique file.</summary>
    private void ChangeUnique<T>(ref T field, T value)
    {
        field = value;
        SaveUnique();
    }
}
