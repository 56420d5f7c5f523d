namespace Framework.Actions;

/// <summary>Turns a thing, such as a cup that tilts over the sink.</summary>
[Saved]
public class DraggableActionTransformRotation : TimedDraggableAction
{
    public ActionModuleTransformRotation rotation = new(); // how far it turns

    protected override ActionModule Effect => rotation ??= new(); // null if a save file lacks it

    /// <param name="amount">Where an execute turns the thing, in degrees clockwise.</param>
    public void SetExecuteValue(float amount) => rotation.rotation = amount;

    /// <param name="amount">Where a revert turns the thing, in degrees counter-clockwise.</param>
    public void SetRevertValue(float amount) => rotation.origin = amount;

    protected override void HaltEffect(bool finish) => rotation.Halt(finish);
}
