namespace Quorrel.Generator;

/// <summary>Finds the saved fields of a type that is marked <c>[Saved]</c>.</summary>
internal static class SavedFields
{
    /// <summary>
    /// Returns the fields in the order in which they are written. The save format demands it: the type's own fields; then the inherited
    /// ones, those of the nearest base first; then the private fields of the bases.
    /// </summary>
    public static ValueList<SavedField> Of(INamedTypeSymbol type)
    {
        // OrderBy puts the private fields last, and keeps all other order.
        var inherited = type.SelfAndBases().Skip(1).SelectMany(DeclaredBy)
            .OrderBy(field => field.DeclaredAccessibility == Accessibility.Private);
        return new(DeclaredBy(type).Concat(inherited).Select(Describe));
    }

    private static IEnumerable<IFieldSymbol> DeclaredBy(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().Where(IsSaved);

    private static bool IsSaved(IFieldSymbol field)
    {
        if (field.IsStatic || field.IsImplicitlyDeclared || field.HasAttribute(Symbols.NOT_SAVED)) return false;
        var isMarked = field.DeclaredAccessibility == Accessibility.Public || field.HasAttribute(Symbols.SAVED);
        return isMarked && IsInSaveFormat(field) && FieldTypes.Of(field.Type) is not null;
    }

    /// <summary>
    /// Whether the save format has a field that is public or marked. It has all such fields that the game's own classes declare. Of those
    /// that they inherit from the engine, it has only the protected ones, and of those from .NET none.
    /// </summary>
    private static bool IsInSaveFormat(IFieldSymbol field) => field.ContainingAssembly.Name switch
    {
        "Engine" => field.DeclaredAccessibility == Accessibility.Protected,
        var assembly => !assembly.StartsWith("System.", StringComparison.Ordinal),
    };

    private static SavedField Describe(IFieldSymbol field)
    {
        FieldType type = FieldTypes.Of(field.Type)!;
        return new SavedField(field.Name, IdOf(field, type), type, FieldOwners.Of(field), SourceSpot.Of(field))
        {
            Problem = ProblemOf(field),
        };
    }

    /// <summary>
    /// Returns the id under which a field is saved. This is a hash of its name and a word for its type, such as "heightSingle", unless
    /// <c>[SavedId]</c> gives another id. See <see cref="FieldId"/>.
    /// </summary>
    private static int IdOf(IFieldSymbol field, FieldType type)
    {
        if (field.FindAttribute(Symbols.SAVED_ID)?.ConstructorArguments is { Length: 1 } given && given[0].Value is uint id)
            return (int)id; // the attribute takes the id as the table spells it, without a sign

        // The type may have a mark that gives the length and the hash of its word, as CrossSceneReference has.
        if (field.Type.FindAttribute(Symbols.SAVED_WORD)?.ConstructorArguments is { Length: 2 } word)
        {
            var wordLength = (int)word[0].Value!;
            var wordHash = (int)word[1].Value!;
            return FieldId.Of(field.Name, wordLength, wordHash);
        }
        return FieldId.Of(field.Name, type.Word);
    }

    /// <summary>Returns why a field can't be saved as it is declared; null if it can.</summary>
    private static string? ProblemOf(IFieldSymbol field)
    {
        if (field.IsReadOnly) return "is read-only, so loading cannot set it. Take 'readonly' off, or mark it [NotSaved]";

        ITypeSymbol element = FieldTypes.SplitContainer(field.Type).Element;
        if (!element.IsVisibleToGeneratedCode())
            return $"holds '{element.Name}', which the save code cannot name. Make that public or internal";

        // The compiler may read the parts of a partial class in any order, but the order of the fields is part of the save format.
        IFieldSymbol firstSaved = DeclaredBy(field.ContainingType).First();
        if (!Equals(ClassPartOf(field), ClassPartOf(firstSaved)))
            return $"stands in another part of its class than '{firstSaved.Name}', so their order is open. Keep saved fields together";
        return null;
    }

    private static SyntaxNode? ClassPartOf(IFieldSymbol field) =>
        field.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax().FirstAncestorOrSelf<TypeDeclarationSyntax>();
}
