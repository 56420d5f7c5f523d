namespace Quorrel.Generator;

/// <summary>
/// Describes the saved types of the engine. They aren't marked <c>[Saved]</c>: the table lists them, with the names and ids of their saved
/// fields and properties.
/// </summary>
internal static class EngineTypes
{
    /// <summary>Returns null if the type doesn't exist, or the class that contains its hand-written save code.</summary>
    public static SavedType? Describe(TableType listed, Compilation compilation)
    {
        if (compilation.GetTypeByMetadataName(listed.Name) is not { } type) return null;

        SavedType withoutFields = MarkedTypes.DescribeWithoutFields(type) with { Spot = listed.Spot };
        if (listed.HandWrittenBy is null)
            return withoutFields with { Fields = new(listed.Fields.Select(row => FindMember(row, type)).OfType<SavedField>()) };

        INamedTypeSymbol? author = compilation.GetTypeByMetadataName(listed.HandWrittenBy);
        return author is null ? null : MarkedTypes.WithHandWrittenCode(withoutFields, author);
    }

    /// <summary>Returns null if the type has no such member. TableCheck then reports the row as missing.</summary>
    private static SavedField? FindMember(TableField row, INamedTypeSymbol type)
    {
        ISymbol? member = type.SelfAndBases().SelectMany(each => each.GetMembers(row.Name)).FirstOrDefault();
        ITypeSymbol? declaredType = member switch
        {
            IFieldSymbol field => field.Type,
            IPropertySymbol property => property.Type,
            _ => null,
        };
        if (declaredType is null || FieldTypes.Of(declaredType) is not { } fieldType) return null;
        return new SavedField(row.Name, row.Id, fieldType, FieldOwners.Of(member!), row.Spot);
    }
}
