namespace Quorrel.Generator;

/// <summary>Works out how generated code gets at a field or property.</summary>
internal static class FieldOwners
{
    private static readonly SymbolDisplayFormat _withConstraints = new(
        SymbolDisplayGlobalNamespaceStyle.Included,
        SymbolDisplayTypeQualificationStyle.NameAndContainingTypesAndNamespaces,
        SymbolDisplayGenericsOptions.IncludeTypeParameters | SymbolDisplayGenericsOptions.IncludeTypeConstraints);

    public static FieldOwner Of(ISymbol member) =>
        new(member.ContainingType.ToCode(), member is IFieldSymbol field && !field.IsVisibleToGeneratedCode() ? AccessorOf(field) : null);

    // The runtime finds a field of a generic class only from a class with the same parameters and constraints.
    private static Accessor AccessorOf(IFieldSymbol field)
    {
        INamedTypeSymbol owner = field.ContainingType;
        INamedTypeSymbol definition = owner.OriginalDefinition;
        var holder = "FieldsOf_" + TypeName.Of(definition).AsIdentifier;
        var parameter = (owner.IsValueType ? "ref " : "") + definition.ToCode();
        return new Accessor(
            Holder: holder + Bracketed(definition.TypeParameters) + ConstraintsOf(definition),
            Declaration: $"ref {field.OriginalDefinition.Type.ToCode()} @{field.Name}({parameter} owner)",
            Call: $"{holder}{Bracketed(owner.TypeArguments)}.@{field.Name}");
    }

    private static string Bracketed(IReadOnlyCollection<ITypeSymbol> types) =>
        types.Count == 0 ? "" : $"<{string.Join(", ", types.Select(type => type.ToCode()))}>";

    private static string ConstraintsOf(INamedTypeSymbol definition)
    {
        var text = definition.ToDisplayString(_withConstraints);
        var start = text.IndexOf(" where ", StringComparison.Ordinal);
        return start < 0 ? "" : text.Substring(start);
    }
}
