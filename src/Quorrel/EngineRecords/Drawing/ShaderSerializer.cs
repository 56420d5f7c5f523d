namespace Quorrel;

/// <summary>Registers shaders, of which only the name is saved. <see cref="ShaderProvider"/> finds them again by this name.</summary>
[SerializerClass(nameof(RegisterShaderSerialization))]
public static class ShaderSerializer
{
    public static void RegisterShaderSerialization() => SerializationMappings.RegisterProviderOnlyType(typeof(Shader));
}
