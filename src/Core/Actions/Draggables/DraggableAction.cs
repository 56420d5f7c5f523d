namespace Framework.Actions;

/// <summary>Raises an event when a child does something with the thing that it is on. Content wires to it what then happens.</summary>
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
