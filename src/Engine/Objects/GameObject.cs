namespace Engine;

/// <summary>
/// An object in a scene or in a template. By itself it only has a name and a place; its components make it what it is, such as a picture
/// or something that falls.
/// </summary>
public sealed class GameObject : SceneObject
{
    /// <summary>The <see cref="Tag"/> of objects that were given no other.</summary>
    public const string UNTAGGED = "Untagged";

    private static readonly ulong _transformTypeMask = ComponentKind.Of(typeof(Transform)).TypeMask;

    private bool _isActiveSelf = true;

    public GameObject() : this("New Object") { }

    /// <summary>
    /// Creates an active object without components: at the parent's origin, as its last child, or else in the active scene. An object of
    /// a template lies in no scene.
    /// </summary>
    public GameObject(string name, Transform? parent = null)
    {
        Name = name;
        Owner = this;
        OwnTransform = new Transform { Owner = this };
        Components.Add(OwnTransform);

        Authoring? authoring = Authoring.Current;
        authoring?.Add(this);
        IsBeingBuilt = authoring is not null;
        bool isInTemplate = authoring?.Asset is not null;
        if (!isInTemplate) Scenes.Active.State!.AddRoot(this);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
    }

    public string Tag { get; set; } = UNTAGGED;

    /// <summary>
    /// One of the layers in <see cref="LayerTable"/>. It decides what the object collides with, and which cameras show it.
    /// </summary>
    public int Layer
    {
        get;
        set
        {
            if (value is < 0 or >= LayerTable.COUNT) Log.Error($"{Transform.Path}: there is no layer {value}. Use 0 to 31.", this);
            else field = value;
        }
    }

    public bool IsStatic { get; set; }

    /// <summary>
    /// Whether the object itself is switched on. Setting this calls the hooks of all components that start or stop running, before the
    /// setter returns.
    /// </summary>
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

    /// <summary>Whether the object itself and all objects above it are switched on.</summary>
    public bool IsActiveInHierarchy { get; internal set; } = true;

    /// <summary>The scene in which the object lies. Objects of a template have an invalid one.</summary>
    public Scene Scene => new(SceneState);

    public int ComponentCount => Components.Count;

    /// <summary>
    /// The object's number in the order of all objects in loaded scenes: parents come before their children, and siblings in their order.
    /// </summary>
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

    /// <summary>Whether code is still putting the object together. No hook of its components is called until it is complete.</summary>
    internal bool IsBeingBuilt { get; set; }

    /// <summary>
    /// Whether a component overrides a hook that is called in every physics step while a contact lasts. Few do, and all other objects can
    /// be left out then.
    /// </summary>
    internal bool HandlesLastingContacts { get; private set; }

    /// <summary>
    /// The <see cref="ComponentKind.TypeMask"/> of all components that the object has or had. If a bit is missing here, a search for that
    /// type has no need to look at the components.
    /// </summary>
    internal ulong TypeMask { get; private set; } = _transformTypeMask;

    /// <summary>
    /// The <see cref="TypeMask"/> of the object and of everything that is or was below it. With this, a search can leave out whole trees.
    /// </summary>
    internal ulong TypeMaskBelow { get; private set; } = _transformTypeMask;

    /// <summary>Whether the components may run: the object is active, complete, and in a scene that isn't being unloaded.</summary>
    internal bool IsLive => IsActiveInHierarchy && !IsBeingBuilt && SceneState is { IsUnloading: false };

    /// <summary>Whether the object, or its whole scene, is being destroyed. Such an object can no longer be switched or moved.</summary>
    internal bool IsBeingRemoved => IsDying || SceneState is { IsUnloading: true };

    /// <summary>Returns an object itself, or the object of a component. Assets, destroyed objects and null give null.</summary>
    public static GameObject? Of(Object? target) => (target.OrNone() as SceneObject)?.Owner;

    /// <summary>Returns a component by its place, in the order in which they were added. The transform has the place 0.</summary>
    public Component GetComponentAt(int index) => Components[index];

    /// <inheritdoc cref="AddComponent(Type)"/>
    public T AddComponent<T>() where T : Component => (T)AddComponent(typeof(T));

    /// <summary>
    /// Adds a component, after those that it requires and that are missing. If the object is active, the first hooks are called before
    /// this method returns.
    /// </summary>
    public Component AddComponent(Type type)
    {
        bool isPresentTransform = type.IsAssignableTo(typeof(Transform)) && type.IsInstanceOfType(OwnTransform);
        if (isPresentTransform) return OwnTransform; // an object has only one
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

    /// <summary>
    /// Adds a component without those that it requires, and without calling any hook. A new kind of transform replaces the present one.
    /// </summary>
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

    /// <summary>Notes in this object, and in all objects above it, that components of these types are now on it or below it.</summary>
    internal void AddTypesBelow(ulong typeMask)
    {
        GameObject? target = this;
        while (target is not null)
        {
            bool isKnown = (target.TypeMaskBelow & typeMask) == typeMask;
            if (isKnown) return; // then all objects further up know it too
            target.TypeMaskBelow |= typeMask;
            target = target.Transform.Parent?.GameObject;
        }
    }

    internal override void Dismantle() => Destruction.Dismantle([this]);
}
