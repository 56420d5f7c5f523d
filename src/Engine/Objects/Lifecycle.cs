using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Brings the components of whole trees in line with their objects' flags, as one batch.</summary>
internal static class Lifecycle
{
    /// <summary>After an object's own flag or its parent changed.</summary>
    public static void Refresh(GameObject root)
    {
        if (root.IsActiveInHierarchy != ShouldBeActive(root)) ApplyActiveFlags([root]);
    }

    /// <summary>All flags of the trees are right before the first hook of any of them runs.</summary>
    public static void ApplyActiveFlags(ReadOnlySpan<GameObject> roots)
    {
        using var batch = new PooledList<Component>();
        foreach (GameObject root in roots) Gather(root, batch.List);
        SortByClassOrder(batch.List);
        foreach (Component component in batch.List) component.RunDueHooks();
    }

    /// <summary>A stable sort: components of equal order stay as the tree has them.</summary>
    public static void SortByClassOrder(List<Component> components)
    {
        using var keys = new PooledList<long>();
        for (int i = 0; i < components.Count; i++) keys.List.Add((components[i].Kind.Order << 24) + i);
        CollectionsMarshal.AsSpan(keys.List).Sort(CollectionsMarshal.AsSpan(components));
    }

    public static void TellChildrenChanged(Transform? parent)
    {
        if (parent is null || parent.IsDying) return;
        using var listeners = new PooledList<Behaviour>();
        foreach (Behaviour listener in parent.GetComponents(listeners.List))
        {
            if (listener is { WasCreated: true, IsDying: false }) Guarded.Call(static it => it.RaiseChildrenChanged(), listener);
        }
    }

    private static bool ShouldBeActive(GameObject target) =>
        target is { IsActiveSelf: true, IsDying: false } && (target.Transform.Parent?.GameObject.IsActiveInHierarchy ?? true);

    private static void Gather(GameObject target, List<Component> batch)
    {
        target.IsActiveInHierarchy = ShouldBeActive(target);
        foreach (Component component in target.Components)
        {
            if (!target.IsActiveInHierarchy) component.StopAllRoutines();
            if (target.IsLive != component.IsRunning && component is not Transform) batch.Add(component);
        }
        foreach (Transform child in target.Transform.ChildList) Gather(child.GameObject, batch);
    }
}
