namespace Framework.Diagnostics;

/// <summary>
/// Throws things away for a tester, as if a child had put them into a bin: they vanish, and later come back to where they belong.
/// </summary>
public class DestroyDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public void DestroyDraggables(List<Draggable> draggables)
    {
        foreach (Draggable draggable in draggables)
        {
            if (draggable == null) continue; // it was inside another one that is gone
            if (IsFreeThing(draggable) && IsThrowable(draggable)) draggable.DestroyMe();
        }
    }
}
