using System.Reflection;

namespace Quorrel.Extensions;

/// <summary>Reads attributes.</summary>
public static class FieldInfoExtension
{
    /// <summary>Returns the first attribute of type T on a field, a method or a type, or null.</summary>
    /// <param name="inherit">Whether attributes of the types or methods that this one derives from count as well.</param>
    public static T? GetCustomAttribute<T>(MemberInfo member, bool inherit) where T : Attribute =>
        (T?)member.GetCustomAttributes(typeof(T), inherit).FirstOrDefault();
}
