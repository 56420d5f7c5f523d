namespace Framework.Actions;

/// <summary>Moves, turns and scales the picture of a thing at the same time.</summary>
[Saved]
public class DraggableActionTransform : TimedDraggableAction
{
    public ActionModuleTransform m_transform = new(); // what changes, and where it goes

    protected override ActionModule Effect => m_transform ??= new(); // null if a save file lacks it

    // These set where the next execute and the next revert go. Positions are in units, and scales are factors, whose z doesn't matter.
    public void SetExecutePositionValue(Vector2 amount) => m_transform.Position.offset = amount;

    public void SetRevertPositionValue(Vector2 amount) => m_transform.Position.origin = amount;

    /// <param name="amount">Degrees <em>clockwise</em>.</param>
    public void SetExecuteRotationValue(float amount) => m_transform.Rotation.rotation = amount;

    /// <param name="amount">Degrees <em>counter-clockwise</em>, unlike for an execute.</param>
    public void SetRevertRotationValue(float amount) => m_transform.Rotation.origin = amount;

    public void SetExecuteScaleValue(float amount) => SetExecuteScaleValue(new Vector2(amount));

    public void SetExecuteScaleValue(Vector2 amount) => m_transform.Scale.scale = amount.WithZ(0);

    public void SetRevertScaleValue(float amount) => SetRevertScaleValue(new Vector2(amount));

    public void SetRevertScaleValue(Vector2 amount) => m_transform.Scale.origin = amount.WithZ(0);

    protected override void HaltEffect(bool finish) => m_transform.Halt(finish);
}
