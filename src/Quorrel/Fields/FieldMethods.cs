using System.Reflection;

namespace Quorrel;

/// <summary>The field operations by the type of their value, for tools that choose one at run time.</summary>
internal static class FieldMethods
{
    public static readonly Dictionary<Type, MethodInfo> Writers = FieldOperationsOf(typeof(SerializationWriter))
        .Where(method => method.ReturnType == typeof(void))
        .Where(method => method.GetParameters() is [var id, _] && id.ParameterType == typeof(int))
        .ToDictionary(method => method.GetParameters()[1].ParameterType);

    public static readonly Dictionary<Type, MethodInfo> Readers = FieldOperationsOf(typeof(SerializationReader))
        .Where(method => method.ReturnType != typeof(void) && method.GetParameters() is [])
        .ToDictionary(method => method.ReturnType);

    private static IEnumerable<MethodInfo> FieldOperationsOf(Type type) => type
        .GetMethods(BindingFlags.Public | BindingFlags.Instance)
        .Where(method => method.Name.EndsWith("Field", StringComparison.Ordinal));
}
