namespace Quorrel;

/// <summary>
/// Finds mixer groups, fonts and animator controllers again among the game's own assets, by their identifiers. Saves never contain such
/// objects themselves. In a game that doesn't have them, references to them become null.
/// </summary>
public sealed class NonSerializableObjectsProvider()
    : AssetProvider(order: 1, typeof(AudioMixerGroup), typeof(Font), typeof(AnimatorController));
