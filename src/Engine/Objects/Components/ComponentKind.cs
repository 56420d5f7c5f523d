using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine needs to know of a component class, worked out once.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> _kinds = [];

    private readonly Type _type;

    private ComponentKind(Type type)
    {
        if (type.IsAbstract || !type.IsAssignableTo(typeof(Component)))
            throw new ArgumentException($"{type.FullName} cannot be put on an object: it is abstract or no component.");
        _type = type;
        // Cameras, colliders and renderers are in their systems before the first game script looks for them.
        bool isOurs = type.Assembly == typeof(Component).Assembly;
        Order = (type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0) - (isOurs ? 1L << 32 : 0);
        Partners = [.. type.GetCustomAttributes<RequiresAttribute>().SelectMany(requires => requires.Partners)];
        HasUpdate = Overrides("Update", typeof(float));
        HasLateUpdate = Overrides("LateUpdate", typeof(float));
        HandlesContacts = type.IsAssignableTo(typeof(Behaviour)) &&
            Behaviour.ContactHooks.Any(hook => Overrides(hook.Name, hook.ParameterType));
        HandlesLastingContacts = HandlesContacts && Behaviour.LastingContactHooks.Any(hook => Overrides(hook.Name, hook.ParameterType));
        HasSaveCallbacks = type.IsAssignableTo(typeof(ISaveCallbacks)) || SavedFields.ListeningFieldsOf(type).Length > 0;
        for (Type? it = type; it is not null; it = it.BaseType) TypeMask |= TypeBitOf(it);
        foreach (Type it in type.GetInterfaces()) TypeMask |= TypeBitOf(it);
    }

    public long Order { get; }

    public Type[] Partners { get; }

    public bool HasUpdate { get; }

    public bool HasLateUpdate { get; }

    public bool HandlesContacts { get; }

    public bool HandlesLastingContacts { get; }

    /// <summary>Whether its components, or records in them, have <see cref="ISaveCallbacks"/>.</summary>
    public bool HasSaveCallbacks { get; }

    /// <summary>Where its components may hold pictures.</summary>
    public FieldInfo[] PictureFields => field ??= PictureSearch.PictureFieldsOf(_type);

    /// <summary>A bit for each class and interface that it is. Many share one: only what is missing says something.</summary>
    public ulong TypeMask { get; }

    public static ComponentKind Of(Type type) => _kinds.GetOrAdd(type, static type => new ComponentKind(type));

    public static ulong TypeBitOf(Type type) => 1UL << type.MetadataToken;

    /// <summary>The order of hooks: by class order, then by place in the tree, then as added to the object.</summary>
    public static int Compare(Component a, Component b)
    {
        int order = a.Kind.Order.CompareTo(b.Kind.Order);
        if (order == 0) order = a.Owner.HierarchyOrder.CompareTo(b.Owner.HierarchyOrder);
        return order != 0 ? order : b.InstanceId.CompareTo(a.InstanceId);
    }

    public Component Construct() => (Component)Activator.CreateInstance(_type, nonPublic: true)!;

    private bool Overrides(string hook, Type parameter) =>
        _type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [parameter]) is { } method &&
        method.DeclaringType != typeof(Behaviour);
}
