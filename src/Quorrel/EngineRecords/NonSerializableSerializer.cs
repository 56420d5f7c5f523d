namespace Quorrel;

/// <summary>Registers the assets that are never copied into a save: a reference always finds the game's own.</summary>
[SerializerClass(nameof(Initialize))]
public static class NonSerializableSerializer
{
    public static void Initialize()
    {
        SerializationMappings.RegisterProviderOnlyType(typeof(AudioMixerGroup));
        SerializationMappings.RegisterProviderOnlyType(typeof(Font));
        SerializationMappings.RegisterProviderOnlyType(typeof(AnimatorController));
    }
}
