namespace Framework.Extensions;

/// <summary>Pictures that a thing can hand out in turn.</summary>
[Saved]
public class DataHolderSprite : DataHolderBase<Sprite>;
