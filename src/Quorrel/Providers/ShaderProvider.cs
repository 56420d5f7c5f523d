/*
 * Writes a shader's name into the record's header, and on a load searches by that instead of the
 * identifier.
 */
namespace Quorrel;

/// <summary>Finds a saved shader again by its name.</summary>
public sealed class ShaderProvider() : AssetProvider(order: 11, typeof(Shader))
{
    protected override void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree) =>
        tree.writer.WriteString(obj.Name);

    /// <summary>
    /// A null name gives null without a search.
    /// </summary>
    protected override Object? FindAsset(DeserializationTree tree, int runtimeIdentifier) =>
        tree.reader.ReadStringField() is { } name ? Shader.Find(name) : null;
}
