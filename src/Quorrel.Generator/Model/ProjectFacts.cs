namespace Quorrel.Generator;

/// <summary>All that the generator needs to know of a project beside its marked types.</summary>
/// <param name="EngineTypes">The engine's types, as the table's rows describe them.</param>
/// <param name="EngineSlots">Those of the engine's types that exist and have a slot in the cache.</param>
/// <param name="BorrowedRecords">The records that the game serves, for a project that stands on it: see TypeName.Flat.</param>
internal sealed record ProjectFacts(
    string AssemblyName,
    ValueList<SavedType> EngineTypes,
    ValueList<TypeName> EngineSlots,
    ValueList<string> BorrowedRecords);
