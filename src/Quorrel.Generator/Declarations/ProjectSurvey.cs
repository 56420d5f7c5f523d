namespace Quorrel.Generator;

/// <summary>Looks around a project for what bears on its save code.</summary>
internal static class ProjectSurvey
{
    public static ProjectFacts Of(Compilation compilation, FormatTable? table)
    {
        List<TableType> engine = table?.Types.Where(type => type.IsEngine).ToList() ?? [];
        var served = engine.Where(type => type.NeedsSaveCode).Select(type => EngineTypes.Describe(type, compilation));
        var slots = engine.Where(type => type.Slot is not null).Select(type => compilation.GetTypeByMetadataName(type.Name));
        return new ProjectFacts(
            compilation.AssemblyName ?? "",
            new(served.OfType<SavedType>()),
            new(slots.OfType<INamedTypeSymbol>().Select(TypeName.Of)),
            new(table is null ? RecordsOfTheGame(compilation) : []));
    }

    private static IEnumerable<string> RecordsOfTheGame(Compilation compilation) =>
        compilation.GetTypeByMetadataName($"{GeneratedNames.NAMESPACE}.{GeneratedNames.GAME_CLASS}")?.GetMembers()
            .Where(member => member.IsPublic() && member.Name.StartsWith(GeneratedNames.WRITER_PROPERTY, StringComparison.Ordinal))
            .Select(member => member.Name.Substring(GeneratedNames.WRITER_PROPERTY.Length))
        ?? [];
}
