namespace Framework.Actions;

/// <summary>A thing whose picture moves along drawn curves.</summary>
[Saved]
public class DraggableActionTransformCurves : TimedDraggableAction
{
    public ActionModuleTransformCurves curves = new();

    protected override ActionModule Effect => curves ??= new();

    protected override void HaltEffect(bool finish) => curves.Halt(finish);
}
