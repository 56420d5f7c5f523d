using static Quorrel.SerializationMappings;

namespace Quorrel;

// Registers the types of assets whose fields are not saved. Their records contain only what the provider of the type writes, and the
// provider finds the asset again when a file is loaded.

/// <summary>Registers textures, which <see cref="Texture2DProvider"/> finds again.</summary>
[SerializerClass(nameof(RegisterTextureSerialization))]
public static class Texture2DSerialization
{
    public static void RegisterTextureSerialization() => RegisterProviderOnlyType(typeof(Texture2D));
}

/// <summary>Registers sounds, which <see cref="AudioClipProvider"/> finds again.</summary>
[SerializerClass(nameof(RegisterClipSerialization))]
public static class AudioClipSerialization
{
    /// <summary>How sounds are saved. With this, writing a reference to a sound needs no look-up.</summary>
    public static SerializationData? SerializeData { get; private set; }

    public static void RegisterClipSerialization()
    {
        RegisterProviderOnlyType(typeof(AudioClip));
        SerializeData = GetObjectSerializer(typeof(AudioClip));
    }
}

/// <summary>Registers sprites, which <see cref="SpriteProvider"/> finds again.</summary>
[SerializerClass(nameof(RegisterSpriteSerialization))]
public static class SpriteSerialization
{
    /// <summary>How sprites are saved. With this, writing a reference to a sprite needs no look-up.</summary>
    public static SerializationData? SerializeData { get; private set; }

    public static void RegisterSpriteSerialization()
    {
        RegisterProviderOnlyType(typeof(Sprite));
        SerializeData = GetObjectSerializer(typeof(Sprite));
    }
}
