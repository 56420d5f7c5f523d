namespace Quorrel.Generator;

/// <param name="Full">As the table and the type ids have it: namespace first, nested types joined by a plus sign.</param>
/// <param name="Code">As generated code names it.</param>
internal sealed record TypeName(string Full, string Code)
{
    /// <summary>The full name as part of an identifier.</summary>
    public string AsIdentifier => Full.Replace('.', '_').Replace('+', '_').Replace('`', '_');

    public static TypeName Of(ITypeSymbol type) => new(FullNameOf(type), type.ToCode());

    /// <summary>Takes the namespace off a full name.</summary>
    public static string WithoutNamespace(string full) => full.Substring(full.LastIndexOf('.') + 1);

    /// <summary>Takes the namespace and the enclosing types off a full name.</summary>
    public static string SimpleName(string full) => full.Substring(full.LastIndexOfAny(['.', '+']) + 1);

    private static string FullNameOf(ITypeSymbol type) => type switch
    {
        { ContainingType: { } outer } => $"{FullNameOf(outer)}+{type.MetadataName}",
        { ContainingNamespace: { IsGlobalNamespace: false } space } => $"{space.ToDisplayString()}.{type.MetadataName}",
        _ => type.MetadataName,
    };
}
