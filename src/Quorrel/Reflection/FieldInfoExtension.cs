using System.Reflection;

namespace Quorrel.Extensions;

/// <summary>Reads the attributes of fields, methods and types.</summary>
public static class FieldInfoExtension
{
    /// <summary>
    /// Returns the first attribute of type T, or null. Unlike the method of .NET with this name, it doesn't fail if there are several.
    /// </summary>
    /// <param name="inherit">Whether attributes of the types or methods that this one derives from count as well.</param>
    public static T? GetCustomAttribute<T>(MemberInfo member, bool inherit) where T : Attribute =>
        (T?)member.GetCustomAttributes(typeof(T), inherit).FirstOrDefault();
}
