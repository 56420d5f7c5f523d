namespace Quorrel.Generator;

/// <summary>
/// Works out how generated code reaches a field or property. For a private field it needs an accessor: a method without a body, to which
/// the runtime gives access to the field (<c>[UnsafeAccessor]</c>).
/// </summary>
internal static class FieldOwners
{
    private static readonly SymbolDisplayFormat _withConstraints = new(
        SymbolDisplayGlobalNamespaceStyle.Included,
        SymbolDisplayTypeQualificationStyle.NameAndContainingTypesAndNamespaces,
        SymbolDisplayGenericsOptions.IncludeTypeParameters | SymbolDisplayGenericsOptions.IncludeTypeConstraints);

    public static FieldOwner Of(ISymbol member)
    {
        bool needsAccessor = member is IFieldSymbol && !member.IsVisibleToGeneratedCode();
        return new FieldOwner(member.ContainingType.ToCode(), needsAccessor ? AccessorOf((IFieldSymbol)member) : null);
    }

    // The accessor of a generic class's field has to be in a class with the same type parameters and constraints, or the runtime doesn't
    // find the field.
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
        var text = definition.ToDisplayString(_withConstraints);
        var start = text.IndexOf(" where ", StringComparison.Ordinal);
        return start < 0 ? "" : text.Substring(start);
    }
}
