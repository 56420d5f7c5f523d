namespace Quorrel.Generator;

/// <summary>Finds out what the generator needs to know about a project besides its marked types.</summary>
internal static class ProjectSurvey
{
    public static ProjectFacts Of(Compilation compilation, FormatTable? table)
    {
        List<TableType> engineTypes = table?.Types.Where(type => type.IsEngine).ToList() ?? [];
        var withSaveCode = engineTypes.Where(type => type.NeedsSaveCode).Select(type => EngineTypes.Describe(type, compilation));
        var withSlots = engineTypes.Where(type => type.Slot is not null).Select(type => compilation.GetTypeByMetadataName(type.Name));

        // OfType leaves out the types of the table that don't exist. TableCheck reports them.
        return new ProjectFacts(
            compilation.AssemblyName ?? "",
            EngineTypes: new(withSaveCode.OfType<SavedType>()),
            EngineTypesWithSlots: new(withSlots.OfType<INamedTypeSymbol>().Select(TypeName.Of)),
            RecordsOfTheGame: new(table is null ? FindRecordsOfTheGame(compilation) : []));
    }

    /// <summary>
    /// Reads from the generated class of a referenced game for which classes and structs it has save code: there is a property for each.
    /// </summary>
    private static IEnumerable<string> FindRecordsOfTheGame(Compilation compilation)
    {
        const string PREFIX = GeneratedNames.WRITER_PROPERTY;
        INamedTypeSymbol? gameClass = compilation.GetTypeByMetadataName($"{GeneratedNames.NAMESPACE}.{GeneratedNames.GAME_CLASS}");
        if (gameClass is null) return [];

        return gameClass.GetMembers()
            .Where(member => member.IsPublic() && member.Name.StartsWith(PREFIX, StringComparison.Ordinal))
            .Select(member => member.Name.Substring(PREFIX.Length));
    }
}
