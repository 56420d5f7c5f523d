namespace Framework.Core;

/// <summary>
/// The saved state that belongs to no room, and that all games of a group share. <see cref="SaveManager"/> writes it into a JSON file,
/// whose keys are these fields in this order. So no field may be renamed.
/// </summary>
public class CommonData
{
    public long DeleteAllIndex; // how often the world was reset
    public long SaveIndex; // how often a room was saved
    public string? JsonSharingVersion; // of the game that wrote the file last
    public AppNavGoToRoomInfo GoToRoomInfo = new();
    public List<BuildVersionInfo> buildVersionInfos = []; // one for each game
    public List<DailyGiftInfo> dailyGiftIndexes = []; // one for each game
    public bool IsDayTime = true;
    public int weatherStateIndex;
    public SkinBoughtInfo[] boughtSkins = []; // they stay here when they are delivered
    public FlatLightRoomAmbientInfo[] roomAmbients = []; // one for each room
    public SkinStateInfo[] skinStateInfos = []; // one for each thing that has skins
    public List<string> gotSkinsFromGames = []; // the bundle ids of the games that have given their skins
    public List<string> roomsWithSkins = []; // the names of the rooms to which skins were delivered
    public List<UnlockedDraggableStatus> unlockedDraggablesStatus = [];
    public List<ShareableVehicleTaskInfo> shareableVehicleTasksInfos = []; // vehicles that were called and have not ended their errand
    public List<PhoneTaskInfo> phoneTasksInfo = []; // always empty; only the save format asks for this field
    public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = []; // the tasks that the phone offers in every game
    public List<string> phoneTaskVehiclesCalled = []; // the ids of the tasks whose vehicle was called at least once
    public List<PhoneMiniGameHighscoresInfo> phoneMiniGameHighscoresInfo = [];
    public string? metroDestinationBundleId; // the game to which somebody travels by metro

    /// <summary>Removes nulls, which a file may contain that another program has changed.</summary>
    internal void DropNulls()
    {
        GoToRoomInfo ??= new();
        boughtSkins = [.. boughtSkins.OfType<SkinBoughtInfo>()];
        roomAmbients = [.. roomAmbients.OfType<FlatLightRoomAmbientInfo>()];
        skinStateInfos = [.. skinStateInfos.OfType<SkinStateInfo>()];
        IList[] lists =
        [
            buildVersionInfos, dailyGiftIndexes, unlockedDraggablesStatus, shareableVehicleTasksInfos, savedPhoneTaskInfos,
            phoneMiniGameHighscoresInfo,
        ];
        foreach (IList list in lists)
        {
            while (list.Contains(null)) list.Remove(null);
        }
    }
}
