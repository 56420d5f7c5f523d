namespace Framework.Core;

public interface IDynamicProperties
{
    IEnumerable<DynamicProperty> GetOptions();
}

/// <summary>A level of the promotion's documents, with options of every kind.</summary>
public class HaveDynamicProperties : IDynamicProperties
{
    public List<BooleanDynamicProperty> BooleanOptions = [];
    public List<TextureAssetDynamicProperty> AssetOptions = [];
    public List<StringDynamicProperty> StringOptions = [];
    public List<ABBooleanDynamicProperty> ABBooleanOptions = [];
    public List<ABTextureAssetDynamicProperty> ABAssetOptions = [];
    public List<ABStringDynamicProperty> ABStringOptions = [];

    /// <summary>In the order in which a key is looked up: texts come first.</summary>
    public virtual IEnumerable<DynamicProperty> GetOptions() =>
    [
        .. StringOptions, .. BooleanOptions, .. AssetOptions, .. ABStringOptions, .. ABBooleanOptions, .. ABAssetOptions,
    ];
}
