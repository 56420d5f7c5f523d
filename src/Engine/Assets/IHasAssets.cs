namespace Engine;

/// <summary>Something that has assets of its own, as a person has a tag.</summary>
public interface IHasAssets
{
    IEnumerable<Asset> Assets { get; }
}
