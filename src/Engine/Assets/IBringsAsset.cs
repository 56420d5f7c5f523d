namespace Engine;

/// <summary>Something that has assets of its own, as a person has a tag.</summary>
public interface IBringsAsset
{
    IEnumerable<Asset> Assets { get; }
}
