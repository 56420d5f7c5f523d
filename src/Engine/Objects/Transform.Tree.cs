namespace Engine;

// This part of the class holds the place of the transform in the tree of objects: its parent, its children and its scene.
public partial class Transform
{
    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    /// <summary>The direct children in order. Copy the list before a loop that gives any of them another parent or place.</summary>
    public IReadOnlyList<Transform> Children => ChildList;

    public int ChildCount => ChildList.Count;

    /// <summary>The number of transforms in the whole tree, from the root down.</summary>
    public int TreeSize => Root.CountTree();

    /// <summary>The names of all objects from the root down to this one, with "/" between them.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>
    /// The index among the parent's children, or among the objects of the scene that have no parent. Setting it moves the transform in
    /// this order; an index that is too high means the last place.
    /// </summary>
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

    /// <summary>
    /// Returns the transform that is found below this one at a path such as "Door/Handle", whether active or not, or null.
    /// </summary>
    public Transform? FindChild(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        bool isLastName = slash < 0;
        ReadOnlySpan<char> name = isLastName ? path : path[..slash];
        foreach (Transform child in ChildList)
        {
            if (!name.SequenceEqual(child.Name)) continue;
            Transform? found = isLastName ? child : child.FindChild(path[(slash + 1)..]);
            if (found is not null) return found; // otherwise another child of the same name may have it
        }
        return null;
    }

    /// <summary>Returns whether this is the given transform, or lies anywhere below it.</summary>
    public bool IsChildOf(Transform? ancestor) => ReferenceEquals(this, ancestor) || (Parent?.IsChildOf(ancestor) ?? false);

    /// <summary>Returns the transform itself for 0, its parent for 1, the parent's parent for 2 … It is null above the root.</summary>
    public Transform? GetAncestor(int steps) => steps <= 0 ? this : Parent?.GetAncestor(steps - 1);

    /// <summary>Makes the transform the last child of another one, whose scene it then shares.</summary>
    /// <param name="parent">The new parent; null for none, so that the transform stays in its scene.</param>
    /// <param name="keepWorld">Whether it stays where it is in the world. Otherwise its local position, rotation and scale stay.</param>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        parent = parent.OrNone();
        if (ReferenceEquals(parent, Parent)) return;
        // A transform can be dying without its object, when a RectTransform takes its place.
        bool isAnyBeingRemoved = IsDying || Owner.IsBeingRemoved || parent is { Owner.IsBeingRemoved: true };
        if (isAnyBeingRemoved) return;
        if (parent is not null && !CanBeBelow(parent))
        {
            Log.Error($"{Path}: cannot go below {parent.Path}, which lies below it, or only one of which is a template.", this);
            return;
        }

        Transform? former = Parent;
        if (keepWorld) ChangeParentKeepingWorld(parent);
        else ChangeParent(parent);

        Lifecycle.Refresh(Owner);
        Lifecycle.TellChildrenChanged(former);
        if (!Owner.IsBeingBuilt) Lifecycle.TellChildrenChanged(parent); // otherwise the parent is told when the object is complete
    }

    /// <summary>Takes the transform away from its parent, or from the scene if it has none.</summary>
    /// <returns>The parent that it had.</returns>
    internal Transform? Detach()
    {
        Transform? former = Parent;
        if (Siblings is { } siblings)
        {
            int index = siblings.LastIndexOf(this); // most moved objects are new ones, which are found faster from the end
            if (index >= 0) siblings.RemoveAt(index);
        }
        Parent = null;
        Hierarchy.Changed();
        return former;
    }

    /// <summary>Notes the scene in which this transform now lies, with everything below it.</summary>
    internal void EnterScene(SceneState? scene)
    {
        if (Owner.SceneState == scene) return;
        Owner.SceneState = scene;
        foreach (Transform child in ChildList) child.EnterScene(scene);
    }

    /// <summary>Lets go of parent and children, after the destruction.</summary>
    internal void ForgetRelatives()
    {
        Parent = null;
        ChildList.Clear();
    }

    /// <summary>
    /// Takes over everything from the transform that the object had before: parent, index, children, followers, and position. This makes
    /// an object with a plain transform one with a transform of another type.
    /// </summary>
    internal void TakePlaceOf(Transform old)
    {
        if (old.Siblings is { } siblings) siblings[siblings.LastIndexOf(old)] = this;
        Parent = old.Parent;
        ChildList = old.ChildList;
        old.ChildList = [];

        // The steps below don't reach the children: a new transform is outdated from the start, so Invalidate does nothing, and a
        // RectTransform tells its children only when its rectangle changes. So they are told here.
        foreach (Transform child in ChildList)
        {
            child.Parent = this;
            child.Invalidate();
            child.WhenParentRectChanged();
        }
        _version = old._version; // goes on from there, so that code that has kept the old version notices the next change
        Followers = old.Followers;
        CopyPose(old);
        WhenLocalPositionChanged(); // CopyPose calls this only if the old position isn't 0
        WhenParentRectChanged();
        Hierarchy.Changed();
    }

    internal void CopyPose(Transform source)
    {
        LocalPosition = source.LocalPosition;
        LocalRotation = source.LocalRotation;
        LocalScale = source.LocalScale;
    }

    /// <summary>Destroys the whole object, because no object can be without a transform.</summary>
    internal override void Dismantle() => DestroyNow(Owner);

    /// <summary>Changes the parent, and then puts the transform back to where it was in the world.</summary>
    private void ChangeParentKeepingWorld(Transform? parent)
    {
        Vector3 position = Position;
        Quaternion rotation = Rotation;
        Vector3 scale = WorldScale;
        ChangeParent(parent);
        Position = position;
        Rotation = rotation;
        WorldScale = scale;
    }

    /// <summary>Makes the transform the last child of a parent. Its local position, rotation and scale stay.</summary>
    /// <param name="parent">Null makes the transform the last root of the scene in which it already lies.</param>
    private void ChangeParent(Transform? parent)
    {
        Detach();
        Parent = parent;
        Siblings?.Add(this);
        if (parent is not null)
        {
            parent.Owner.AddTypesBelow(Owner.TypeMaskBelow); // so that searches from the parent look in here
            EnterScene(parent.Owner.SceneState);
        }
        Invalidate();
        WhenParentRectChanged();
    }

    private bool CanBeBelow(Transform parent)
    {
        if (parent.IsChildOf(this)) return false;
        bool isInScene = Owner.Scene.IsValid; // a template lies in no scene
        return isInScene == parent.Owner.Scene.IsValid;
    }

    /// <summary>Returns the number of transforms from this one down, itself included.</summary>
    private int CountTree()
    {
        int count = 1;
        foreach (Transform child in ChildList) count += child.CountTree();
        return count;
    }
}
