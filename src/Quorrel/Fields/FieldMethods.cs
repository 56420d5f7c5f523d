using System.Reflection;

namespace Quorrel;

/// <summary>
/// Finds the methods <c>Write…Field</c> and <c>Read…Field</c> for a type of value, such as <c>WriteIntField</c> for <c>int</c>. Only
/// <see cref="SerializationWriter.GetWriterMethod"/> and <see cref="SerializationReader.GetReaderMethod"/> need them. The game itself calls
/// neither.
/// </summary>
/// <remarks>
/// There must be only one such method for each type of value. With a second one, the first use of this class would throw.
/// </remarks>
internal static class FieldMethods
{
    /// <summary>The methods that write a field, by the type of its value. Their parameters are the field's id and the value.</summary>
    public static readonly Dictionary<Type, MethodInfo> Writers = FindFieldMethods(typeof(SerializationWriter))
        .Where(method => method.ReturnType == typeof(void))
        .Where(method => method.GetParameters() is [var id, _] && id.ParameterType == typeof(int))
        .ToDictionary(method => method.GetParameters()[1].ParameterType);

    /// <summary>The methods that read a field, by the type of its value. They have no parameters.</summary>
    public static readonly Dictionary<Type, MethodInfo> Readers = FindFieldMethods(typeof(SerializationReader))
        .Where(method => method.ReturnType != typeof(void) && method.GetParameters() is [])
        .ToDictionary(method => method.ReturnType);

    private static IEnumerable<MethodInfo> FindFieldMethods(Type type) => type
        .GetMethods(BindingFlags.Public | BindingFlags.Instance)
        .Where(method => method.Name.EndsWith("Field", StringComparison.Ordinal));
}
