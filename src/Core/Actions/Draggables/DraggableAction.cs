namespace Framework.Actions;

/// <summary>Sets off whatever is wired to it.</summary>
[Saved]
public class DraggableAction : DraggableActionBase
{
    public FrameworkEvent Executed = new();
    public FrameworkEvent Reverted = new();

    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        Executed?.Invoke();
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        Reverted?.Invoke();
    }
}
