namespace Framework.Core.Managers;

public partial class SaveManager
{
    /// <summary>The saved state that this app keeps for itself. The fields are the keys of its JSON file, in this order.</summary>
    public class UniqueData
    {
        public string? LastRoomName;
        public long DeleteAllIndex; // how many resets of the world this app knows of
        public bool showMainMenuPhoneNotification;
        public string queuedTaskId = "";
        public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = [];
    }
}
