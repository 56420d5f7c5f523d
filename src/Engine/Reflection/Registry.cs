using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Everything that data may name: the types of the engine and of the game, and the members of those that are
/// <see cref="IsOpenToData">open</see>. Names come out of files that other programs can write, so nothing of the runtime or of any
/// other library is ever found.
/// </summary>
public static class Registry
{
    private const BindingFlags PUBLIC = BindingFlags.Instance | BindingFlags.Public;

    private static readonly ConcurrentDictionary<(Type, string), MethodInfo[]> _overloads = [];
    private static readonly ConcurrentDictionary<(Type, string), MemberInfo?> _readable = [];
    private static readonly ConcurrentDictionary<Type, bool> _open = [];
    private static HashSet<Assembly> _assemblies = [typeof(Registry).Assembly];
    private static Dictionary<string, Type>? _types;

    public static bool Contains(Type type) => _assemblies.Contains(type.Assembly);

    /// <summary>
    /// Whether data may call things of that type: plain values and engine objects, save those that are marked with
    /// <see cref="ClosedToDataAttribute"/>. Files, savers, the platform and reflection are neither.
    /// </summary>
    public static bool IsOpenToData(Type type) => _open.GetOrAdd(type, static type =>
        type.IsAssignableTo(typeof(Object)) ? !type.IsDefined(typeof(ClosedToDataAttribute), inherit: true)
        : type.IsArray ? IsOpenToData(type.GetElementType()!)
        : type.IsValueType || type == typeof(string));

    /// <summary>Whether a wired call may be made on a value, or given it. A type counts as a thing of that type.</summary>
    public static bool IsValueOpenToData(object? value) => value is null || IsOpenToData(value as Type ?? value.GetType());

    /// <summary>The type with that full name, whatever its case; none if it is not ours.</summary>
    public static Type? FindType(string fullName) =>
        (_types ??= _assemblies.SelectMany(assembly => assembly.GetExportedTypes())
            .DistinctBy(type => type.FullName, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(type => type.FullName!, StringComparer.OrdinalIgnoreCase))
        .GetValueOrDefault(fullName);

    /// <summary>
    /// The public method, inherited or static or a property's accessor, that takes arguments of these types best.
    /// A null among them stands for any reference.
    /// </summary>
    public static MethodInfo? FindMethod(Type type, string name, params ReadOnlySpan<Type?> arguments) =>
        Overloads.FindBest(_overloads.GetOrAdd((type, name), static key => FindOverloads(key.Item1, key.Item2)), arguments);

    /// <summary>Calls a method with boxed arguments, widening numbers; what it throws arrives unwrapped.</summary>
    public static object? Call(MethodInfo method, object? target, params object?[]? arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null);

    /// <summary>The public field with that name, else the readable property, else none.</summary>
    public static MemberInfo? FindReadable(Type type, string name) => _readable.GetOrAdd((type, name), static key =>
        key.Item1.GetMember(key.Item2, MemberTypes.Field | MemberTypes.Property, PUBLIC)
            .Where(member => IsOurs(member) && member.Name == key.Item2)
            .Where(member => member is FieldInfo || (member is PropertyInfo property && IsPlainlyReadable(property)))
            .MinBy(member => member is PropertyInfo));

    /// <summary>Reads a public field or property by name; false if the target has no such.</summary>
    public static bool TryRead(object target, string name, out object? value)
    {
        MemberInfo? member = FindReadable(target.GetType(), name);
        value =
            member is PropertyInfo property ? Call(property.GetMethod!, target, null) : (member as FieldInfo)?.GetValue(target);
        return member is not null;
    }

    /// <summary>Sets a public field by name; false if there is no such or the value is not of its type.</summary>
    public static bool TryWriteField(object target, string name, object? value)
    {
        if (FindReadable(target.GetType(), name) is not FieldInfo { IsInitOnly: false } field) return false;
        if (value is null ? field.FieldType.IsValueType : !field.FieldType.IsInstanceOfType(value)) return false;
        field.SetValue(target, value);
        return true;
    }

    /// <summary>The public code event with that name, or none.</summary>
    public static EventInfo? FindEvent(Type type, string name, bool includeStatic = false) =>
        type.GetEvent(name, includeStatic ? PUBLIC | BindingFlags.Static : PUBLIC) is { } found && IsOurs(found) ? found : null;

    /// <summary>The most derived method of that name, public or not, that can be called without arguments.</summary>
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

    internal static void SetAssemblies(IEnumerable<Assembly> assemblies)
    {
        if (_assemblies.SetEquals(assemblies)) return;
        _assemblies = [.. assemblies];
        _types = null;
        _overloads.Clear();
        _readable.Clear();
    }

    private static bool IsOurs(MemberInfo member) => Contains(member.DeclaringType!) && IsOpenToData(member.ReflectedType!);

    private static bool IsPlainlyReadable(PropertyInfo property) =>
        property.GetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0;

    // Asked for all its methods, the runtime keeps a description of each for as long as we hold one of them. A name that ends
    // in "*" would find others.
    private static IEnumerable<MethodInfo> MethodsOf(Type type, string name, BindingFlags flags) =>
        type.GetMember(name, MemberTypes.Method, flags).Cast<MethodInfo>().Where(method => method.Name == name);

    private static MethodInfo[] FindOverloads(Type type, string name) =>
    [
        .. MethodsOf(type, name, PUBLIC | BindingFlags.Static)
            .Where(method => IsOurs(method) && !method.ContainsGenericParameters),
    ];
}
