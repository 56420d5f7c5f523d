namespace Framework.Actions;

/// <summary>Turns a thing, such as a cup that tilts over the sink.</summary>
[Saved]
public class DraggableActionTransformRotation : TimedDraggableAction
{
    public ActionModuleTransformRotation rotation = new(); // turns the thing, and says how far

    protected override ActionModule Effect => rotation ??= new(); // null if a save file lacks it

    /// <param name="amount">The angle to which an execute turns the thing, in degrees <em>clockwise</em>.</param>
    public void SetExecuteValue(float amount) => rotation.rotation = amount;

    /// <param name="amount">The angle to which a revert turns the thing, in degrees <em>counter-clockwise</em>, unlike an execute.</param>
    public void SetRevertValue(float amount) => rotation.origin = amount;

    protected override void HaltEffect(bool finish) => rotation.Halt(finish);
}
