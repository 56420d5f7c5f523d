namespace Engine;

/// <summary>
/// Something declared in content that needs stored assets of its own, such as a person with a tag. <see cref="Asset.AllIn"/> finds them.
/// </summary>
public interface IHasAssets
{
    IEnumerable<Asset> Assets { get; }
}
