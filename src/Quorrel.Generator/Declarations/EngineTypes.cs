namespace Quorrel.Generator;

/// <summary>The engine carries no marks for the save format: the table names its saved members, and gives their ids.</summary>
internal static class EngineTypes
{
    /// <summary>None while the type, or the class that writes it by hand, does not exist.</summary>
    public static SavedType? Describe(TableType listed, Compilation compilation)
    {
        if (compilation.GetTypeByMetadataName(listed.Name) is not { } type) return null;

        SavedType outline = MarkedTypes.Outline(type) with { Place = listed.Place };
        if (listed.HandWrittenBy is null) return outline with { Fields = new(listed.Fields.SelectMany(row => MemberFor(row, type))) };
        return compilation.GetTypeByMetadataName(listed.HandWrittenBy) is { } author ? MarkedTypes.WrittenBy(author, outline) : null;
    }

    // A row without a member is left to the check against the table, which calls it missing.
    private static IEnumerable<SavedField> MemberFor(TableField row, INamedTypeSymbol type)
    {
        ISymbol member = type.SelfAndBases().SelectMany(each => each.GetMembers(row.Name)).FirstOrDefault();
        var declared = member switch { IFieldSymbol field => field.Type, IPropertySymbol property => property.Type, _ => null };
        if (declared is not null && FieldTypes.Of(declared) is { } fieldType)
            yield return new SavedField(row.Name, row.Id, fieldType, FieldOwners.Of(member!), row.Place);
    }
}
