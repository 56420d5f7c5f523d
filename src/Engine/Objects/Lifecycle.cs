using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Starts and stops components when their objects are switched on or off, get another parent, or are destroyed. This is done for whole
/// trees at once, so that the hooks of all their components run in one order.
/// </summary>
internal static class Lifecycle
{
    /// <summary>Call this after an object's own active flag or its parent has changed.</summary>
    public static void Refresh(GameObject root)
    {
        if (root.IsActiveInHierarchy != ShouldBeActive(root)) ApplyActiveFlags([root]);
    }

    /// <summary>
    /// Works out which objects of the trees are active, and only then calls the hooks of all components that start or stop running.
    /// </summary>
    public static void ApplyActiveFlags(ReadOnlySpan<GameObject> roots)
    {
        using var changed = new PooledList<Component>();
        foreach (GameObject root in roots) UpdateTree(root, changed.List);
        SortByClassOrder(changed.List);
        foreach (Component component in changed.List) component.RunDueHooks();
    }

    /// <summary>Sorts by the <see cref="OrderAttribute"/> of the classes. Components of equal order keep their places.</summary>
    public static void SortByClassOrder(List<Component> components)
    {
        // Each key is the class order with the component's present index in its lower 24 bits, so that no two keys are equal.
        using var keys = new PooledList<long>();
        for (int i = 0; i < components.Count; i++) keys.List.Add((components[i].Kind.Order << 24) + i);
        CollectionsMarshal.AsSpan(keys.List).Sort(CollectionsMarshal.AsSpan(components));
    }

    /// <summary>Calls <c>WhenChildrenChanged</c> on the behaviours of an object whose direct children have changed.</summary>
    public static void TellChildrenChanged(Transform? parent)
    {
        if (parent is null || parent.IsDying) return;
        using var listeners = new PooledList<Behaviour>();
        foreach (Behaviour listener in parent.GetComponents(listeners.List))
        {
            if (listener is not { WasCreated: true, IsDying: false }) continue;
            Guarded.Call(static behaviour => behaviour.RaiseChildrenChanged(), listener);
        }
    }

    private static bool ShouldBeActive(GameObject target) =>
        target is { IsActiveSelf: true, IsDying: false } && (target.Transform.Parent?.GameObject.IsActiveInHierarchy ?? true);

    /// <summary>
    /// Sets <see cref="GameObject.IsActiveInHierarchy"/> in a tree, and collects the components that have to start or stop.
    /// </summary>
    private static void UpdateTree(GameObject target, List<Component> changed)
    {
        target.IsActiveInHierarchy = ShouldBeActive(target);
        foreach (Component component in target.Components)
        {
            if (!target.IsActiveInHierarchy) component.StopAllRoutines();
            if (target.IsLive != component.IsRunning && component is not Transform) changed.Add(component);
        }
        foreach (Transform child in target.Transform.ChildList) UpdateTree(child.GameObject, changed);
    }
}
