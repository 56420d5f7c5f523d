namespace Framework.Extensions;

/// <summary>Pictures of a thing, which content can show elsewhere, in turn or at random.</summary>
[Saved]
public class DataHolderSprite : DataHolderBase<Sprite>;
