using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine needs to know about a component class. It is found out once for each class, by reflection.</summary>
internal sealed class ComponentKind
{
    /// <summary>Is taken off the order of the engine's own classes, so that they come before all others.</summary>
    private const long ENGINE_LEAD = 1L << 32;

    private static readonly ConcurrentDictionary<Type, ComponentKind> _kinds = [];

    private readonly Type _type;

    private ComponentKind(Type type)
    {
        if (type.IsAbstract || !type.IsAssignableTo(typeof(Component)))
            throw new ArgumentException($"{type.FullName} cannot be put on an object: it is abstract or no component.");
        _type = type;

        // Game code can then rely on cameras, colliders and renderers being ready when its own hooks are called.
        bool isOfEngine = type.Assembly == typeof(Component).Assembly;
        Order = type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0;
        if (isOfEngine) Order -= ENGINE_LEAD;

        Partners = [.. type.GetCustomAttributes<RequiresAttribute>().SelectMany(requires => requires.Partners)];
        HasUpdate = Overrides("Update", typeof(float));
        HasLateUpdate = Overrides("LateUpdate", typeof(float));
        HandlesContacts = type.IsAssignableTo(typeof(Behaviour)) &&
            Behaviour.ContactHooks.Any(hook => Overrides(hook.Name, hook.ParameterType));
        HandlesLastingContacts = HandlesContacts &&
            Behaviour.LastingContactHooks.Any(hook => Overrides(hook.Name, hook.ParameterType));
        HasSaveCallbacks = type.IsAssignableTo(typeof(ISaveCallbacks)) || SavedFields.FieldsWithCallbacks(type).Length > 0;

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

    // The shift only uses the lowest 6 bits of the token, which is a number that the compiler gives to each type.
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

    private bool Overrides(string hook, Type parameterType)
    {
        MethodInfo? method = _type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [parameterType]);
        return method is not null && method.DeclaringType != typeof(Behaviour);
    }
}
