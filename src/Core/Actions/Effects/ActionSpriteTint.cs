namespace Framework.Actions;

/// <summary>Fades its target to another colour when executed, and back when reverted, such as a hot plate that glows.</summary>
[Saved]
public sealed class ActionSpriteTint : TimedAction
{
    public ActionModuleSpriteTint tint = new();

    protected override ActionModule Effect => tint ??= new();

    public void SetExecuteColor(Color color) => tint.executeValue = color;

    public void SetRevertColor(Color color) => tint.revertValue = color;

    protected override void HaltEffect(bool finish) => tint.Halt(finish);
}
