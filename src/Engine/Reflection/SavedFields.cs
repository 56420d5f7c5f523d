using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Which fields make up the state of a type: the one list that clones, JSON and checks of content go by.</summary>
public static class SavedFields
{
    private const BindingFlags INSTANCE = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = [];
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _listeningFields = [];
    private static readonly ConcurrentDictionary<Type, bool> _plainValues = [];
    private static readonly ConcurrentDictionary<Type, bool> _plainConstructors = [];

    /// <summary>In write order: its own, inherited ones that are not private, then private ones; nearest base first.</summary>
    public static FieldInfo[] Of(Type type) => _fields.GetOrAdd(type, Collect);

    /// <summary>The type of the elements of a one-dimensional array or of a list; none for other types.</summary>
    public static Type? ElementTypeOf(Type type)
    {
        if (type.IsSZArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
    }

    /// <summary>Text, numbers, enumerations and structs of nothing else: assigning one copies all of it.</summary>
    public static bool IsPlainValue(Type type) => _plainValues.GetOrAdd(type, static type =>
        type == typeof(string) || type.IsPrimitive || type.IsEnum ||
        (type.IsValueType && !type.IsAssignableTo(typeof(ISaveCallbacks)) &&
         type.GetFields(INSTANCE).All(field => IsPlainValue(field.FieldType))));

    /// <summary>A new record, made by its constructor without parameters or, if it has none, by no constructor.</summary>
    internal static object NewRecord(Type type) =>
        _plainConstructors.GetOrAdd(type, static type => type.IsValueType || type.GetConstructor(INSTANCE, []) is not null)
            ? Activator.CreateInstance(type, nonPublic: true)!
            : RuntimeHelpers.GetUninitializedObject(type);

    /// <summary>A new list. To look up the constructor that takes all elements would cost more than adding each.</summary>
    internal static IList NewList(Type type, IList elements)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? element in elements) list.Add(element);
        return list;
    }

    /// <summary>Those saved fields that hold nested records, alone or in a list, and may lead to <see cref="ISaveCallbacks"/>.</summary>
    internal static FieldInfo[] FieldsWithCallbacks(Type type) =>
        _listeningFields.GetOrAdd(type, static type => Array.FindAll(Of(type), field => HoldsListener(field, [])));

    /// <summary>Leaves what content built as if it had been saved and loaded, nested records included.</summary>
    internal static void RunCallbacks(object holder)
    {
        using var around = new PooledList<object>();
        RunCallbacks(holder, around.List);
    }

    /// <param name="around">The records that it lies in, for one may hold its own kind. They are few: to hash them would take longer.</param>
    private static void RunCallbacks(object holder, List<object> around)
    {
        var listener = holder as ISaveCallbacks;
        listener?.BeforeSave();
        around.Add(holder);
        foreach (FieldInfo field in FieldsWithCallbacks(holder.GetType()))
        {
            object? value = field.GetValue(holder);
            if (value is not IList list) Visit(value);
            else for (int i = 0; i < list.Count; i++) Visit(list[i]);
        }
        around.RemoveAt(around.Count - 1);
        listener?.AfterLoad();

        void Visit(object? record)
        {
            if (record is null) return;
            foreach (object each in around)
            {
                if (ReferenceEquals(each, record)) return;
            }
            RunCallbacks(record, around);
        }
    }

    private static bool HoldsListener(FieldInfo field, HashSet<Type> seen)
    {
        Type type = ElementTypeOf(field.FieldType) ?? field.FieldType;
        if (IsPlainValue(type) || type.IsAssignableTo(typeof(Object)) || !seen.Add(type)) return false;
        return type.IsAssignableTo(typeof(ISaveCallbacks)) || Of(type).Any(nested => HoldsListener(nested, seen));
    }

    private static FieldInfo[] Collect(Type type)
    {
        var found = new List<FieldInfo>();
        for (Type? level = type; level is not null && (level == type || !IsOfRuntime(level)); level = level.BaseType)
            found.AddRange(level.GetFields(INSTANCE | BindingFlags.DeclaredOnly).Where(IsSaved).OrderBy(it => it.MetadataToken));
        return [.. found.OrderBy(field => field.IsPrivate && field.DeclaringType != type)];
    }

    private static bool IsSaved(FieldInfo field) =>
        (field.IsPublic || field.IsDefined(typeof(SavedAttribute))) && !field.IsInitOnly &&
        !field.IsDefined(typeof(NotSavedAttribute)) && IsStorable(ElementTypeOf(field.FieldType) ?? field.FieldType);

    private static bool IsStorable(Type type)
    {
        if (type.IsDefined(typeof(NotSavedAttribute))) return false;
        if (IsPlainValue(type) || type.IsAssignableTo(typeof(Object))) return true;
        return !(type.IsAbstract || type.IsArray || type.IsPointer || type.IsAssignableTo(typeof(Delegate)) || IsOfRuntime(type));
    }

    private static bool IsOfRuntime(Type type) => type.Namespace?.Split('.')[0] == nameof(System);
}
