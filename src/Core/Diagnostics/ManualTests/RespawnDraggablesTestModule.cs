namespace Framework.Diagnostics;

/// <summary>Finds the things that are about to come back, and brings them at once.</summary>
public class RespawnDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public List<Draggable> GetRespawningDraggables() =>
        GetEveryLegitDraggableFromScene().FindAll(draggable => draggable.IsRespawning);

    public void ForceRespawnDraggables(List<Draggable> draggables)
    {
        foreach (Draggable draggable in draggables)
        {
            draggable.TryToRespawn(force: true);
            draggable.IsRespawning = false;
        }
    }
}
