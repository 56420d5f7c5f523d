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

    private static HashSet<Assembly> _assemblies = [typeof(Registry).Assembly];

    // Reflection is slow, so its results are remembered. These depend on the assemblies, and SetAssemblies clears them.
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo[]> _overloads = [];
    private static readonly ConcurrentDictionary<(Type Type, string Name), MemberInfo?> _readable = [];
    private static Dictionary<string, Type>? _typesByName;

    // This depends only on the types themselves.
    private static readonly ConcurrentDictionary<Type, bool> _isOpen = [];

    /// <summary>Whether a type belongs to the engine or the game.</summary>
    public static bool Contains(Type type) => _assemblies.Contains(type.Assembly);

    /// <summary>
    /// Whether data may pass on values of a type, and call those of its members that are code of the engine or the game. This is true for
    /// texts, numbers and all other structs, and for each <see cref="Object"/> of the engine without <see cref="ClosedToDataAttribute"/>.
    /// It is false for all other classes, such as those that write files.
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
    {
        MemberInfo[] members = key.Type.GetMember(key.Name, MemberTypes.Field | MemberTypes.Property, PUBLIC);
        members = Array.FindAll(members, member => IsReachable(member) && member.Name == key.Name);
        return Array.Find(members, member => member is FieldInfo)
            ?? Array.Find(members, member => member is PropertyInfo property && CanBeRead(property));
    });

    /// <summary>Reads a public field or property of an object. Returns false if there is none with that name.</summary>
    public static bool TryRead(object target, string name, out object? value)
    {
        MemberInfo? member = FindReadable(target.GetType(), name);
        value = member switch
        {
            PropertyInfo property => Call(property.GetMethod!, target),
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
    /// Returns a method with that name that can be called without arguments, or null. If both a class and its base class have such a
    /// method, that of the class is returned.
    /// </summary>
    /// <remarks>
    /// This also finds private methods, and those of types that are closed to data. So it is only for names that stand in code, such as
    /// those of <see cref="DelayedCalls"/>.
    /// </remarks>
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

    /// <summary>
    /// Whether data may use a member. The type on which it was found must be open to data, and the one that declares it, which may be a
    /// base class, must belong to the engine or the game. So <c>GetHashCode</c> of .NET is not reachable, but an override of it is.
    /// </summary>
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
