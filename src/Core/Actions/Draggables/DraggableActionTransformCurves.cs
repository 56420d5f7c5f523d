namespace Framework.Actions;

/// <summary>Moves, turns or scales the picture of a thing along curves, for movements that no ease describes.</summary>
[Saved]
public class DraggableActionTransformCurves : TimedDraggableAction
{
    public ActionModuleTransformCurves curves = new();

    protected override ActionModule Effect => curves ??= new();

    protected override void HaltEffect(bool finish) => curves.Halt(finish);
}
