namespace Framework.Core.Managers;

public partial class SaveManager
{
    /// <summary>
    /// The saved state that this game keeps for itself. It is written into a JSON file, whose keys are these fields in this order. So no
    /// field may be renamed.
    /// </summary>
    public class UniqueData
    {
        public string? LastRoomName; // the room in which the child played last
        public long DeleteAllIndex; // how many resets of the world this game knows of
        public bool showMainMenuPhoneNotification;
        public string queuedTaskId = ""; // the phone task that waits to be started in the street; empty if there is none
        public List<ShareableVehicleTaskInfoJSON> savedPhoneTaskInfos = []; // the tasks that the phone offers in this game alone
    }
}
