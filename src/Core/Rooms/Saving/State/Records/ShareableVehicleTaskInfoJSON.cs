namespace Framework.Core;

/// <summary>A task that the toy phone offers, such as calling a taxi.</summary>
public class ShareableVehicleTaskInfoJSON(string taskId, string bundleId, ScreenType gotoScreenType, bool showIntermediaryScreen)
{
    public string taskId = taskId;
    public string bundleId = bundleId;
    public ScreenType gotoScreenType = gotoScreenType; // in a saved list: the phone's screen that shows the button of this task
    public bool showIntermediaryScreen = showIntermediaryScreen; // whether that button opens another screen, whose buttons start the task

    public ShareableVehicleTaskInfoJSON() : this("", "", ScreenType.None, false) { }
}
