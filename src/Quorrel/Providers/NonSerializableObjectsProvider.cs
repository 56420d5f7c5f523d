namespace Quorrel;

/// <summary>Mixer groups, fonts and animator controllers come back only if the app ships them.</summary>
public sealed class NonSerializableObjectsProvider()
    : AssetProvider(order: 1, typeof(AudioMixerGroup), typeof(Font), typeof(AnimatorController));
