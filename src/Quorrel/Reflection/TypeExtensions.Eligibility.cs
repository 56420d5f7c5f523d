namespace Quorrel;

// Tells which types can be saved.
public static partial class TypeExtensions
{
    /// <summary>
    /// Whether save code can be generated for a type. The type has to be public, and neither abstract nor generic. Numbers, texts and
    /// delegates are excluded as well.
    /// </summary>
    public static bool CanGenerateSerializer(this Type? type)
    {
        if (type is null || type.IsPrimitive || type == typeof(string)) return false;
        if (!type.IsVisible || type.IsAbstract || type.IsGenericType || type.ContainsGenericParameters) return false;
        if (type == typeof(void) || type == typeof(TypedReference)) return false;
        return !type.IsObsolete() && !type.IsEvent();
    }

    /// <summary>Whether code that uses the type doesn't compile, because the type is obsolete. A mere warning doesn't count.</summary>
    public static bool IsObsolete(this Type type) =>
        Extensions.FieldInfoExtension.GetCustomAttribute<ObsoleteAttribute>(type, inherit: false) is { IsError: true };

    /// <summary>Whether the type is a delegate, as the types of events are.</summary>
    public static bool IsEvent(this Type type) => type.IsAssignableTo(typeof(Delegate));

    public static bool HaveDefaultConstructor(this Type type) => type.IsValueType || type.GetConstructor([]) is not null;
}
