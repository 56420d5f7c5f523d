namespace Framework.Actions;

/// <summary>Moves, turns or scales the picture of a thing along curves, for movements that no ease describes.</summary>
[Saved]
public class DraggableActionTransformCurves : TimedDraggableAction
{
    public ActionModuleTransformCurves curves = new(); // what changes, where it goes, and along which curve

    protected override ActionModule Effect => curves ??= new(); // null if a save file lacks it

    protected override void HaltEffect(bool finish) => curves.Halt(finish);
}
