namespace Quorrel;

// A type's name as generated code spells it.
public static partial class TypeExtensions
{
    /// <summary>The full name as one identifier.</summary>
    public static string FullNameSafeFormat(this Type type)
    {
        if (!type.IsGenericType) return WithSeparator(type, '_').Replace('.', '_');
        int arity = type.Name.LastIndexOf('`');
        string name = arity < 0 ? type.Name : type.Name[..arity];
        return name + "_" + string.Concat(type.GetGenericArguments().Select(argument => "_" + argument.FullNameSafeFormat()));
    }

    /// <summary>The full name as source code writes it.</summary>
    public static string FullNameNiceFormat(this Type type) => WithSeparator(type, '.');

    public static string FullNameNiceFormatAndNamespace(this Type type) =>
        string.IsNullOrEmpty(type.Namespace) ? type.FullNameNiceFormat() : $"{type.Namespace}.{type.FullNameNiceFormat()}";

    private static string WithSeparator(Type type, char separator) =>
        (type.FullName ?? type.Name).Replace('+', separator).Replace('\'', separator);
}
