using static Quorrel.SerializationMappings;

namespace Quorrel;

// Each class below registers a type of assets whose fields are not saved. For these types, a save only notes which asset is meant. When it
// is loaded, an InstanceProvider finds that asset again. The registry calls the methods once, while it is filled.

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
    /// <summary>
    /// How sounds are saved. Code that writes references to sounds takes this from here, and needn't look it up in the registry. Null until
    /// the registry is filled.
    /// </summary>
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
    /// <summary>How sprites are saved, for the same purpose as <see cref="AudioClipSerialization.SerializeData"/>.</summary>
    public static SerializationData? SerializeData { get; private set; }

    public static void RegisterSpriteSerialization()
    {
        RegisterProviderOnlyType(typeof(Sprite));
        SerializeData = GetObjectSerializer(typeof(Sprite));
    }
}
