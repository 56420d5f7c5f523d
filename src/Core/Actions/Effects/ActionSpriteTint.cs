namespace Framework.Actions;

/// <summary>Fades its target to another colour when executed, and back when reverted, such as a hot plate that glows.</summary>
[Saved]
public sealed class ActionSpriteTint : TimedAction
{
    public ActionModuleSpriteTint tint = new(); // the colours, and whether they change again and again

    protected override ActionModule Effect => tint ??= new(); // null if a save file lacks it

    public void SetExecuteColor(Color color) => tint.executeValue = color;

    public void SetRevertColor(Color color) => tint.revertValue = color;

    protected override void HaltEffect(bool finish) => tint.Halt(finish);
}
