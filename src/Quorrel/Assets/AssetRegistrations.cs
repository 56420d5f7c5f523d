using static Quorrel.SerializationMappings;

namespace Quorrel;

// Textures, sounds and sprites have no fields: their records hold only what their providers write.

[SerializerClass(nameof(RegisterTextureSerialization))]
public static class Texture2DSerialization
{
    public static void RegisterTextureSerialization() => RegisterProviderOnlyType(typeof(Texture2D));
}

[SerializerClass(nameof(RegisterClipSerialization))]
public static class AudioClipSerialization
{
    public static SerializationData? SerializeData { get; private set; }

    public static void RegisterClipSerialization()
    {
        RegisterProviderOnlyType(typeof(AudioClip));
        SerializeData = GetObjectSerializer(typeof(AudioClip));
    }
}

[SerializerClass(nameof(RegisterSpriteSerialization))]
public static class SpriteSerialization
{
    public static SerializationData? SerializeData { get; private set; }

    public static void RegisterSpriteSerialization()
    {
        RegisterProviderOnlyType(typeof(Sprite));
        SerializeData = GetObjectSerializer(typeof(Sprite));
    }
}
