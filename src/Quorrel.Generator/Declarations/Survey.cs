namespace Quorrel.Generator;

/// <summary>Looks around a project for what bears on its save code.</summary>
internal static class Survey
{
    public static Surroundings Of(Compilation compilation, FormatTable? table)
    {
        List<TableType> engine = table?.Types.Where(type => type.IsEngine).ToList() ?? [];
        var served = engine.Where(type => type.IsServed).Select(type => EngineTypes.Describe(type, compilation));
        var slots = engine.Where(type => type.Slot is not null).Select(type => compilation.GetTypeByMetadataName(type.Name));
        return new Surroundings(
            compilation.AssemblyName ?? "",
            new(served.OfType<SavedType>()),
            new(slots.OfType<INamedTypeSymbol>().Select(TypeName.Of)),
            new(table is null ? RecordsOfTheGame(compilation) : []));
    }

    private static IEnumerable<string> RecordsOfTheGame(Compilation compilation) =>
        compilation.GetTypeByMetadataName($"{Names.NAMESPACE}.{Names.GAME_CLASS}")?.GetMembers()
            .Where(member => member.IsPublic() && member.Name.StartsWith(Names.WRITER_OF, StringComparison.Ordinal))
            .Select(member => member.Name.Substring(Names.WRITER_OF.Length))
        ?? [];
}
