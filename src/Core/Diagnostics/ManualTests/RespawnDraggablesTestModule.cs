namespace Framework.Diagnostics;

/// <summary>
/// Finds the things that were thrown away or eaten and will come back later, and makes them come back at once for a tester.
/// </summary>
public class RespawnDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public List<Draggable> GetRespawningDraggables() =>
        GetEveryLegitDraggableFromScene().FindAll(draggable => draggable.IsRespawning);

    public void ForceRespawnDraggables(List<Draggable> draggables)
    {
        foreach (Draggable draggable in draggables) draggable.TryToRespawn(force: true);
    }
}
