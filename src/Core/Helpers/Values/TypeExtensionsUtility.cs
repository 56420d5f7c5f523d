namespace Framework.Utility;

/// <summary>Answers questions about generic types.</summary>
public static class TypeExtensionsUtility
{
    /// <summary>Returns whether a type is generic and has its arguments, such as <c>List&lt;int&gt;</c>.</summary>
    public static bool IsConstructedGenericType(Type type) => type is { IsGenericType: true, IsGenericTypeDefinition: false };

    /// <summary>Returns whether a type, or one of those from which it derives, is a generic type with any arguments.</summary>
    /// <param name="definition">The generic type without arguments, such as <c>typeof(List&lt;&gt;)</c>.</param>
    public static bool CheckGenericType(this Type? type, Type definition)
    {
        for (Type? ancestor = type; ancestor is not null; ancestor = ancestor.BaseType)
        {
            if (ancestor.IsGenericType && ancestor.GetGenericTypeDefinition() == definition) return true;
        }
        return false;
    }
}
