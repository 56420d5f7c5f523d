namespace Framework.Actions;

/// <summary>One step from an object to another one near it: to its parent, a child or a sibling. Several steps lead further.</summary>
[Saved]
public class ModuleHierarchyExplorer : Module
{
    public Find find;
    public int nth; // for NthParent: how many levels up; 0 counts as 1
    public int byIndex; // for ChildByIndex and SiblingByIndex
    public string? byName; // for ParentByName, ChildByName and SiblingByName
    public bool strictCompare; // the object's name must be byName; if not, it only has to contain byName, in upper or lower case
    public bool recursive; // a name is looked for among all descendants, and not only among the children

    /// <summary>Where a step leads. The numbers are saved.</summary>
    public enum Find
    {
        Parent = 0,
        NthParent = 1,

        /// <summary>
        /// Mind that this goes up to the nearest object with that name, which may be the object itself, and then on to the parent of that
        /// one.
        /// </summary>
        ParentByName = 2,
        ChildByName = 3,
        ChildByIndex = 4,

        /// <summary>A child of the object's parent, which may be the object itself.</summary>
        SiblingByName = 5,
        SiblingByIndex = 6,
    }

    /// <summary>Takes several steps, each from where the last has led.</summary>
    /// <returns>The object at the end, or null if a step leads nowhere.</returns>
    public static Transform? GetTransform(ModuleHierarchyExplorer?[]? modules, Transform? transform)
    {
        foreach (ModuleHierarchyExplorer? step in modules ?? [])
        {
            if (step is not null) transform = step.GetTransform(transform);
        }
        return transform;
    }

    /// <returns>Where this step leads, or null if there is no such object.</returns>
    public Transform? GetTransform(Transform? transform) => transform == null ? null : find switch
    {
        Find.Parent => transform.Parent,
        Find.NthParent => transform.GetNthParent(nth),
        Find.ParentByName => FindParentOfNamed(transform),
        Find.ChildByName => FindNamedChild(transform),
        Find.ChildByIndex => FindChildAtIndex(transform),
        Find.SiblingByName => FindNamedChild(transform.Parent),
        Find.SiblingByIndex => FindChildAtIndex(transform.Parent),
        _ => null,
    };

    private bool HasName(Transform candidate) =>
        strictCompare ? candidate.Name == byName : candidate.Name.Contains(byName ?? "", StringComparison.OrdinalIgnoreCase);

    private Transform? FindParentOfNamed(Transform? from)
    {
        while (from is not null && !HasName(from)) from = from.Parent;
        return from?.Parent;
    }

    private Transform? FindChildAtIndex(Transform? parent) => parent?.Children.ElementAtOrDefault(byIndex);

    private Transform? FindNamedChild(Transform? parent)
    {
        if (parent is null) return null;
        if (recursive) return parent.GetComponentsBelow<Transform>().Find(below => below != parent && HasName(below));
        return strictCompare ? parent.FindChild(byName) : parent.Children.FirstOrDefault(HasName);
    }
}
