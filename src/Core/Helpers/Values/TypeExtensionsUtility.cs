namespace Framework.Utility;

/// <summary>Finds out about generic types.</summary>
public static class TypeExtensionsUtility
{
    /// <summary>Returns whether a type is generic and has its arguments, such as <c>List&lt;int&gt;</c>.</summary>
    public static bool IsConstructedGenericType(Type type) => type is { IsGenericType: true, IsGenericTypeDefinition: false };

    /// <summary>Returns whether a type, or one of those from which it derives, belongs to a generic type.</summary>
    /// <param name="toCompare">The generic type without arguments, such as <c>typeof(List&lt;&gt;)</c>.</param>
    public static bool CheckGenericType(this Type? type, Type toCompare)
    {
        for (Type? each = type; each is not null; each = each.BaseType)
        {
            if (each.IsGenericType && each.GetGenericTypeDefinition() == toCompare) return true;
        }
        return false;
    }
}
