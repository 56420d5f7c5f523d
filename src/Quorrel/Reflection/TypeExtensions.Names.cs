namespace Quorrel;

// Spells the names of types as code needs them. Nothing in the game calls these methods, which are only kept for compatibility: the
// generator of the save code spells the names itself.
public static partial class TypeExtensions
{
    /// <summary>
    /// Returns the full name as a single identifier, with "_" in place of each dot: <c>Engine_Object</c>. For a generic type, this is the
    /// name without the namespace, and the names of its arguments: <c>List__System_Int32</c>.
    /// </summary>
    public static string FullNameSafeFormat(this Type type)
    {
        if (!type.IsGenericType) return FullNameWith(type, '_').Replace('.', '_');

        int endOfName = type.Name.LastIndexOf('`'); // the number of type arguments follows, as in "List`1"
        string name = endOfName < 0 ? type.Name : type.Name[..endOfName];
        return name + "_" + string.Concat(type.GetGenericArguments().Select(argument => "_" + argument.FullNameSafeFormat()));
    }

    /// <summary>Returns the full name as C# has it. Nested types follow a dot, and not a plus sign as in reflection.</summary>
    public static string FullNameNiceFormat(this Type type) => FullNameWith(type, '.');

    /// <summary>
    /// Returns the namespace, a dot and the <see cref="FullNameNiceFormat"/>, which begins with the namespace itself:
    /// <c>Engine.Engine.Object</c>. This is hardly ever what you want, but other code may rely on it. Use
    /// <see cref="FullNameNiceFormat"/> to get the plain full name.
    /// </summary>
    public static string FullNameNiceFormatAndNamespace(this Type type) =>
        string.IsNullOrEmpty(type.Namespace) ? type.FullNameNiceFormat() : $"{type.Namespace}.{type.FullNameNiceFormat()}";

    // Reflection separates nested types by a plus sign. An apostrophe can be in the name of a type that was written in another language
    // than C#.
    private static string FullNameWith(Type type, char nestingSeparator) =>
        (type.FullName ?? type.Name).Replace('+', nestingSeparator).Replace('\'', nestingSeparator);
}
