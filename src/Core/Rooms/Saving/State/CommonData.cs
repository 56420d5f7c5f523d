namespace Framework.Core;

/// <summary>The state that all apps of a group share. Its fields are the file's keys, in this order.</summary>
public class CommonData
{
    public long DeleteAllIndex; // counts the resets
    public long SaveIndex; // counts the saves of rooms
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
    public List<PhoneTaskInfo> phoneTasksInfo = []; // obsolete: always written empty
    public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = [];
    public List<string> phoneTaskVehiclesCalled = [];
    public List<PhoneMiniGameHighscoresInfo> phoneMiniGameHighscoresInfo = [];
    public string? metroDestinationBundleId;

    /// <summary>Another program may have written null where a record belongs.</summary>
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
