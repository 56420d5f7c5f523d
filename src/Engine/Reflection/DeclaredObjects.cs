using System.Reflection;

namespace Engine;

/// <summary>What code declares in static readonly fields. So a new one stands on no list, and many can be added at once.</summary>
public static class DeclaredObjects
{
    /// <summary>All of that type in the assembly, declared alone or in a collection.</summary>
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
        // Empty only in the field that this very search is filling.
        return field.FieldType.IsAssignableTo(typeof(IEnumerable<T>)) ? (IEnumerable<T>?)field.GetValue(null) ?? [] : [];
    }
}
