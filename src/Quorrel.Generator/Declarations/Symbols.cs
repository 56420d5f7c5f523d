namespace Quorrel.Generator;

/// <summary>
/// The names of the engine's and the library's types that the generator looks for, and extension methods for the symbols by which the
/// compiler describes types and members.
/// </summary>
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

    /// <summary>Returns the type as generated code names it, such as "global::Engine.Camera".</summary>
    public static string ToCode(this ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>Whether this is the type with that full name: see <see cref="TypeName.Full"/>.</summary>
    public static bool HasFullName(this ITypeSymbol type, string fullName)
    {
        bool isPossible = fullName.EndsWith(type.MetadataName, StringComparison.Ordinal); // quick, and mostly false
        return isPossible && TypeName.Of(type).Full == fullName;
    }

    public static bool IsOrDerivesFrom(this ITypeSymbol type, string fullName) =>
        type.SelfAndBases().Any(each => each.HasFullName(fullName));

    /// <summary>Returns the type and then its base classes, the nearest first.</summary>
    public static IEnumerable<ITypeSymbol> SelfAndBases(this ITypeSymbol type)
    {
        for (ITypeSymbol? each = type; each is not null; each = each.BaseType) yield return each;
    }

    public static AttributeData? FindAttribute(this ISymbol symbol, string fullName) =>
        symbol.GetAttributes().FirstOrDefault(each => each.AttributeClass?.HasFullName(fullName) == true);

    public static bool HasAttribute(this ISymbol symbol, string fullName) => symbol.FindAttribute(fullName) is not null;

    /// <summary>Whether the symbol and all types around it are public.</summary>
    public static bool IsPublic(this ISymbol symbol) =>
        symbol.DeclaredAccessibility == Accessibility.Public && symbol.ContainingType?.IsPublic() != false;

    /// <summary>
    /// Whether generated code can use the symbol. That code is in a class of its own, so it sees what is public, and what is internal in
    /// the same project.
    /// </summary>
    public static bool IsVisibleToGeneratedCode(this ISymbol symbol)
    {
        var isPublic = symbol.DeclaredAccessibility == Accessibility.Public;
        var isInternal = symbol.DeclaredAccessibility is Accessibility.Internal or Accessibility.ProtectedOrInternal;
        var isInThisProject = SourceSpot.Of(symbol) is not null;
        return (isPublic || (isInternal && isInThisProject)) && symbol.ContainingType?.IsVisibleToGeneratedCode() != false;
    }
}
