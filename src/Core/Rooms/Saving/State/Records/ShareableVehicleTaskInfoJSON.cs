namespace Framework.Core;

/// <summary>A task that the toy phone offers, and the button for it. Most tasks call a vehicle; others start a small game.</summary>
public class ShareableVehicleTaskInfoJSON(string taskId, string bundleId, ScreenType gotoScreenType, bool showIntermediaryScreen)
{
    public string taskId = taskId;
    public string bundleId = bundleId; // the identifier of the game that the task belongs to; empty if it belongs to all

    // In a saved list, this is the phone's screen that has the button. For the button itself, it is the screen that the button opens.
    public ScreenType gotoScreenType = gotoScreenType;

    public bool showIntermediaryScreen = showIntermediaryScreen; // whether the task starts only from the screen that the button opens

    // For reading a file, whose values replace these.
    public ShareableVehicleTaskInfoJSON() : this("", "", ScreenType.None, false) { }
}
