namespace Quorrel.Generator;

/// <summary>The names by which the generator knows the engine and the library, and questions to put to a symbol.</summary>
internal static class Symbols
{
    public const string SAVED = "Engine.SavedAttribute";
    public const string NOT_SAVED = "Engine.NotSavedAttribute";
    public const string SAVED_WORD = "Engine.SavedWordAttribute";
    public const string SAVED_BY = "Quorrel.SavedByAttribute";
    public const string SAVED_ID = "Quorrel.SavedIdAttribute";
    public const string OBJECT = "Engine.Object";
    public const string BEHAVIOUR = "Engine.Behaviour";
    public const string CALLBACKS = "Engine.ISaveCallbacks";
    public const string WRITE_TREE = "Quorrel.SerializationTree";
    public const string READ_TREE = "Quorrel.DeserializationTree";

    public static string ToCode(this ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    public static bool HasFullName(this ITypeSymbol type, string fullName) =>
        fullName.EndsWith(type.MetadataName, StringComparison.Ordinal) && TypeName.Of(type).Full == fullName;

    public static bool IsOrDerivesFrom(this ITypeSymbol type, string fullName) => type.SelfAndBases().Any(each => each.HasFullName(fullName));

    /// <summary>The type, then its bases, the nearest first.</summary>
    public static IEnumerable<ITypeSymbol> SelfAndBases(this ITypeSymbol type)
    {
        for (ITypeSymbol? each = type; each is not null; each = each.BaseType) yield return each;
    }

    public static AttributeData? FindAttribute(this ISymbol symbol, string attribute) =>
        symbol.GetAttributes().FirstOrDefault(each => each.AttributeClass?.HasFullName(attribute) == true);

    public static bool HasAttribute(this ISymbol symbol, string attribute) => symbol.FindAttribute(attribute) is not null;

    public static bool IsPublic(this ISymbol symbol) =>
        symbol.DeclaredAccessibility == Accessibility.Public && symbol.ContainingType?.IsPublic() != false;

    /// <summary>Whether generated code, which stands outside every class of the project, may name the symbol.</summary>
    public static bool IsVisibleToGeneratedCode(this ISymbol symbol)
    {
        var isShared = symbol.DeclaredAccessibility is Accessibility.Internal or Accessibility.ProtectedOrInternal;
        var isOpen = symbol.DeclaredAccessibility == Accessibility.Public || (isShared && SourceSpot.Of(symbol) is not null);
        return isOpen && symbol.ContainingType?.IsVisibleToGeneratedCode() != false;
    }
}
