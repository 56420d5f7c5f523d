namespace Framework.Core.Managers;

public partial class SaveManager
{
    /// <summary>The state that this app keeps for itself. Its fields are the file's keys, in this order.</summary>
    public class UniqueData
    {
        public string? LastRoomName;
        public long DeleteAllIndex; // the shared count of resets, as this app last saw it
        public bool showMainMenuPhoneNotification;
        public string queuedTaskId = "";
        public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = [];
    }
}
