namespace Engine;

// Its place in the tree of objects.
public partial class Transform
{
    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    /// <summary>Its direct children in order; copy the list before a loop that moves any of them.</summary>
    public IReadOnlyList<Transform> Children => ChildList;

    public int ChildCount => ChildList.Count;

    /// <summary>How many transforms its whole tree has, from the root down.</summary>
    public int HierarchyCount => Root.CountBelow();

    /// <summary>The names from the root down to it, with "/" between them.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Its place among its parent's children or its scene's roots; a place beyond the ends means that end.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Hierarchy.Changed();
        }
    }

    internal List<Transform> ChildList { get; private set; } = [];

    private List<Transform>? Siblings => Parent?.ChildList ?? Owner.SceneState?.Roots;

    public Transform GetChild(int index) => ChildList[index];

    /// <summary>The descendant at a path of names with "/" between them, active or not; else none.</summary>
    public Transform? FindChild(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> name = slash < 0 ? path : path[..slash];
        foreach (Transform child in ChildList)
        {
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.FindChild(path[(slash + 1)..])) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Whether it is that transform or lies anywhere below it.</summary>
    public bool IsChildOf(Transform? ancestor) => ReferenceEquals(this, ancestor) || (Parent?.IsChildOf(ancestor) ?? false);

    /// <summary>Itself for 0, its parent for 1, and so on; none above the root.</summary>
    public Transform? GetAncestor(int steps) => steps <= 0 ? this : Parent?.GetAncestor(steps - 1);

    /// <summary>Makes it the parent's last child, in the parent's scene; with none, a root of the scene it is in.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        parent = parent.OrNone();
        if (ReferenceEquals(parent, Parent) || IsDying || Owner.IsBeingRemoved || parent is { Owner.IsBeingRemoved: true }) return;
        if (parent is not null && (parent.IsChildOf(this) || parent.Owner.Scene.IsValid != Owner.Scene.IsValid))
        {
            Log.Error($"{Path}: cannot go below {parent.Path}, which lies below it, or only one of which is a template.", this);
            return;
        }

        (Vector3 position, Quaternion rotation, Vector3 scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Transform? former = Detach();
        Parent = parent;
        Siblings?.Add(this);
        parent?.Owner.AddTypesBelow(Owner.TypeMaskBelow);
        if (parent is not null) EnterScene(parent.Owner.SceneState);
        Invalidate();
        WhenParentChanged();
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            WorldScale = scale;
        }

        Lifecycle.Refresh(Owner);
        Lifecycle.TellChildrenChanged(former);
        if (!Owner.IsBeingBuilt) Lifecycle.TellChildrenChanged(parent); // a clone tells its parent once it is whole
    }

    /// <summary>Leaves its parent or its scene's roots, and returns the parent that it had.</summary>
    internal Transform? Detach()
    {
        Transform? former = Parent;
        // New objects are the last of their siblings, and the ones that move most.
        if (Siblings is { } siblings && siblings.LastIndexOf(this) is >= 0 and int index) siblings.RemoveAt(index);
        Parent = null;
        Hierarchy.Changed();
        return former;
    }

    internal void EnterScene(SceneState? scene)
    {
        if (Owner.SceneState == scene) return;
        Owner.SceneState = scene;
        foreach (Transform child in ChildList) child.EnterScene(scene);
    }

    internal void ForgetRelatives()
    {
        Parent = null;
        ChildList.Clear();
    }

    /// <summary>Takes over the parent, place, children and pose of its object's former transform.</summary>
    internal void TakePlaceOf(Transform old)
    {
        if (old.Siblings is { } siblings) siblings[siblings.LastIndexOf(old)] = this;
        Parent = old.Parent;
        ChildList = old.ChildList;
        old.ChildList = [];
        foreach (Transform child in ChildList)
        {
            child.Parent = this;
            child.Invalidate();
            child.WhenParentChanged();
        }
        _version = old._version;
        Followers = old.Followers;
        CopyPose(old);
        WhenLocalPositionChanged();
        WhenParentChanged();
        Hierarchy.Changed();
    }

    internal void CopyPose(Transform source)
    {
        LocalPosition = source.LocalPosition;
        LocalRotation = source.LocalRotation;
        LocalScale = source.LocalScale;
    }

    internal override void Dismantle() => DestroyNow(Owner);

    private int CountBelow()
    {
        var count = 1;
        for (var i = 0; i < ChildCount; i++) count += GetChild(i).CountBelow();
        return count;
    }
}
