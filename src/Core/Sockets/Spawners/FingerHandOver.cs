namespace Framework.Extensions;

/// <summary>Puts items that a dispenser hands out into the finger that has asked for them.</summary>
internal static class FingerHandOver
{
    /// <summary>Makes the finger that presses a dispenser's button hold an item instead.</summary>
    public static void HandFingerOver(this Component source, Clickable? button, Draggable item)
    {
        if (ManagerRunner.Find<InputManager>() is not { } input)
            Debug.LogError($"{source.GetType().Name} could not find input manager. Find a framework dev! Obj: {source.Name}");
        else if (button != null && input.SwitchInput(button, item, button.Transform.Position))
            item.ComeToFinger(input.FindFingerOn(item));
    }
}
