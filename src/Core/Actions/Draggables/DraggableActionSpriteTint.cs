namespace Framework.Actions;

/// <summary>Lets a thing change its colour, such as a lamp that glows while it is in its holder.</summary>
[Saved]
public class DraggableActionSpriteTint : TimedDraggableAction
{
    public ActionModuleSpriteTint tint = new(); // the colours, and whether they change again and again

    protected override ActionModule Effect => tint ??= new(); // null if a save file lacks it

    public void SetExecuteColor(Color color) => tint.executeValue = color;

    public void SetRevertColor(Color color) => tint.revertValue = color;

    protected override void HaltEffect(bool finish) => tint.Halt(finish);
}
