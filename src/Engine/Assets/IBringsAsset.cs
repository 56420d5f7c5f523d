namespace Engine;

/// <summary>Something that has an asset of its own, as a person has a tag.</summary>
public interface IBringsAsset
{
    Asset Asset { get; }
}
