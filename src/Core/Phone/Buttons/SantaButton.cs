namespace Framework.Core;

/// <summary>The toy phone's button that calls Santa's flying sleigh into the street.</summary>
[Saved]
public class SantaButton : PhoneSystemUIButton
{
    public const string SANTA_TASK_ID = "santa_sleigh_vehicle";
    public const string VQ1_BUNDLE_ID = "talloway.home"; // the identifier of the game in whose street the sleigh lands

    protected override void WhenEnabled()
    {
        if (ShouldBeDisabled(SANTA_TASK_ID)) Disable();
        else Enable();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (ShouldBeDisabled(SANTA_TASK_ID)) return; // a vehicle may have come since the button was shown
        ServicesManager.SendEvent("phone", new AnalyticsParameter("task", SANTA_TASK_ID)); // for the usage statistics
        phoneUI.SetCurrentTaskId(SANTA_TASK_ID);
        phoneUI.RunCurrentTask(VQ1_BUNDLE_ID, button: this);
        phoneUI.Hide();
    }
}
