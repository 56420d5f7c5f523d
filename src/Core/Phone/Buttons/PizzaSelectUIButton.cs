namespace Framework.Core;

/// <summary>A button of the toy phone that orders one kind of pizza. A car then brings the pizza into the street.</summary>
public class PizzaSelectUIButton : PhoneSystemUIButton
{
    public const string PIZZA_TASK_ID = "pizza_vehicle";

    public int index; // the kind of pizza, as an index into the pizza car's boxes

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (ShouldBeDisabled(PIZZA_TASK_ID)) return;
        phoneUI.SetCurrentTaskId(PIZZA_TASK_ID);
        phoneUI.RunCurrentTask(bundleId: "", button: this); // the car asks the phone for this button, to learn the kind
        phoneUI.ShowDefaultScreen();
        phoneUI.Hide();
    }
}
