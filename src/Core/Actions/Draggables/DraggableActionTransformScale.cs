namespace Framework.Actions;

/// <summary>A thing that grows or shrinks: a toy that is squeezed under the finger.</summary>
[Saved]
public class DraggableActionTransformScale : TimedDraggableAction
{
    public ActionModuleTransformScale scale = new();

    protected override ActionModule Effect => scale ??= new();

    public void SetExecuteValue(float amount) => SetExecuteValue(new Vector2(amount));

    public void SetExecuteValue(Vector2 amount) => scale.scale = amount.WithZ(0);

    public void SetRevertValue(float amount) => SetRevertValue(new Vector2(amount));

    public void SetRevertValue(Vector2 amount) => scale.origin = amount.WithZ(0);

    protected override void HaltEffect(bool finish) => scale.Halt(finish);
}
