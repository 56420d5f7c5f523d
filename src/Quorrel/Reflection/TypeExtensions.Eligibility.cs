using System.Reflection;

namespace Quorrel;

// Questions about the declaration of a type. The game itself asks only the last one, about the constructor. The others are kept for
// compatibility. They don't decide which types get save code: the generator has rules of its own for this.
public static partial class TypeExtensions
{
    /// <summary>
    /// Whether a type could have save code of its own. It has to be public, and neither abstract nor generic. Delegates are excluded, and
    /// so are numbers, truth values and texts, which need no such code.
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
