namespace Engine;

/// <summary>
/// Destroys objects: those for which <see cref="Object.Destroy"/> was called, late in the frame or when their delay is over, and whole
/// trees at once.
/// </summary>
internal static class Destruction
{
    private static readonly List<(Object Target, double Due)> _scheduled = []; // due in seconds of game time

    public static void Schedule(Object target, float delay) => _scheduled.Add((target, Time.ExactNow + delay));

    /// <summary>Destroys everything that is due. This includes what the hooks called meanwhile schedule for destruction.</summary>
    public static void Run()
    {
        int waitingCount = 0; // those that aren't due yet move to the front of the list
        for (int i = 0; i < _scheduled.Count; i++)
        {
            var (target, due) = _scheduled[i];
            if (Time.HasReached(due))
            {
                Object.DestroyNow(target);
            }
            else if (Object.IsAlive(target))
            {
                _scheduled[waitingCount] = (target, due);
                waitingCount++;
            }
        }
        _scheduled.RemoveRange(waitingCount, _scheduled.Count - waitingCount);
    }

    /// <summary>
    /// Destroys objects and everything below them. They are first switched off, and then their components are told. Until the last one
    /// was told, all of them count as alive.
    /// </summary>
    public static void Dismantle(ReadOnlySpan<GameObject> roots)
    {
        using var objects = new PooledList<GameObject>();
        using var components = new PooledList<Component>();
        foreach (GameObject root in roots) MarkDying(root, objects.List, components.List);

        Lifecycle.ApplyActiveFlags(roots); // switches them off, because an object that is dying is never active
        Lifecycle.SortByClassOrder(components.List);
        foreach (Component component in components.List)
        {
            if (component.WasCreated) component.RaiseDestroyed();
        }

        foreach (Component component in components.List) component.MarkDestroyed();
        foreach (GameObject target in objects.List)
        {
            target.MarkDestroyed();
            target.Components.Clear();
        }

        // The parents' hooks run only now, so that they find nothing of what was destroyed.
        foreach (GameObject root in roots)
        {
            Transform? formerParent = root.Transform.Detach();
            Lifecycle.TellChildrenChanged(formerParent);
        }

        // Other code may still refer to a destroyed object. This must not keep its whole room in memory.
        foreach (GameObject target in objects.List)
        {
            target.Transform.ForgetRelatives();
            target.SceneState = null;
        }
    }

    /// <summary>
    /// Collects an object and everything below it. What is already marked is left out: a destruction that has started earlier, and whose
    /// hooks have led here, will finish it.
    /// </summary>
    private static void MarkDying(GameObject target, List<GameObject> objects, List<Component> components)
    {
        if (target.IsDying) return;
        target.IsDying = true;
        objects.Add(target);
        foreach (Component component in target.Components)
        {
            if (!component.IsDying) components.Add(component);
            component.IsDying = true;
        }
        foreach (Transform child in target.Transform.ChildList) MarkDying(child.GameObject, objects, components);
    }

    [WhenGameEnds]
    private static void Reset() => _scheduled.Clear();
}
