namespace Quorrel.Generator;

/// <summary>What the table says of one type.</summary>
/// <param name="Kind">Its kind and traits, parted by commas.</param>
/// <param name="Slot">Its place in the cache of registry entries, if it is sealed.</param>
/// <param name="HandWrittenBy">The class that writes an engine type by hand.</param>
internal sealed record TableType(
    string Name, string Kind, int? Slot, string? HandWrittenBy, IReadOnlyList<TableField> Fields, SourceSpot Place)
{
    public bool IsEngine => Kind.EndsWith(", engine", StringComparison.Ordinal);

    /// <summary>False for a type that the library serves itself, and that is listed only for its slot.</summary>
    public bool NeedsSaveCode => !Kind.StartsWith("library", StringComparison.Ordinal);
}

/// <summary>What the table says of one field.</summary>
/// <param name="Base">The base class that declares it; empty if the type does so itself.</param>
internal sealed record TableField(string Name, string Word, string Form, int Id, string Base, SourceSpot Place);
