namespace Quorrel;

/// <summary>
/// Finds saved mixer groups, fonts and animator controllers again among the game's own assets. In a game that doesn't have them, references
/// to them become null.
/// </summary>
public sealed class NonSerializableObjectsProvider()
    : AssetProvider(order: 1, typeof(AudioMixerGroup), typeof(Font), typeof(AnimatorController));
