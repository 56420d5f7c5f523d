using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Knows which fields of a type are saved: public ones, and others that are marked with <see cref="SavedAttribute"/>, as far as their
/// values can be stored. Clones, JSON and the tests of the game's content all use this.
/// </summary>
public static class SavedFields
{
    private const BindingFlags INSTANCE = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = [];
    private static readonly ConcurrentDictionary<Type, bool> _plainValues = [];
    private static readonly ConcurrentDictionary<Type, bool> _hasDefaultConstructor = [];

    /// <summary>
    /// Returns the saved fields of a type in the order in which they are written: first its own, then those that it inherits and can
    /// access, then private ones of its base classes. The nearest base class always comes first.
    /// </summary>
    public static FieldInfo[] Of(Type type) => _fields.GetOrAdd(type, FindFields);

    /// <summary>Returns the type of the elements if this is a one-dimensional array or a list, otherwise null.</summary>
    public static Type? ElementTypeOf(Type type)
    {
        if (type.IsSZArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
    }

    /// <summary>
    /// Whether assigning a value of this type copies it completely. This is true for texts, numbers, enumerations, and structs that contain
    /// only these.
    /// </summary>
    public static bool IsPlainValue(Type type) => _plainValues.GetOrAdd(type, static type =>
    {
        if (type == typeof(string) || type.IsPrimitive || type.IsEnum) return true;
        if (!type.IsValueType || type.IsAssignableTo(typeof(ISaveCallbacks))) return false;
        return type.GetFields(INSTANCE).All(field => IsPlainValue(field.FieldType));
    });

    /// <summary>Creates an object of a class or struct. If a class has no constructor without parameters, none is called.</summary>
    internal static object NewRecord(Type type)
    {
        bool hasDefaultConstructor = _hasDefaultConstructor.GetOrAdd(
            type, static type => type.IsValueType || type.GetConstructor(INSTANCE, []) is not null);
        return hasDefaultConstructor
            ? Activator.CreateInstance(type, nonPublic: true)!
            : RuntimeHelpers.GetUninitializedObject(type);
    }

    /// <summary>Creates a <see cref="List{T}"/> with these elements.</summary>
    internal static IList NewList(Type type, IList elements)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? element in elements) list.Add(element); // faster than to look up the constructor that takes all elements
        return list;
    }

    private static FieldInfo[] FindFields(Type type)
    {
        var found = new List<FieldInfo>();
        for (Type? level = type; level is not null; level = level.BaseType)
        {
            if (level != type && IsOfRuntime(level)) break;
            FieldInfo[] declared = level.GetFields(INSTANCE | BindingFlags.DeclaredOnly);
            found.AddRange(declared.Where(IsSaved).OrderBy(field => field.MetadataToken)); // in the order of the source code
        }
        // Inherited private fields come last, as the save format demands. OrderBy keeps the order of all others.
        return [.. found.OrderBy(field => field.IsPrivate && field.DeclaringType != type)];
    }

    private static bool IsSaved(FieldInfo field)
    {
        bool isMarked = field.IsPublic || field.IsDefined(typeof(SavedAttribute));
        if (!isMarked || field.IsInitOnly || field.IsDefined(typeof(NotSavedAttribute))) return false;
        return IsStorable(ElementTypeOf(field.FieldType) ?? field.FieldType);
    }

    private static bool IsStorable(Type type)
    {
        if (type.IsDefined(typeof(NotSavedAttribute))) return false;
        if (IsPlainValue(type) || type.IsAssignableTo(typeof(Object))) return true;
        if (type.IsAbstract || type.IsArray || type.IsPointer) return false; // an array here is an array in another array or list
        return !type.IsAssignableTo(typeof(Delegate)) && !IsOfRuntime(type);
    }

    /// <summary>Whether the type belongs to .NET. Its own classes aren't made to be saved.</summary>
    private static bool IsOfRuntime(Type type) => type.Namespace?.Split('.')[0] == nameof(System);
}
