namespace Framework.Diagnostics;

/// <summary>Does to things what a bin does: they vanish, and come back where they belong.</summary>
public class DestroyDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public void DestroyDraggables(List<Draggable> draggables)
    {
        foreach (Draggable draggable in draggables)
        {
            if (draggable != null && IsLegit(draggable) && IsThrowable(draggable)) draggable.DestroyMe();
        }
    }
}
