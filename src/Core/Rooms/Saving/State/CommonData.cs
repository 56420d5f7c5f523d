namespace Framework.Core;

/// <summary>The saved state that all apps of a group share. The fields are the keys of its JSON file, in this order.</summary>
public class CommonData
{
    public long DeleteAllIndex; // how often the world was reset
    public long SaveIndex; // how often a room was saved
    public string? JsonSharingVersion;
    public AppNavGoToRoomInfo GoToRoomInfo = new();
    public List<BuildVersionInfo> buildVersionInfos = [];
    public List<DailyGiftInfo> dailyGiftIndexes = [];
    public bool IsDayTime = true;
    public int weatherStateIndex;
    public SkinBoughtInfo[] boughtSkins = [];
    public FlatLightRoomAmbientInfo[] roomAmbients = [];
    public SkinStateInfo[] skinStateInfos = [];
    public List<string> gotSkinsFromGames = [];
    public List<string> roomsWithSkins = [];
    public List<UnlockedDraggableStatus> unlockedDraggablesStatus = [];
    public List<ShareableVehicleTaskInfo> shareableVehicleTasksInfos = [];
    public List<PhoneTaskInfo> phoneTasksInfo = []; // always empty; only the save format asks for it
    public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = [];
    public List<string> phoneTaskVehiclesCalled = [];
    public List<PhoneMiniGameHighscoresInfo> phoneMiniGameHighscoresInfo = [];
    public string? metroDestinationBundleId;

    /// <summary>Removes nulls from the lists, for a file that another program has changed may have some.</summary>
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
