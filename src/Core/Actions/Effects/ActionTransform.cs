namespace Framework.Actions;

/// <summary>Moves, turns and scales its target when executed, and back when reverted, such as a drawer, a door or a lever.</summary>
[Saved]
public class ActionTransform : TimedAction
{
    public ActionModuleTransform m_transform = new(); // what changes, and where it goes

    protected override ActionModule Effect => m_transform ??= new(); // null if a save file lacks it

    /// <summary>Does nothing. Saved events that pass a socket may call this method by its name.</summary>
    public void Execute(Socket? socket) { }

    // Where the next execute and the next revert go. Positions are in units, and scales are factors. Mind the angles, in degrees: an
    // execute counts them clockwise, and a revert counter-clockwise.
    public void SetExecutePositionValue(Vector2 amount) => m_transform.Position.offset = amount;

    public void SetRevertPositionValue(Vector2 amount) => m_transform.Position.origin = amount;

    public void SetExecuteRotationValue(float amount) => m_transform.Rotation.rotation = amount;

    public void SetRevertRotationValue(float amount) => m_transform.Rotation.origin = amount;

    public void SetExecuteScaleValue(float amount) => SetExecuteScaleValue(new Vector2(amount));

    public void SetExecuteScaleValue(Vector2 amount) => m_transform.Scale.scale = amount.WithZ(0);

    public void SetRevertScaleValue(float amount) => SetRevertScaleValue(new Vector2(amount));

    public void SetRevertScaleValue(Vector2 amount) => m_transform.Scale.origin = amount.WithZ(0);

    /// <summary>Stops the movement, and puts the target back to where a revert would slide it.</summary>
    public void SlideBackAtOnce()
    {
        Halt(finish: false);
        isOn = false;
        target.OrNone()?.LocalXY = m_transform.Position.origin;
    }

    protected override void HaltEffect(bool finish) => m_transform.Halt(finish);
}
