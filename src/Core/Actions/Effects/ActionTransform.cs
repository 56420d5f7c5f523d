namespace Framework.Actions;

/// <summary>Slides, swings and scales its target: a drawer, a door, a lever.</summary>
[Saved]
public class ActionTransform : TimedAction
{
    public ActionModuleTransform m_transform = new();

    protected override ActionModule Effect => m_transform ??= new();

    /// <summary>Does nothing: it is there so that an event which passes a socket can name it.</summary>
    public void Execute(Socket? socket) { }

    public void SetExecutePositionValue(Vector2 amount) => m_transform.Position.offset = amount;

    public void SetRevertPositionValue(Vector2 amount) => m_transform.Position.origin = amount;

    public void SetExecuteRotationValue(float amount) => m_transform.Rotation.rotation = amount;

    public void SetRevertRotationValue(float amount) => m_transform.Rotation.origin = amount;

    public void SetExecuteScaleValue(float amount) => SetExecuteScaleValue(new Vector2(amount));

    public void SetExecuteScaleValue(Vector2 amount) => m_transform.Scale.scale = amount.WithZ(0);

    public void SetRevertScaleValue(float amount) => SetRevertScaleValue(new Vector2(amount));

    public void SetRevertScaleValue(Vector2 amount) => m_transform.Scale.origin = amount.WithZ(0);

    /// <summary>Nothing is left of the last run, and what it slid is back in its place.</summary>
    public void SlideBackAtOnce()
    {
        Halt(finish: false);
        isOn = false;
        target.OrNone()?.LocalXY = m_transform.Position.origin;
    }

    protected override void HaltEffect(bool finish) => m_transform.Halt(finish);
}
