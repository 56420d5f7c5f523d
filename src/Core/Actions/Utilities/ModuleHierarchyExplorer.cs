namespace Framework.Actions;

/// <summary>One step through the tree of objects: up, down or sideways.</summary>
[Saved]
public class ModuleHierarchyExplorer : Module
{
    public Find find;
    public int nth;
    public int byIndex;
    public string? byName;
    public bool strictCompare; // the whole name, in its case; else any part of it
    public bool recursive;

    public enum Find
    {
        Parent = 0, NthParent = 1, ParentByName = 2, ChildByName = 3, ChildByIndex = 4, SiblingByName = 5, SiblingByIndex = 6,
    }

    /// <summary>Takes the steps one after another; none if one of them leads nowhere.</summary>
    public static Transform? GetTransform(ModuleHierarchyExplorer?[]? modules, Transform? transform)
    {
        foreach (ModuleHierarchyExplorer? step in modules ?? [])
            transform = step is null ? transform : step.GetTransform(transform);
        return transform;
    }

    public Transform? GetTransform(Transform? transform) => transform == null ? null : find switch
    {
        Find.Parent => transform.Parent,
        Find.NthParent => transform.GetNthParent(nth),
        Find.ParentByName => ParentOfFirstMatch(transform),
        Find.ChildByName => ChildByName(transform),
        Find.ChildByIndex => ChildByIndex(transform),
        Find.SiblingByName => ChildByName(transform.Parent),
        Find.SiblingByIndex => ChildByIndex(transform.Parent),
        _ => null,
    };

    private bool Matches(Transform candidate) =>
        strictCompare ? candidate.Name == byName : candidate.Name.Contains(byName ?? "", StringComparison.OrdinalIgnoreCase);

    private Transform? ParentOfFirstMatch(Transform? from)
    {
        while (from is not null && !Matches(from)) from = from.Parent;
        return from?.Parent;
    }

    private Transform? ChildByIndex(Transform? parent) => parent?.Children.ElementAtOrDefault(byIndex);

    private Transform? ChildByName(Transform? parent)
    {
        if (parent is null) return null;
        if (recursive) return parent.GetComponentsBelow<Transform>().Find(below => below != parent && Matches(below));
        return strictCompare ? parent.FindChild(byName) : parent.Children.FirstOrDefault(Matches);
    }
}
