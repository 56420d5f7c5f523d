namespace Framework.Actions;

/// <summary>Slides a part of a thing, such as a jack that pops out of its box.</summary>
[Saved]
public class DraggableActionTransformPosition : TimedDraggableAction
{
    public ActionModuleTransformPosition position = new(); // where it slides

    protected override ActionModule Effect => position ??= new(); // null if a save file lacks it

    /// <param name="amount">Where an execute moves the part, in units.</param>
    public void SetExecuteValue(Vector2 amount) => position.offset = amount;

    /// <param name="amount">Where a revert moves the part, in units.</param>
    public void SetRevertValue(Vector2 amount) => position.origin = amount;

    protected override void HaltEffect(bool finish) => position.Halt(finish);
}
