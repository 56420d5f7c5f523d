namespace Framework.Core;

/// <summary>A task that the phone offers, and the screen that lists it.</summary>
public class ShareableVehicleTaskInfoJSON(string taskId, string bundleId, ScreenType gotoScreenType, bool showIntermediaryScreen)
{
    public string taskId = taskId;
    public string bundleId = bundleId;
    public ScreenType gotoScreenType = gotoScreenType;
    public bool showIntermediaryScreen = showIntermediaryScreen;

    public ShareableVehicleTaskInfoJSON() : this("", "", ScreenType.None, false) { }
}
