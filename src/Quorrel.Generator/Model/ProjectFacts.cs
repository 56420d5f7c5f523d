namespace Quorrel.Generator;

/// <summary>
/// All that the generator needs to know about a project besides its marked types. <see cref="ProjectSurvey"/> finds it out.
/// </summary>
/// <param name="EngineTypes">The engine's types for which the table asks for save code. Empty in a project without the table.</param>
/// <param name="EngineTypesWithSlots">The engine's types to which the table gives a slot: see SavedTypeSet.TypesWithSlots.</param>
/// <param name="RecordsOfTheGame">
/// The classes and structs for which a referenced game has save code, as identifiers (TypeName.AsIdentifier). Empty in the game itself.
/// </param>
internal sealed record ProjectFacts(
    string AssemblyName,
    ValueList<SavedType> EngineTypes,
    ValueList<TypeName> EngineTypesWithSlots,
    ValueList<string> RecordsOfTheGame);
