namespace Framework.Extensions;

/// <summary>Puts an item that comes out of a dispenser, such as a jar, into the finger that has pressed the dispenser.</summary>
internal static class FingerHandOver
{
    /// <summary>Makes the finger that presses a dispenser's button hold an item instead of the button.</summary>
    /// <param name="source">The dispenser, which is named if there is an error.</param>
    public static void HandFingerOver(this Component source, Clickable? button, Draggable item)
    {
        if (ManagerRunner.Find<InputManager>() is not { } input)
            Debug.LogError($"{source.GetType().Name} could not find input manager. Find a framework dev! Obj: {source.Name}");
        else if (button != null && input.SwitchInput(button, item, button.Transform.Position))
            item.ComeToFinger(input.FindFingerOn(item));
    }
}
