namespace Framework.Actions;

/// <summary>A thing that sparkles, steams or bubbles.</summary>
[Saved]
public class DraggableActionParticleSystemControl : DraggableActionBase
{
    public ActionModuleParticleSystemControl control = new();
    public ActionBasicProperty property = new();

    protected override void Start()
    {
        control ??= new();
        control.debugGO = GameObject;
        control.Quietly(ApplySavedState);
    }

    protected override void WhenEnabled()
    {
        if (WasStarted && control.HasLoop) control.Quietly(ApplySavedState); // hidden, the particles have stopped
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

    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    public void Clear() => control.Clear();
}
