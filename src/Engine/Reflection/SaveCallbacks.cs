using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds and calls the <see cref="ISaveCallbacks"/> of an object and of the records in its saved fields.</summary>
internal static class SaveCallbacks
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = [];

    /// <summary>
    /// Returns those saved fields whose records have <see cref="ISaveCallbacks"/>, or contain other records that have them.
    /// </summary>
    public static FieldInfo[] FieldsOf(Type type) =>
        _fields.GetOrAdd(type, static type => Array.FindAll(SavedFields.Of(type), field => MayHoldCallbacks(field, [])));

    /// <summary>
    /// Calls all <see cref="ISaveCallbacks"/> of an object that content has built, and of the records in its fields. Afterwards, the
    /// object is as if it had been saved and loaded.
    /// </summary>
    public static void Run(object holder)
    {
        using var openRecords = new PooledList<object>();
        Run(holder, openRecords.List);
    }

    /// <param name="openRecords">
    /// The objects whose fields are being gone through: the holder lies in the last one, that one in the one before, and so on. A record
    /// that contains itself is found here, and not visited again. There are only few, so a list is faster than a set.
    /// </param>
    private static void Run(object holder, List<object> openRecords)
    {
        var callbacks = holder as ISaveCallbacks;
        callbacks?.BeforeSave();
        openRecords.Add(holder);
        foreach (FieldInfo field in FieldsOf(holder.GetType()))
        {
            // A struct comes out as a copy, which is written back with what its callbacks have changed.
            object? value = field.GetValue(holder);
            if (value is IList list)
            {
                for (int i = 0; i < list.Count; i++)
                {
                    object? element = list[i];
                    VisitRecord(element, openRecords);
                    if (element is ValueType) list[i] = element;
                }
            }
            else
            {
                VisitRecord(value, openRecords);
                if (value is ValueType) field.SetValue(holder, value);
            }
        }
        openRecords.RemoveAt(openRecords.Count - 1);
        callbacks?.AfterLoad();
    }

    private static void VisitRecord(object? record, List<object> openRecords)
    {
        if (record is null) return;
        foreach (object open in openRecords)
        {
            if (ReferenceEquals(open, record)) return;
        }
        Run(record, openRecords);
    }

    /// <param name="seen">The types that were already looked at, because a record can contain others of its own type.</param>
    private static bool MayHoldCallbacks(FieldInfo field, HashSet<Type> seen)
    {
        Type type = SavedFields.ElementTypeOf(field.FieldType) ?? field.FieldType;
        if (SavedFields.IsPlainValue(type) || type.IsAssignableTo(typeof(Object)) || !seen.Add(type)) return false;
        return type.IsAssignableTo(typeof(ISaveCallbacks)) || SavedFields.Of(type).Any(nested => MayHoldCallbacks(nested, seen));
    }
}
