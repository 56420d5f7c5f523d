namespace Quorrel.Generator;

/// <summary>Finds the saved fields of a type, in the order in which they are written.</summary>
internal static class SavedFields
{
    /// <summary>Its own fields; then the inherited ones, the nearest base first; the bases' private ones last.</summary>
    public static ValueList<SavedField> Of(INamedTypeSymbol type)
    {
        var inherited = type.SelfAndBases().Skip(1).SelectMany(DeclaredBy).ToList();
        var ordered = DeclaredBy(type)
            .Concat(inherited.Where(field => field.DeclaredAccessibility != Accessibility.Private))
            .Concat(inherited.Where(field => field.DeclaredAccessibility == Accessibility.Private));
        return new(ordered.Select(Describe));
    }

    private static IEnumerable<IFieldSymbol> DeclaredBy(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().Where(IsSaved);

    private static bool IsSaved(IFieldSymbol field)
    {
        if (field.IsStatic || field.IsImplicitlyDeclared || field.HasAttribute(Symbols.NOT_SAVED)) return false;
        var isPublic = field.DeclaredAccessibility == Accessibility.Public;
        return (isPublic || field.HasAttribute(Symbols.SAVED)) && !IsHiddenOrForeign(field) && FieldTypes.Of(field.Type) is not null;
    }

    // Of another assembly's fields only the marked, protected ones count: its private ones come and go with the kind of
    // reference, and the public ones of the engine and the runtime library are not the game's to save.
    private static bool IsHiddenOrForeign(IFieldSymbol field) => field.ContainingAssembly.Name switch
    {
        "Engine" => field.DeclaredAccessibility != Accessibility.Protected,
        var name => name.StartsWith("System.", StringComparison.Ordinal),
    };

    private static SavedField Describe(IFieldSymbol field)
    {
        FieldType type = FieldTypes.Of(field.Type)!;
        return new SavedField(field.Name, IdOf(field, type), type, FieldOwners.Of(field), SourceSpot.Of(field))
        {
            Problem = ObstacleOf(field),
        };
    }

    private static int IdOf(IFieldSymbol field, FieldType type)
    {
        if (field.FindAttribute(Symbols.SAVED_ID)?.ConstructorArguments is { Length: 1 } given && given[0].Value is uint id)
            return (int)id;
        if (field.Type.FindAttribute(Symbols.SAVED_WORD)?.ConstructorArguments is { Length: 2 } word)
            return FieldId.Of(field.Name, (int)word[0].Value!, (int)word[1].Value!);
        return FieldId.Of(field.Name, type.Word);
    }

    private static string? ObstacleOf(IFieldSymbol field)
    {
        if (field.IsReadOnly) return "is read-only, so loading cannot set it. Take 'readonly' off, or mark it [NotSaved]";

        ITypeSymbol element = FieldTypes.SplitContainer(field.Type).Element;
        if (!element.IsVisibleToGeneratedCode()) return $"holds '{element.Name}', which the save code cannot name. Make that public or internal";

        IFieldSymbol first = DeclaredBy(field.ContainingType).First();
        if (!Equals(PartOf(field), PartOf(first)))
            return $"stands in another part of its class than '{first.Name}', so their order is open. Keep saved fields together";
        return null;
    }

    private static SyntaxNode? PartOf(IFieldSymbol field) =>
        field.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax().FirstAncestorOrSelf<TypeDeclarationSyntax>();
}
