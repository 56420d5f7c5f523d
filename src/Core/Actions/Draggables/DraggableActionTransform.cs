namespace Framework.Actions;

/// <summary>A thing whose picture moves, turns and scales at once.</summary>
[Saved]
public class DraggableActionTransform : TimedDraggableAction
{
    public ActionModuleTransform m_transform = new();

    protected override ActionModule Effect => m_transform ??= new();

    public void SetExecutePositionValue(Vector2 amount) => m_transform.Position.offset = amount;

    public void SetRevertPositionValue(Vector2 amount) => m_transform.Position.origin = amount;

    public void SetExecuteRotationValue(float amount) => m_transform.Rotation.rotation = amount;

    public void SetRevertRotationValue(float amount) => m_transform.Rotation.origin = amount;

    public void SetExecuteScaleValue(float amount) => SetExecuteScaleValue(new Vector2(amount));

    public void SetExecuteScaleValue(Vector2 amount) => m_transform.Scale.scale = amount.WithZ(0);

    public void SetRevertScaleValue(float amount) => SetRevertScaleValue(new Vector2(amount));

    public void SetRevertScaleValue(Vector2 amount) => m_transform.Scale.origin = amount.WithZ(0);

    protected override void HaltEffect(bool finish) => m_transform.Halt(finish);
}
