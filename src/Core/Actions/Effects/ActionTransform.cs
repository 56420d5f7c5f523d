namespace Framework.Actions;

/// <summary>Moves, turns and scales its target when executed, and back when reverted, such as a drawer, a door or a lever.</summary>
[Saved]
public class ActionTransform : TimedAction
{
    public ActionModuleTransform m_transform = new(); // what changes, and where it goes

    protected override ActionModule Effect => m_transform ??= new(); // null if a save file lacks it

    /// <summary>Does nothing. An event in a saved room may call this method by its name, with a socket.</summary>
    public void Execute(Socket? socket) { }

    // Where the next execute and the next revert go. Mind that they count angles in opposite directions.
    public void SetExecutePositionValue(Vector2 position) => m_transform.Position.offset = position;

    public void SetRevertPositionValue(Vector2 position) => m_transform.Position.origin = position;

    public void SetExecuteRotationValue(float clockwiseDegrees) => m_transform.Rotation.rotation = clockwiseDegrees;

    public void SetRevertRotationValue(float counterClockwiseDegrees) => m_transform.Rotation.origin = counterClockwiseDegrees;

    public void SetExecuteScaleValue(float factor) => SetExecuteScaleValue(new Vector2(factor));

    public void SetExecuteScaleValue(Vector2 factors) => m_transform.Scale.scale = factors.WithZ(0);

    public void SetRevertScaleValue(float factor) => SetRevertScaleValue(new Vector2(factor));

    public void SetRevertScaleValue(Vector2 factors) => m_transform.Scale.origin = factors.WithZ(0);

    /// <summary>Stops the action, and puts the target back to the position to which a revert would slide it.</summary>
    public void SlideBackAtOnce()
    {
        Halt(finish: false);
        isOn = false;
        target.OrNone()?.LocalXY = m_transform.Position.origin;
    }

    protected override void HaltEffect(bool finish) => m_transform.Halt(finish);
}
