namespace Framework.Core;

/// <summary>A vehicle that the toy phone has called, and that has not ended its errand yet.</summary>
public class ShareableVehicleTaskInfo(string taskId, string bundleId)
{
    public string taskId = taskId; // names the vehicle
    public string bundleId = bundleId; // the identifier of the game in whose street the vehicle is to appear

    // For reading a file, whose values replace these.
    public ShareableVehicleTaskInfo() : this("", "") { }
}
