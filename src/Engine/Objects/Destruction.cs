namespace Engine;

/// <summary>Takes objects apart: those that are due in the frame's destruction phases, and whole trees at once.</summary>
internal static class Destruction
{
    private static readonly List<(Object Target, double Due)> _scheduled = [];

    public static void Schedule(Object target, float delay) => _scheduled.Add((target, Time.Exact + delay));

    /// <summary>Destroys what is due, and what its hooks doom in turn.</summary>
    public static void Run()
    {
        int waiting = 0;
        for (int i = 0; i < _scheduled.Count; i++)
        {
            if (Time.HasReached(_scheduled[i].Due)) Object.DestroyNow(_scheduled[i].Target);
            else if (Object.IsAlive(_scheduled[i].Target)) _scheduled[waiting++] = _scheduled[i];
        }
        _scheduled.RemoveRange(waiting, _scheduled.Count - waiting);
    }

    /// <summary>Switches the trees off, then tells their components; all stay findable until the last was told.</summary>
    public static void Dismantle(ReadOnlySpan<GameObject> roots)
    {
        using var objects = new PooledList<GameObject>();
        using var components = new PooledList<Component>();
        foreach (GameObject root in roots) MarkDying(root, objects.List, components.List);

        Lifecycle.ApplyActiveFlags(roots);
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
        foreach (GameObject root in roots) Lifecycle.TellChildrenChanged(root.Transform.Detach());
        foreach (GameObject target in objects.List)
        {
            // Whoever still holds one dead object must not keep its whole room in memory.
            target.Transform.ForgetRelatives();
            target.SceneState = null;
        }
    }

    // What is dying already belongs to a destruction further up the call stack, which will finish it.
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
