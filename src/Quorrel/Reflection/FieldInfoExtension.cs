using System.Reflection;

namespace Quorrel.Extensions;

/// <summary>The marks on a member.</summary>
public static class FieldInfoExtension
{
    /// <summary>The first attribute of this type on a field, method or type, or null.</summary>
    public static T? GetCustomAttribute<T>(MemberInfo member, bool inherit) where T : Attribute =>
        (T?)member.GetCustomAttributes(typeof(T), inherit).FirstOrDefault();
}
