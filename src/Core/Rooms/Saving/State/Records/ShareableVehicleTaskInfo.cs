namespace Framework.Core;

/// <summary>A task for a vehicle that the phone has called, and the game in whose street the vehicle is to appear.</summary>
public class ShareableVehicleTaskInfo(string taskId, string bundleId)
{
    public string taskId = taskId;
    public string bundleId = bundleId;

    public ShareableVehicleTaskInfo() : this("", "") { }
}
