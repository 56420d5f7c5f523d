using System.Globalization;

namespace Framework.Core.Managers;

// What the games that share a world tell each other: that the world was saved or reset, which builds have run, and which room to open next.
// All of this is in the JSON file that they share.
//
// Saves and resets are counted there. A game remembers the counts that it knows of. A higher count in the file means that another game or
// window has saved or reset the world since.
public partial class SaveManager
{
    private long currentSaveIndex; // the count of saves that this game knows of

    /// <summary>The count of resets, as of the last time that the shared file was read.</summary>
    public long DeleteAllIndex => commonJson.DeleteAllIndex;

    /// <summary>The build of this game that last ran in this world; "0" if none has.</summary>
    public string JsonBuildVersion
    {
        get => RecordedBuild?.buildNumber ?? BuildVersionInfo.DEFAULT_BUILD_VERSION;
        set
        {
            // The first record is always that of the running build, whatever the value.
            if (RecordedBuild is { } recorded) recorded.buildNumber = value;
            else commonJson.buildVersionInfos.Add(new BuildVersionInfo(AppIdentifier, BuildVersion));
            SaveCommon();
        }
    }

    /// <summary>The name of the room that another game asked this one to open; empty if none did.</summary>
    public string GoToRoomNameJSON
    {
        get => commonJson.GoToRoomInfo.roomName;
        set => ChangeCommon(ref commonJson.GoToRoomInfo.roomName, value);
    }

    /// <summary>Where the camera starts in the room that another game asked for, as a fraction of the room's width.</summary>
    public float GoToRoomStartLocationJSON
    {
        get => commonJson.GoToRoomInfo.startLocation;
        set => ChangeCommon(ref commonJson.GoToRoomInfo.startLocation, value);
    }

    private BuildVersionInfo? RecordedBuild => commonJson.buildVersionInfos.Find(info => info.bundleId == AppIdentifier);

    /// <summary>
    /// Tells the other games that this one is about to save a room. If the file cannot be written, this throws, and the room must not be
    /// saved.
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
            // Otherwise the next change of the file would write the higher count, which would look like a save of another game.
            commonJson.SaveIndex--;
            throw;
        }
        UpdateSaveIndex();
    }

    /// <summary>Remembers that this game knows of all saves so far.</summary>
    public void UpdateSaveIndex() => currentSaveIndex = commonJson.SaveIndex;

    /// <summary>Reads the shared file, and returns whether another game or window has saved a room since.</summary>
    public bool SaveFilesModified()
    {
        LoadCommon();
        return commonJson.SaveIndex != currentSaveIndex;
    }

    /// <summary>Tells the other games that the world was reset.</summary>
    public void IncrementResetIndex()
    {
        commonJson.DeleteAllIndex++;
        uniqueJson.savedPhoneTaskInfos.Clear();
        SaveJsonFiles();
        UpdateResetIndex();
    }

    /// <summary>Records in this game's own file that it knows of all resets so far.</summary>
    public void UpdateResetIndex() => ChangeUnique(ref uniqueJson.DeleteAllIndex, commonJson.DeleteAllIndex);

    /// <summary>Reads both JSON files, and returns whether another game has reset the world since.</summary>
    public bool GamesReseted()
    {
        LoadJsonFiles();
        return commonJson.DeleteAllIndex != uniqueJson.DeleteAllIndex;
    }

    /// <summary>Whether this build is newer than the one that last ran in this world, so that a new world has to be begun.</summary>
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
        foreach (BuildVersionInfo recorded in commonJson.buildVersionInfos)
        {
            if (SharingInfo.OrNone()?.GamesData?.Find(game => game.Identifier == recorded.bundleId) is { } game)
                recorded.buildNumber = game.BuildVersion;
        }
        JsonBuildVersion = BuildVersion;
    }

    /// <summary>Records which room the game that is opened next shows first.</summary>
    /// <param name="startLocation">Where the camera starts, as a fraction of the room's width.</param>
    public void SetGoToRoomInfo(string roomName, float startLocation) =>
        ChangeCommon(ref commonJson.GoToRoomInfo, new AppNavGoToRoomInfo { roomName = roomName, startLocation = startLocation });

    /// <summary>Records a room for another game, and opens that game.</summary>
    /// <param name="noteRoom">Calls <see cref="SetGoToRoomInfo"/>.</param>
    /// <param name="openApp">Opens the other game, and returns whether it opens.</param>
    /// <returns>Whether the other game opens. If it doesn't, the record is deleted.</returns>
    public bool OpenAppAtRoom(Action noteRoom, Func<bool> openApp)
    {
        Guarded.Call(noteRoom, this);
        if (openApp()) return true;
        Guarded.Call(() => GoToRoomNameJSON = "", this); // or this game would open the room at its next start
        return false;
    }
}
