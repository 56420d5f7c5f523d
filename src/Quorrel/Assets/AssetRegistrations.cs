using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>A texture's record is empty: its identifier is all that its provider needs.</summary>
[SerializerClass(nameof(RegisterTextureSerialization))]
public static class Texture2DSerialization
{
    public static void RegisterTextureSerialization() => RegisterProviderOnlyType(typeof(Texture2D));
}

/// <summary>A sound's record has no fields, only what its provider writes.</summary>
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

/// <summary>A sprite's record has no fields, only its <see cref="SpriteHeader"/>.</summary>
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
