namespace Quorrel.Generator;

/// <summary>Finds out what the generator needs to know about a project besides the types that are marked <c>[Saved]</c>.</summary>
internal static class ProjectSurvey
{
    /// <param name="table">
    /// The table of the save format, which only the game itself has. Any other project, such as one of tests, refers to the game.
    /// </param>
    public static ProjectFacts Of(Compilation compilation, FormatTable? table)
    {
        var assemblyName = compilation.AssemblyName ?? "";
        if (table is null)
            return new ProjectFacts(assemblyName, EngineTypes: new([]), EngineTypesWithSlots: new([]), new(FindGameRecords(compilation)));

        List<TableType> engineTypes = table.Types.Where(type => type.IsEngine).ToList();
        return new ProjectFacts(
            assemblyName,
            new(DescribeThoseWithSaveCode(engineTypes, compilation)),
            new(NameThoseWithSlots(engineTypes, compilation)),
            GameRecordNames: new([]));
    }

    // In the next two methods, OfType leaves out the types of the table that don't exist. TableCheck reports them.

    private static IEnumerable<SavedType> DescribeThoseWithSaveCode(List<TableType> engineTypes, Compilation compilation) =>
        engineTypes.Where(type => type.NeedsSaveCode)
            .Select(type => EngineTypes.Describe(type, compilation))
            .OfType<SavedType>();

    private static IEnumerable<TypeName> NameThoseWithSlots(List<TableType> engineTypes, Compilation compilation) =>
        engineTypes.Where(type => type.Slot is not null)
            .Select(type => compilation.GetTypeByMetadataName(type.Name))
            .OfType<INamedTypeSymbol>()
            .Select(TypeName.Of);

    /// <summary>
    /// Returns the names of the classes and structs for which a referenced game has save code. Its generated class has one property for
    /// each, which is named after it.
    /// </summary>
    private static IEnumerable<string> FindGameRecords(Compilation compilation)
    {
        const string PREFIX = GeneratedNames.WRITER_PROPERTY;
        INamedTypeSymbol? gameClass = compilation.GetTypeByMetadataName($"{GeneratedNames.NAMESPACE}.{GeneratedNames.GAME_CLASS}");
        if (gameClass is null) return [];

        return gameClass.GetMembers()
            .Where(member => member.IsPublic() && member.Name.StartsWith(PREFIX, StringComparison.Ordinal))
            .Select(member => member.Name.Substring(PREFIX.Length));
    }
}
