using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine needs to know about a component class. It is found out once for each class, by reflection.</summary>
internal sealed class ComponentKind
{
    /// <summary>
    /// Is taken off the order of the engine's own classes. No two orders, which are of type int, are so far apart, so all of the engine's
    /// classes come before all others. The sum must still fit the shift in <see cref="Lifecycle.SortByClassOrder"/>.
    /// </summary>
    private const long ENGINE_LEAD = 1L << 32;

    private static readonly ConcurrentDictionary<Type, ComponentKind> _kinds = [];

    private readonly Type _type;

    private ComponentKind(Type type)
    {
        if (type.IsAbstract || !type.IsAssignableTo(typeof(Component)))
            throw new ArgumentException($"{type.FullName} cannot be put on an object: it is abstract or no component.");
        _type = type;

        // The engine's own classes come first, so that cameras, colliders and renderers are ready when the hooks of game code are called.
        bool isOfEngine = type.Assembly == typeof(Component).Assembly;
        Order = type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0;
        if (isOfEngine) Order -= ENGINE_LEAD;

        Partners = [.. type.GetCustomAttributes<RequiresAttribute>().SelectMany(requires => requires.Partners)];
        HasUpdate = Overrides(Behaviour.UpdateHook);
        HasLateUpdate = Overrides(Behaviour.LateUpdateHook);
        HandlesContacts = type.IsAssignableTo(typeof(Behaviour)) && Behaviour.ContactHooks.Any(Overrides);
        HandlesLastingContacts = HandlesContacts && Behaviour.LastingContactHooks.Any(Overrides);
        HasSaveCallbacks = type.IsAssignableTo(typeof(ISaveCallbacks)) || SaveCallbacks.FieldsOf(type).Length > 0;

        for (Type? baseType = type; baseType is not null; baseType = baseType.BaseType) TypeMask |= TypeBitOf(baseType);
        foreach (Type implemented in type.GetInterfaces()) TypeMask |= TypeBitOf(implemented);
    }

    /// <summary>When the hooks of this class are called among those of other classes: the lowest comes first.</summary>
    public long Order { get; }

    /// <summary>The components that are added together with one of this class.</summary>
    public Type[] Partners { get; }

    public bool HasUpdate { get; }

    public bool HasLateUpdate { get; }

    /// <summary>Whether the class overrides any contact hook.</summary>
    public bool HandlesContacts { get; }

    /// <summary>Whether the class overrides a contact hook that is called in every physics step.</summary>
    public bool HandlesLastingContacts { get; }

    /// <summary>Whether the class, or a record in its fields, has <see cref="ISaveCallbacks"/>.</summary>
    public bool HasSaveCallbacks { get; }

    /// <summary>The fields in which components of this class may have pictures.</summary>
    public FieldInfo[] PictureFields => field ??= PictureSearch.PictureFieldsOf(_type);

    /// <summary>
    /// The bits (<see cref="TypeBitOf"/>) of the class itself and of all its base classes and interfaces. There are only 64 bits, so
    /// several types share one. If the bit of a type is missing, the component is surely not of that type; if it is there, one has to
    /// look.
    /// </summary>
    public ulong TypeMask { get; }

    public static ComponentKind Of(Type type) => _kinds.GetOrAdd(type, static type => new ComponentKind(type));

    // The compiler numbers the types of an assembly one after another: these are their tokens. When a number of 64 bits is shifted, only
    // the lowest 6 bits of the token count, so the types are spread evenly over all 64.
    public static ulong TypeBitOf(Type type) => 1UL << type.MetadataToken;

    /// <summary>
    /// Compares components by the order in which their hooks are called: by the order of their classes, then by their objects' places
    /// in the tree. Of components on the same object, the one that was added first comes first.
    /// </summary>
    public static int Compare(Component a, Component b)
    {
        int order = a.Kind.Order.CompareTo(b.Kind.Order);
        if (order == 0) order = a.Owner.HierarchyOrder.CompareTo(b.Owner.HierarchyOrder);
        return order != 0 ? order : b.InstanceId.CompareTo(a.InstanceId); // ids count down from 0
    }

    public Component Construct() => (Component)Activator.CreateInstance(_type, nonPublic: true)!;

    private bool Overrides((string Name, Type ParameterType) hook)
    {
        MethodInfo? method = _type.GetMethod(hook.Name, BindingFlags.Instance | BindingFlags.NonPublic, [hook.ParameterType]);
        return method is not null && method.DeclaringType != typeof(Behaviour);
    }
}
