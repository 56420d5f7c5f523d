namespace Framework.Actions;

/// <summary>A thing with a part that slides: a jack that pops out of its box.</summary>
[Saved]
public class DraggableActionTransformPosition : TimedDraggableAction
{
    public ActionModuleTransformPosition position = new();

    protected override ActionModule Effect => position ??= new();

    public void SetExecuteValue(Vector2 amount) => position.offset = amount;

    public void SetRevertValue(Vector2 amount) => position.origin = amount;

    protected override void HaltEffect(bool finish) => position.Halt(finish);
}
