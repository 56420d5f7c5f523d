namespace Framework.Actions;

/// <summary>Lets a thing sparkle, steam or bubble.</summary>
[Saved]
public class DraggableActionParticleSystemControl : DraggableActionBase
{
    public ActionModuleParticleSystemControl control = new(); // which particles, and whether an execute starts or stops them
    public ActionBasicProperty property = new(); // the delays, and the seconds after which the event for the end is raised

    protected override void Start()
    {
        control ??= new(); // null if a save file lacks it
        control.debugGO = GameObject;
        control.Quietly(ApplySavedState); // without events
    }

    protected override void WhenEnabled()
    {
        if (WasStarted && control.HasLoop) control.Quietly(ApplySavedState); // the particles stopped when the thing was hidden
    }

    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        control.Execute(Target, property);
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        control.Revert(Target, property);
    }

    /// <summary>Stops the particles at once, without the delay of a revert. Hidden particles don't play, and stay as they are.</summary>
    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    /// <summary>Removes the particles that are in the air.</summary>
    public void Clear() => control.Clear();
}
