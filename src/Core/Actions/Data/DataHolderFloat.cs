namespace Framework.Extensions;

/// <summary>Decimal numbers that a thing carries.</summary>
[Saved]
public class DataHolderFloat : DataHolderBase<float>;
