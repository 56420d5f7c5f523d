namespace Framework.Actions;

/// <summary>Lets a thing change its colour, such as a lamp that glows while it is in its holder.</summary>
[Saved]
public class DraggableActionSpriteTint : TimedDraggableAction
{
    public ActionModuleSpriteTint tint = new();

    protected override ActionModule Effect => tint ??= new();

    public void SetExecuteColor(Color color) => tint.executeValue = color;

    public void SetRevertColor(Color color) => tint.revertValue = color;

    protected override void HaltEffect(bool finish) => tint.Halt(finish);
}
