namespace Quorrel;

/// <summary>A shader's record is only its name, by which its provider finds it again.</summary>
[SerializerClass(nameof(RegisterShaderSerialization))]
public static class ShaderSerializer
{
    public static void RegisterShaderSerialization() => SerializationMappings.RegisterProviderOnlyType(typeof(Shader));
}
