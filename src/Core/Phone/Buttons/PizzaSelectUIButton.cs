namespace Framework.Core;

/// <summary>Orders one kind of pizza.</summary>
public class PizzaSelectUIButton : PhoneSystemUIButton
{
    public const string PIZZA_TASK_ID = "pizza_vehicle";

    public int index; // among the boxes that the pizza car carries

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (ShouldBeDisabled(PIZZA_TASK_ID)) return;
        phoneUI.SetCurrentTaskId(PIZZA_TASK_ID);
        phoneUI.RunCurrentTask("", this);
        phoneUI.ShowDefaultScreen();
        phoneUI.Hide();
    }
}
