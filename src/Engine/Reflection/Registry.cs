using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Finds types and members by the names that stand in data, such as saves or the wired events of a template, and calls them. Other programs
/// can change that data. So only types of the engine and the game are found, and only members of those that are open to data
/// (<see cref="IsOpenToData"/>). Nothing of .NET or other libraries is ever found.
/// </summary>
public static class Registry
{
    private const BindingFlags PUBLIC = BindingFlags.Instance | BindingFlags.Public;

    // Reflection is slow, so its results are remembered. Those that depend on the assemblies are cleared in SetAssemblies.
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo[]> _overloads = [];
    private static readonly ConcurrentDictionary<(Type Type, string Name), MemberInfo?> _readable = [];
    private static readonly ConcurrentDictionary<Type, bool> _isOpen = [];
    private static Dictionary<string, Type>? _typesByName;

    private static HashSet<Assembly> _assemblies = [typeof(Registry).Assembly];

    /// <summary>Whether a type belongs to the engine or the game.</summary>
    public static bool Contains(Type type) => _assemblies.Contains(type.Assembly);

    /// <summary>
    /// Whether data may call members of a type, and pass on its values. This is true for numbers, other structs, texts, and engine objects,
    /// unless they are marked with <see cref="ClosedToDataAttribute"/>. It is false for all other classes, such as those that write files.
    /// </summary>
    public static bool IsOpenToData(Type type) => _isOpen.GetOrAdd(type, static type =>
    {
        if (type.IsAssignableTo(typeof(Object))) return !type.IsDefined(typeof(ClosedToDataAttribute), inherit: true);
        if (type.IsArray) return IsOpenToData(type.GetElementType()!);
        return type.IsValueType || type == typeof(string);
    });

    /// <summary>
    /// Whether data may call members of a value, or pass it on. If the value is itself a type, this tells whether data may use that type.
    /// </summary>
    public static bool IsValueOpenToData(object? value) => value is null || IsOpenToData(value as Type ?? value.GetType());

    /// <summary>Returns the type with that full name, or null. Capital and small letters count as equal.</summary>
    public static Type? FindType(string fullName)
    {
        Dictionary<string, Type> types = _typesByName ??= _assemblies.SelectMany(assembly => assembly.GetExportedTypes())
            .DistinctBy(type => type.FullName, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(type => type.FullName!, StringComparer.OrdinalIgnoreCase);
        return types.GetValueOrDefault(fullName);
    }

    /// <summary>
    /// Returns the public method that fits arguments of these types best, or null. It can be static or inherited, or read or set a
    /// property.
    /// </summary>
    /// <param name="arguments">The types of the arguments. Null stands for an argument that is null.</param>
    public static MethodInfo? FindMethod(Type type, string name, params ReadOnlySpan<Type?> arguments)
    {
        MethodInfo[] overloads = _overloads.GetOrAdd((type, name), static key => FindOverloads(key.Type, key.Name));
        return Overloads.FindBest(overloads, arguments);
    }

    /// <summary>
    /// Calls a method. Numbers are converted if the parameter has a wider type. An exception in the method is thrown on as it is.
    /// </summary>
    /// <param name="target">The object of which the method is called; null for a static method.</param>
    public static object? Call(MethodInfo method, object? target, params object?[]? arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null);

    /// <summary>Returns the public field with that name, or otherwise the public property that can be read, or otherwise null.</summary>
    public static MemberInfo? FindReadable(Type type, string name) => _readable.GetOrAdd((type, name), static key =>
        key.Type.GetMember(key.Name, MemberTypes.Field | MemberTypes.Property, PUBLIC)
            .Where(member => IsReachable(member) && member.Name == key.Name)
            .Where(member => member is FieldInfo || (member is PropertyInfo property && CanBeRead(property)))
            .MinBy(member => member is PropertyInfo)); // false comes before true, so fields come before properties

    /// <summary>Reads a public field or property of an object. Returns false if there is none with that name.</summary>
    public static bool TryRead(object target, string name, out object? value)
    {
        MemberInfo? member = FindReadable(target.GetType(), name);
        value = member switch
        {
            PropertyInfo property => Call(property.GetMethod!, target, null),
            FieldInfo field => field.GetValue(target),
            _ => null,
        };
        return member is not null;
    }

    /// <summary>Sets a public field of an object. Returns false if there is none with that name, or if it can't have that value.</summary>
    public static bool TryWriteField(object target, string name, object? value)
    {
        if (FindReadable(target.GetType(), name) is not FieldInfo { IsInitOnly: false } field) return false;
        bool canHaveValue = value is null ? !field.FieldType.IsValueType : field.FieldType.IsInstanceOfType(value);
        if (!canHaveValue) return false;
        field.SetValue(target, value);
        return true;
    }

    /// <summary>Returns the public C# event with that name, or null.</summary>
    public static EventInfo? FindEvent(Type type, string name, bool includeStatic = false)
    {
        EventInfo? found = type.GetEvent(name, includeStatic ? PUBLIC | BindingFlags.Static : PUBLIC);
        return found is not null && IsReachable(found) ? found : null;
    }

    /// <summary>
    /// Returns a method with that name that can be called without arguments, or null. It can be private. If both a class and its base class
    /// have such a method, that of the class is returned.
    /// </summary>
    internal static MethodInfo? FindCallable(Type type, string name)
    {
        for (Type? level = type; level is not null; level = level.BaseType)
        {
            MethodInfo? found = MethodsOf(level, name, PUBLIC | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(method => Contains(level) && !method.ContainsGenericParameters)
                .Where(method => method.GetParameters().All(parameter => parameter.IsOptional))
                .MinBy(method => method.GetParameters().Length);
            if (found is not null) return found;
        }
        return null;
    }

    /// <summary>Sets the assemblies in which types are found: those of the engine and of the game that starts now.</summary>
    internal static void SetAssemblies(IEnumerable<Assembly> assemblies)
    {
        if (_assemblies.SetEquals(assemblies)) return;
        _assemblies = [.. assemblies];
        _typesByName = null;
        _overloads.Clear();
        _readable.Clear();
    }

    /// <summary>Whether data may use a member: its code is ours, and the type in which it was found is open to data.</summary>
    private static bool IsReachable(MemberInfo member) => Contains(member.DeclaringType!) && IsOpenToData(member.ReflectedType!);

    private static bool CanBeRead(PropertyInfo property) =>
        property.GetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0;

    // This asks only for methods with that name. If it asked for all methods, the runtime would keep a MethodInfo of each in memory. The
    // names are compared again because GetMember takes a "*" at the end of a name as "any letters".
    private static IEnumerable<MethodInfo> MethodsOf(Type type, string name, BindingFlags flags) =>
        type.GetMember(name, MemberTypes.Method, flags).Cast<MethodInfo>().Where(method => method.Name == name);

    private static MethodInfo[] FindOverloads(Type type, string name) =>
    [
        .. MethodsOf(type, name, PUBLIC | BindingFlags.Static)
            .Where(method => IsReachable(method) && !method.ContainsGenericParameters),
    ];
}
