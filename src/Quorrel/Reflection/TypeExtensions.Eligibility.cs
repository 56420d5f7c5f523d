namespace Quorrel;

// Which types can have a serializer.
public static partial class TypeExtensions
{
    /// <summary>Whether the type is public, concrete, not generic, and more than a plain value or a delegate.</summary>
    public static bool CanGenerateSerializer(this Type? type) =>
        type is { IsPrimitive: false, IsVisible: true, IsAbstract: false, IsGenericType: false, ContainsGenericParameters: false }
        && type != typeof(string) && type != typeof(void) && type != typeof(TypedReference)
        && !type.IsObsolete() && !type.IsEvent();

    /// <summary>Whether using the type is an error; a mere warning does not count.</summary>
    public static bool IsObsolete(this Type type) =>
        Extensions.FieldInfoExtension.GetCustomAttribute<ObsoleteAttribute>(type, inherit: false) is { IsError: true };

    public static bool IsEvent(this Type type) => type.IsAssignableTo(typeof(Delegate));

    public static bool HaveDefaultConstructor(this Type type) => type.IsValueType || type.GetConstructor([]) is not null;
}
