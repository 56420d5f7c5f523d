namespace Quorrel;

/// <summary>
/// Registers types of assets that are never copied into a save. A loaded object that refers to such an asset gets the game's own.
/// </summary>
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
