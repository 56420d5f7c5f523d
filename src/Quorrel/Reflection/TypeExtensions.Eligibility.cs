using System.Reflection;

namespace Quorrel;

// Finds out whether save code can be generated for a type.
public static partial class TypeExtensions
{
    /// <summary>
    /// Whether save code can be generated for a type. The type has to be public, and neither abstract nor generic. Delegates are excluded,
    /// and so are numbers, truth values and texts, which need no code of their own.
    /// </summary>
    public static bool CanGenerateSerializer(this Type? type)
    {
        if (type is null || type.IsPrimitive || type == typeof(string)) return false;
        if (!type.IsVisible || type.IsAbstract || type.IsGenericType || type.ContainsGenericParameters) return false;
        if (type == typeof(void) || type == typeof(TypedReference)) return false; // no field can be of these types
        return !type.IsObsolete() && !type.IsEvent();
    }

    /// <summary>Whether code that uses the type doesn't compile, because the type is obsolete. A mere warning doesn't count.</summary>
    public static bool IsObsolete(this Type type) =>
        type.GetCustomAttribute<ObsoleteAttribute>(inherit: false) is { IsError: true };

    /// <summary>Whether the type is a delegate, as the types of events are.</summary>
    public static bool IsEvent(this Type type) => type.IsAssignableTo(typeof(Delegate));

    /// <summary>Whether objects of the type can be created without arguments.</summary>
    public static bool HaveDefaultConstructor(this Type type) => type.IsValueType || type.GetConstructor([]) is not null;
}
