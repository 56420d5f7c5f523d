namespace Engine;

/// <summary>A thing in a scene or in a template: a name, a transform, and the components that make it what it is.</summary>
public sealed class GameObject : SceneObject
{
    public const string UNTAGGED = "Untagged";

    private static readonly ulong _transformTypeMask = ComponentKind.Of(typeof(Transform)).TypeMask;

    private bool _isActiveSelf = true;

    public GameObject() : this("New Object") { }

    /// <summary>An active, empty object: a child of the parent at its origin, or else a root of the active scene.</summary>
    public GameObject(string name, Transform? parent = null)
    {
        Name = name;
        Owner = this;
        OwnTransform = new Transform { Owner = this };
        Components.Add(OwnTransform);
        IsBeingBuilt = Authoring.Current?.Add(this) ?? false;
        if (Authoring.Current?.Asset is null) Scenes.Active.State!.AddRoot(this);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
    }

    public string Tag { get; set; } = UNTAGGED;

    /// <summary>From 0 to 31; decides what it collides with and which cameras see it.</summary>
    public int Layer
    {
        get;
        set
        {
            if (value is < 0 or > 31) Log.Error($"{Transform.Path}: there is no layer {value}. Use 0 to 31.", this);
            else field = value;
        }
    }

    public bool IsStatic { get; set; }

    /// <summary>Its own flag. Setting it runs the hooks of everything that this switches, inside the call.</summary>
    public bool IsActiveSelf
    {
        get => _isActiveSelf;
        set
        {
            if (_isActiveSelf == value || IsBeingRemoved) return;
            _isActiveSelf = value;
            Lifecycle.Refresh(this);
        }
    }

    /// <summary>Its own flag and those of all its ancestors are on.</summary>
    public bool IsActiveInHierarchy { get; internal set; } = true;

    /// <summary>The scene that it lies in; an invalid one inside a template.</summary>
    public Scene Scene => new(SceneState);

    public int ComponentCount => Components.Count;

    /// <summary>Its place among all objects of the loaded scenes: parents before children, siblings in order.</summary>
    public int HierarchyOrder
    {
        get
        {
            Hierarchy.Renumber();
            return field;
        }
        internal set;
    }

    internal Transform OwnTransform { get; private set; }

    internal List<Component> Components { get; } = [];

    internal SceneState? SceneState { get; set; }

    /// <summary>Still being put together, so no hook runs yet, whatever its flags say.</summary>
    internal bool IsBeingBuilt { get; set; }

    /// <summary>Off until it gets a component that wants to hear of every contact in every step, as few do.</summary>
    internal bool HandlesLastingContacts { get; private set; }

    /// <summary>Those of all components that it has or had, by which a search passes over most objects at a glance.</summary>
    internal ulong TypeMask { get; private set; } = _transformTypeMask;

    /// <summary>The same of all that lies or lay below it, itself included, by which a search passes over whole trees.</summary>
    internal ulong TypeMaskBelow { get; private set; } = _transformTypeMask;

    /// <summary>Whether its components run: active, in a scene, and neither being built nor taken apart.</summary>
    internal bool IsLive => IsActiveInHierarchy && !IsBeingBuilt && SceneState is { IsUnloading: false };

    internal bool IsBeingRemoved => IsDying || SceneState is { IsUnloading: true };

    /// <summary>The object itself, or the one that a component is on; none for assets and for none.</summary>
    public static GameObject? Of(Object? target) => (target.OrNone() as SceneObject)?.Owner;

    /// <summary>Its transform comes first.</summary>
    public Component GetComponentAt(int index) => Components[index];

    /// <inheritdoc cref="AddComponent(Type)"/>
    public T AddComponent<T>() where T : Component => (T)AddComponent(typeof(T));

    /// <summary>Adds it and the partners that it requires. On an active object its first hooks run inside the call.</summary>
    public Component AddComponent(Type type)
    {
        if (type.IsInstanceOfType(OwnTransform) && type.IsAssignableTo(typeof(Transform))) return OwnTransform;
        foreach (Type partner in ComponentKind.Of(type).Partners)
        {
            if (GetComponent(partner) is null) AddComponent(partner);
        }

        Component component = Attach(type);
        if (Authoring.Current is not null) component.RaiseSetDefaults();
        if (IsDying) DestroyNow(component);
        else component.RunDueHooks();
        return component;
    }

    /// <summary>Puts a new component on it without partners, defaults or hooks.</summary>
    internal Component Attach(Type type)
    {
        Component component = ComponentKind.Of(type).Construct();
        component.Owner = this;
        TypeMask |= component.Kind.TypeMask;
        AddTypesBelow(component.Kind.TypeMask);
        if (component is Transform successor)
        {
            Transform old = OwnTransform;
            Components[0] = OwnTransform = successor;
            successor.TakePlaceOf(old);
            old.MarkDestroyed();
        }
        else
        {
            Components.Add(component);
            HandlesLastingContacts |= component.Kind.HandlesLastingContacts;
        }
        return component;
    }

    /// <summary>Something with these traits is now on it or below it.</summary>
    internal void AddTypesBelow(ulong traits)
    {
        for (GameObject? at = this; at is not null && (at.TypeMaskBelow & traits) != traits; at = at.Transform.Parent?.GameObject)
            at.TypeMaskBelow |= traits;
    }

    internal override void Dismantle() => Destruction.Dismantle([this]);
}
