namespace Framework.Actions;

/// <summary>Makes a thing larger or smaller, such as a toy that is squeezed under the finger.</summary>
[Saved]
public class DraggableActionTransformScale : TimedDraggableAction
{
    public ActionModuleTransformScale scale = new(); // scales the thing, and says how large it becomes

    protected override ActionModule Effect => scale ??= new(); // null if a save file lacks it

    /// <param name="amount">The factor to which an execute scales the thing.</param>
    public void SetExecuteValue(float amount) => SetExecuteValue(new Vector2(amount));

    /// <param name="amount">The factors for the width and the height.</param>
    public void SetExecuteValue(Vector2 amount) => scale.scale = amount.WithZ(0); // z doesn't matter

    /// <param name="amount">The factor to which a revert scales the thing.</param>
    public void SetRevertValue(float amount) => SetRevertValue(new Vector2(amount));

    /// <param name="amount">The factors for the width and the height.</param>
    public void SetRevertValue(Vector2 amount) => scale.origin = amount.WithZ(0);

    protected override void HaltEffect(bool finish) => scale.Halt(finish);
}
