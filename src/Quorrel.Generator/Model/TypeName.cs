namespace Quorrel.Generator;

/// <summary>The name of a type, in the spellings that the generator needs.</summary>
/// <param name="Full">The name in the table, such as "Games.Kite+Tail" for a class Tail inside the class Kite.</param>
/// <param name="Code">The name in generated code, such as "global::Games.Kite.Tail".</param>
internal sealed record TypeName(string Full, string Code)
{
    /// <summary>The full name as it can be a part of other names in code, such as "Games_Kite_Tail".</summary>
    public string AsIdentifier => Full.Replace('.', '_').Replace('+', '_').Replace('`', '_');

    public static TypeName Of(ITypeSymbol type) => new(FullNameOf(type), type.ToCode());

    /// <summary>Returns the part of a full name after the namespace, such as "Kite+Tail".</summary>
    public static string WithoutNamespace(string full) => full.Substring(full.LastIndexOf('.') + 1);

    /// <summary>Returns the last part of a full name, such as "Tail".</summary>
    public static string SimpleName(string full) => full.Substring(full.LastIndexOfAny(['.', '+']) + 1);

    private static string FullNameOf(ITypeSymbol type) => type switch
    {
        { ContainingType: { } outer } => $"{FullNameOf(outer)}+{type.MetadataName}",
        { ContainingNamespace: { IsGlobalNamespace: false } space } => $"{space.ToDisplayString()}.{type.MetadataName}",
        _ => type.MetadataName,
    };
}
