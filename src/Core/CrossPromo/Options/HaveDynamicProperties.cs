namespace Framework.Core;

/// <summary>Has options that are found by their keys.</summary>
public interface IDynamicProperties
{
    IEnumerable<DynamicProperty> GetOptions();
}

/// <summary>A part of the promotion's documents that has options: the whole configuration, a group of games, or a game.</summary>
/// <remarks>The fields are those of the JSON documents, which have a list for each kind of option.</remarks>
public class HaveDynamicProperties : IDynamicProperties
{
    public List<BooleanDynamicProperty> BooleanOptions = [];
    public List<TextureAssetDynamicProperty> AssetOptions = [];
    public List<StringDynamicProperty> StringOptions = [];
    public List<ABBooleanDynamicProperty> ABBooleanOptions = [];
    public List<ABTextureAssetDynamicProperty> ABAssetOptions = [];
    public List<ABStringDynamicProperty> ABStringOptions = [];

    /// <summary>
    /// Lists all options. If options of several kinds have the same key, and somebody asks for any kind, the first in this order is found.
    /// </summary>
    public virtual IEnumerable<DynamicProperty> GetOptions() =>
    [
        .. StringOptions, .. BooleanOptions, .. AssetOptions, .. ABStringOptions, .. ABBooleanOptions, .. ABAssetOptions,
    ];
}
