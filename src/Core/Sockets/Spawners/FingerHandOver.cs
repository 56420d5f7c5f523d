namespace Framework.Extensions;

/// <summary>Puts an item that comes out of a dispenser, such as a jar, into the finger that has pressed the dispenser.</summary>
internal static class FingerHandOver
{
    /// <summary>
    /// Makes the finger that presses a dispenser's button hold an item instead. If no finger does, the item stays where it is.
    /// </summary>
    public static void GiveToFingerOn(this Component dispenser, Clickable? button, Draggable item)
    {
        if (ManagerRunner.Find<InputManager>() is not { } input)
        {
            Debug.LogError($"{dispenser.GetType().Name} could not find input manager. Find a framework dev! Obj: {dispenser.Name}");
            return;
        }
        bool isInFinger = button != null && input.SwitchInput(button, item, button.Transform.Position);
        if (isInFinger) item.ComeToFinger(input.FindFingerOn(item));
    }
}
