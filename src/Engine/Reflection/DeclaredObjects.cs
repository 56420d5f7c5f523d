using System.Reflection;

namespace Engine;

/// <summary>
/// Finds objects that code declares in static readonly fields, such as assets, people or clothes. So a new one only has to be declared, and
/// not also added to a list.
/// </summary>
public static class DeclaredObjects
{
    /// <summary>Returns all declared objects of a type in an assembly, including those in declared collections.</summary>
    public static IEnumerable<T> FindAll<T>(Assembly assembly) where T : class =>
        assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(field => field.IsInitOnly)
            .SelectMany(ValuesOf<T>)
            .Distinct();

    private static IEnumerable<T> ValuesOf<T>(FieldInfo field) where T : class
    {
        if (field.FieldType.IsAssignableTo(typeof(T))) return [(T)field.GetValue(null)!];
        if (!field.FieldType.IsAssignableTo(typeof(IEnumerable<T>))) return [];
        // A collection is null only if its field is being set to the result of this very search.
        return (IEnumerable<T>?)field.GetValue(null) ?? [];
    }
}
