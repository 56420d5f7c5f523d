using System.Globalization;

namespace Framework.Core.Managers;

// What the games that share a world tell each other: that the world was saved or reset, which builds have run, and which room to open next.
// All of this is in the common file.
//
// SaveIndex counts the saves, and DeleteAllIndex the resets. Each game remembers up to which save and which reset it knows the world. If
// the common file has another count, another game or window has saved or reset the world since.
public partial class SaveManager
{
    private long _knownSaveIndex; // the last save that this game knows of

    /// <summary>How often the world was reset, as of the last time that the common file was read.</summary>
    public long DeleteAllIndex => _commonData.DeleteAllIndex;

    /// <summary>The build of this game that last ran in this world; "0" if none has.</summary>
    public string JsonBuildVersion
    {
        get => RecordedBuild?.buildNumber ?? BuildVersionInfo.DEFAULT_BUILD_VERSION;
        set
        {
            // If this game has no record yet, the value is ignored, and the running build is recorded.
            if (RecordedBuild is { } recorded) recorded.buildNumber = value;
            else _commonData.buildVersionInfos.Add(new BuildVersionInfo(AppIdentifier, BuildVersion));
            SaveCommon();
        }
    }

    /// <summary>The name of the room that another game asked this one to open; empty if none did.</summary>
    public string GoToRoomNameJSON
    {
        get => _commonData.GoToRoomInfo.roomName;
        set => ChangeCommon(ref _commonData.GoToRoomInfo.roomName, value);
    }

    /// <summary>Where the camera starts in the room that another game asked for, as a fraction of the room's width.</summary>
    public float GoToRoomStartLocationJSON
    {
        get => _commonData.GoToRoomInfo.startLocation;
        set => ChangeCommon(ref _commonData.GoToRoomInfo.startLocation, value);
    }

    // Null if this game has never run in this world.
    private BuildVersionInfo? RecordedBuild => _commonData.buildVersionInfos.Find(info => info.bundleId == AppIdentifier);

    /// <summary>
    /// Tells the other games that this one is about to save a room. If the file cannot be written, this throws, and the room must not be
    /// saved.
    /// </summary>
    public void IncrementSaveIndex()
    {
        _commonData.SaveIndex++;
        try
        {
            JsonFile.Write(GetCommonPath(), PrepareCommonToWrite());
        }
        catch
        {
            // Otherwise the next change of the file would write the higher count, which would look like a save of another game.
            _commonData.SaveIndex--;
            throw;
        }
        UpdateSaveIndex();
    }

    /// <summary>Remembers that this game knows the world as it is after the last save.</summary>
    public void UpdateSaveIndex() => _knownSaveIndex = _commonData.SaveIndex;

    /// <summary>Reads the common file, and returns whether another game or window has saved a room since the last known save.</summary>
    public bool SaveFilesModified()
    {
        LoadCommon();
        return _commonData.SaveIndex != _knownSaveIndex;
    }

    /// <summary>Tells the other games that the world was reset.</summary>
    public void IncrementResetIndex()
    {
        _commonData.DeleteAllIndex++;
        _uniqueData.savedPhoneTaskInfos.Clear(); // the reset has deleted the files of these tasks
        SaveJsonFiles();
        UpdateResetIndex();
    }

    /// <summary>Records in the unique file that this game knows of all resets so far.</summary>
    public void UpdateResetIndex() => ChangeUnique(ref _uniqueData.DeleteAllIndex, _commonData.DeleteAllIndex);

    /// <summary>Reads both JSON files, and returns whether another game has reset the world since the last known reset.</summary>
    public bool GamesReseted()
    {
        LoadJsonFiles();
        return _commonData.DeleteAllIndex != _uniqueData.DeleteAllIndex;
    }

    /// <summary>
    /// Whether this build is newer than the one that last ran in this world. A new world has to be begun then, because the changed places
    /// show only in new worlds.
    /// </summary>
    /// <remarks>If the recorded build is no number, the file is damaged. The world is kept in that case.</remarks>
    public bool ShouldDeleteSave()
    {
        if (JsonBuildVersion == BuildVersionInfo.DEFAULT_BUILD_VERSION) return false;
        if (!int.TryParse(JsonBuildVersion, CultureInfo.InvariantCulture, out int recorded)) return false;
        return int.Parse(BuildVersion, CultureInfo.InvariantCulture) > recorded;
    }

    /// <summary>
    /// Records that the world is as new as this build, and as the builds of the other games. Otherwise each of them would begin a new world
    /// once more.
    /// </summary>
    public void RecordNewWorld()
    {
        foreach (BuildVersionInfo recorded in _commonData.buildVersionInfos)
        {
            if (SharingInfo.OrNone()?.GamesData.Find(game => game.Identifier == recorded.bundleId) is { } game)
                recorded.buildNumber = game.BuildVersion;
        }
        JsonBuildVersion = BuildVersion;
    }

    /// <summary>Records which room the game that is opened next shows first.</summary>
    /// <param name="startLocation">Where the camera starts, as a fraction of the room's width.</param>
    public void SetGoToRoomInfo(string roomName, float startLocation) =>
        ChangeCommon(ref _commonData.GoToRoomInfo, new AppNavGoToRoomInfo { roomName = roomName, startLocation = startLocation });

    /// <summary>Opens another game, which then shows a certain room first.</summary>
    /// <param name="noteRoom">Records that room with <see cref="SetGoToRoomInfo"/>.</param>
    /// <param name="openApp">Opens the other game, and returns whether it opens.</param>
    /// <returns>Whether the other game opens. If it doesn't, the record of the room is deleted.</returns>
    public bool OpenAppAtRoom(Action noteRoom, Func<bool> openApp)
    {
        Guarded.Call(noteRoom, this);
        if (openApp()) return true;
        Guarded.Call(() => GoToRoomNameJSON = "", this); // otherwise this game would open the room at its next start
        return false;
    }
}
