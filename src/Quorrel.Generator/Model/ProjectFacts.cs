namespace Quorrel.Generator;

/// <summary>
/// All that the generator needs to know about a project besides the types that are marked <c>[Saved]</c>. <see cref="ProjectSurvey"/> finds
/// it out.
/// </summary>
/// <param name="AssemblyName">The name of the project. The generated class is named after it, but for the game's own class.</param>
/// <param name="EngineTypes">The engine's types for which the table asks for save code. Empty in a project without the table.</param>
/// <param name="EngineTypesWithSlots">
/// The engine's types to which the table gives a slot, which is a fixed place in a cache: see <see cref="SavedTypeSet.TypesWithSlots"/>.
/// </param>
/// <param name="GameRecordNames">
/// The names, as <see cref="TypeName.AsIdentifier"/> spells them, of the classes and structs for which a referenced game has save code.
/// Empty in the game itself.
/// </param>
internal sealed record ProjectFacts(
    string AssemblyName,
    ValueList<SavedType> EngineTypes,
    ValueList<TypeName> EngineTypesWithSlots,
    ValueList<string> GameRecordNames);
