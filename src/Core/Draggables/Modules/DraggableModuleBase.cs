namespace Framework.Core;

/// <summary>Does one job for one <see cref="Draggable"/>, and lives as long as that does.</summary>
public abstract class DraggableModuleBase
{
    protected Draggable draggable = null!;
    protected ManagerRunner? managerRunner;

    public virtual void Initialize(Draggable owner)
    {
        draggable = owner;
        managerRunner = ManagerRunner.FindManagerRunner();
    }
}
