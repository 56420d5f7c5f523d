namespace Framework.Core;

/// <summary>A vehicle's errand that has not ended, and the app that it is for.</summary>
public class ShareableVehicleTaskInfo(string taskId, string bundleId)
{
    public string taskId = taskId;
    public string bundleId = bundleId;

    public ShareableVehicleTaskInfo() : this("", "") { }
}
