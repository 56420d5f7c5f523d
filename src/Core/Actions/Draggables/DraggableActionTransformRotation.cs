namespace Framework.Actions;

/// <summary>A thing that turns: a cup that tilts over the sink.</summary>
[Saved]
public class DraggableActionTransformRotation : TimedDraggableAction
{
    public ActionModuleTransformRotation rotation = new();

    protected override ActionModule Effect => rotation ??= new();

    public void SetExecuteValue(float amount) => rotation.rotation = amount;

    public void SetRevertValue(float amount) => rotation.origin = amount;

    protected override void HaltEffect(bool finish) => rotation.Halt(finish);
}
