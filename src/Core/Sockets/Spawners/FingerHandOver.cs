namespace Framework.Extensions;

internal static class FingerHandOver
{
    /// <summary>The finger that presses a dispenser's button holds the item from now on.</summary>
    public static void HandFingerOver(this Component source, Clickable? button, Draggable item)
    {
        if (ManagerRunner.Find<InputManager>() is not { } input)
            Debug.LogError($"{source.GetType().Name} could not find input manager. Find a framework dev! Obj: {source.Name}");
        else if (button != null && input.SwitchInput(button, item, button.Transform.Position))
            item.ComeToFinger(input.FindFingerOn(item));
    }
}
