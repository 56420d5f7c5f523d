namespace Framework.Utility;

/// <summary>Questions about generic types.</summary>
public static class TypeExtensionsUtility
{
    public static bool IsConstructedGenericType(Type type) => type is { IsGenericType: true, IsGenericTypeDefinition: false };

    /// <summary>Whether the type or one of its bases is made from that generic definition.</summary>
    public static bool CheckGenericType(this Type? type, Type toCompare) =>
        type is not null &&
        ((type.IsGenericType && type.GetGenericTypeDefinition() == toCompare) || type.BaseType.CheckGenericType(toCompare));
}
