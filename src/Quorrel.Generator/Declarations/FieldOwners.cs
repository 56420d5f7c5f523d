namespace Quorrel.Generator;

/// <summary>
/// Works out how generated code reaches a field or property. For a private field it needs an accessor: a method without a body, to which
/// the runtime gives access to the field (<c>[UnsafeAccessor]</c>).
/// </summary>
/// <example>
/// For a private field <c>int speed</c> of the class Car, the accessor below is generated. Code that reads or writes the field of an object
/// then names it <c>FieldsOf_Car.@speed(value)</c>.
/// <code>
/// private static class FieldsOf_Car
/// {
///     [UnsafeAccessor(UnsafeAccessorKind.Field)] public static extern ref int @speed(global::Car owner);
/// }
/// </code>
/// </example>
internal static class FieldOwners
{
    private static readonly SymbolDisplayFormat _withConstraints = new(
        SymbolDisplayGlobalNamespaceStyle.Included,
        SymbolDisplayTypeQualificationStyle.NameAndContainingTypesAndNamespaces,
        SymbolDisplayGenericsOptions.IncludeTypeParameters | SymbolDisplayGenericsOptions.IncludeTypeConstraints);

    /// <param name="member">A field, or a property, which never needs an accessor.</param>
    public static FieldOwner Of(ISymbol member)
    {
        Accessor? accessor = member is IFieldSymbol field && !field.IsVisibleToGeneratedCode() ? AccessorOf(field) : null;
        return new FieldOwner(member.ContainingType.ToCode(), accessor);
    }

    // The accessor of a generic class's field has to be in a class with the same type parameters and constraints, or the runtime doesn't
    // find the field. So it is declared for the definition, such as Pool<T>, but called for a certain type, such as Pool<Ball>.
    private static Accessor AccessorOf(IFieldSymbol field)
    {
        INamedTypeSymbol owner = field.ContainingType;
        INamedTypeSymbol definition = owner.OriginalDefinition;
        var holder = "FieldsOf_" + TypeName.Of(definition).AsIdentifier;
        var parameterType = (owner.IsValueType ? "ref " : "") + definition.ToCode();
        return new Accessor(
            Holder: holder + InBrackets(definition.TypeParameters) + ConstraintsOf(definition),
            Declaration: $"ref {field.OriginalDefinition.Type.ToCode()} @{field.Name}({parameterType} owner)",
            Call: $"{holder}{InBrackets(owner.TypeArguments)}.@{field.Name}");
    }

    /// <summary>Returns types as a list such as "&lt;int, string&gt;", or nothing if there are none.</summary>
    private static string InBrackets(IReadOnlyCollection<ITypeSymbol> types) =>
        types.Count == 0 ? "" : $"<{string.Join(", ", types.Select(type => type.ToCode()))}>";

    /// <summary>Returns the constraints of a generic class, such as " where T : Component", or nothing if there are none.</summary>
    private static string ConstraintsOf(INamedTypeSymbol definition)
    {
        // The compiler writes constraints only as a part of the whole type, such as "global::Pool<T> where T : Component".
        var text = definition.ToDisplayString(_withConstraints);
        var start = text.IndexOf(" where ", StringComparison.Ordinal);
        return start < 0 ? "" : text.Substring(start);
    }
}
